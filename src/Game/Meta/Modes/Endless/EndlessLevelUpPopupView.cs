/*
 * Shows the popup for a new endless rank, whose button starts the endless level again.
 * EndlessLevelSystem picks the asset with GetAsset and queues the popup after raising the rank, so
 * Link already reads the new one.
 */
using Dravik.Levels.End;
using Dravik.Monetization.Ads;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless;

/// <summary>A new rank in the endless mode. Only its button leads on.</summary>
public class EndlessLevelUpPopupView : LevelEndPopupView
{
    public UiLabel Subtitle;

    protected override string TitlesKey => "LevelComplete.Title";

    /// <summary>None: those of a level's end.</summary>
    protected virtual AdCallParameters? AdParameters => null;

    /// <summary>
    /// Variants 2 and 3 have assets of their own and any other number, such as 0 or 7, takes 1.
    /// With the leaderboard off the variant plays no part.
    /// </summary>
    public static string GetAsset(DravikConfig config) =>
        !config.EndlessLeaderboardEnabled ? "EndlessLevelUpMilestonePopup"
        : $"EndlessLevelUpLeaderboardPopup {(config.LeaderboardUiVariant is 2 or 3 ? config.LeaderboardUiVariant : 1)}";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var rank = (contexts.game.endlessLevel.Value + 1).ToText();
        Subtitle.Localize(texts => texts.EndlessLevelUpDescription(rank));
    }

    protected override void Enter() => Entrance.Play(SceneObject);

    protected override void Continue(UiButtonBase button) =>
        LevelCompleteHelper.Continue(Contexts, button, () => GoOn(() => EndlessService.StartEndlessLevel(Contexts.game)), AdParameters);
}
