/*
 * Builds the popup for a new rank and the one for a mystery box. Each method creates a stage
 * together with its view, then puts the widgets into the view's fields, which the view uses
 * without a null check. The generic RankUp lets a derived view share the layout and add to its
 * row.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Vip;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank;

public static class RankPopupsLayout
{
    const float PrizeSize = 400;

    /// <summary>
    /// The type of the discarded view is what tells the generic overload which view to build.
    /// </summary>
    [Blueprint("NormalLevelUpPopup")]
    static SceneObject RankUp() => RankUp(out NormalLevelUpPopupView _);

    /// <param name="rewards">Adds what else a rank brings to the row under the box.</param>
    public static Box RankUp<T>(out T view, Action<Box, T>? rewards = null) where T : NormalLevelUpPopupView, new()
    {
        var stage = Build.Stage(out view, Palette.Purple);
        var heading = stage.Column(8);
        view.Title = heading.Rising(at: 0.1f).Title(size: 108).Fitted();
        view.Subtitle = heading.Rising(at: 0.2f).Text(size: 54);
        stage.Space(70);
        var prize = stage.Column(0);
        view.MysteryReward = prize.RewardReveal(PrizeSize, cover => cover.GiftBox(Palette.Red));
        view.MysteryBoxText = prize.Rising(at: 1.2f).Text(size: 50);
        var row = stage.Rising(at: 1.2f).Row();
        view.MovesReward = row.Tag(Palette.Orange, "Pointer", 84);
        // Runs after the moves tag is added, so extras follow it in the row. The claim button and
        // the VIP panel aren't assigned yet, so the callback must not use them.
        rewards?.Invoke(row, view);
        view.ClaimRewardButton = Box.Glint(stage.Rising(at: 0.6f).Button("LevelComplete.Continue")).OnEscape();
        stage.HeaderCoins();
        view.VipPreventFuturePopupsView = stage.VipPanel(VIPService.PopupType.RankUp);
        return stage;
    }

    /// <summary>
    /// MysteryBoxService opens the popup by the same constant, which keeps the two names equal.
    /// </summary>
    [Blueprint(MysteryBoxService.Popup)]
    static SceneObject MysteryBox()
    {
        var stage = Build.Stage(out MysteryBoxPopupView view, Palette.Blue);
        stage.Rising(at: 0.1f).Title("Dravik.MysteryBoxPopup.Title");
        stage.Space(70);
        view.Reveal = stage.RewardReveal(PrizeSize, cover => cover.GiftBox(Palette.Purple));
        view.ContinueButton = stage.Rising(at: 0.6f).Button("Dravik.MysteryBoxPopup.ContinueButton").OnEscape();
        stage.HeaderCoins();
        return stage;
    }
}
