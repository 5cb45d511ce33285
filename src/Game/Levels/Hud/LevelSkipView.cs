using Dravik.Levels.Flow;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Leaves a level out.</summary>
public sealed class LevelSkipView : BottomUiButton
{
    /// <summary>Objects that come to their turn with the last block.</summary>
    static readonly Matcher<GameEntity> prizes = GameMatcher.LevelObject.AllOf(GameMatcher.LevelCompleteBlocker).NoneOf(GameMatcher.Destroyed);

    protected override string AdLocation => "level_skip";

    protected override void Help()
    {
        LevelService.ChangeMetaData(data => data.Skipped = true);
        Game.ReplaceLevelEndResult("skip");
        Game.isLevelComplete = true;
    }

    /// <summary>Where the level still holds a prize, a tooltip says that it is left out, too.</summary>
    public static void Explain(UiBottomUiButton button)
    {
        var loss = button.Explained("BottomUi.Skip.Description");
        loss.Watch(() => loss.Enabled = Game.GetGroup(prizes).Count > 0);
    }
}
