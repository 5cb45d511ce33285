/*
 * Builds the screen of the reward calendar and the kinds of day that stand on it. Calendar lays
 * out the heading, the claim button and the column for the days, and gives DailyRewardsView the
 * row asset and the parent for its rows. The day blueprints all go through Day, which makes the
 * common parts and fills the fields of the view; each blueprint brings only a width and a function
 * that draws the prize.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.DailyRewards;

static class DailyRewardsLayout
{
    /// <summary>
    /// The skin day is as wide as three days with the two gaps between them: 3 * 264 + 2 * 36 =
    /// 864.
    /// </summary>
    const float DayWidth = 264, DayHeight = 312, Gap = 36, FlareSpeed = 30;

    [Blueprint(DailyRewardsService.ScreenName)]
    static SceneObject Calendar()
    {
        var stage = Build.Stage(out DailyRewardScreenView view, Palette.Blue);
        var heading = stage.Column(8);
        heading.Title("DailyReward.Title", 104).Fitted();
        heading.Text("DailyReward.Subtitle", 44);
        stage.Space(0);

        var days = stage.Column(Gap);
        view.DailyRewardsView = days.SceneObject.Add<DailyRewardsView>();
        (view.DailyRewardsView.RowAsset, view.DailyRewardsView.RowParent) = (new("DailyRewardRow", Row), days.Rect);

        // The days stay where they are when the button goes.
        view.ClaimButton = Box.Glint(stage.Area(640, 190).Button("DailyReward.Claim").At(0.5f, 0)).OnEscape();
        stage.HeaderCoins();
        return stage;
    }

    /// <summary>
    /// Days in a row stand as far apart as the rows in the column, since both use Gap.
    /// </summary>
    static SceneObject Row() => new Box(new("Row", ui: true), Surface.Stage).Centered(Gap, default).SceneObject;

    [Blueprint("DailyRewardCoinDay")]
    static SceneObject CoinDay() => Day(out CustomDailyRewardButtonView _, DayWidth, prize => prize.Picture("Coin", 112));

    [Blueprint("DailyRewardCoinsDay")]
    static SceneObject CoinsDay() => Day(out CustomDailyRewardButtonView _, DayWidth, prize => prize.Picture("Coins", 144));

    [Blueprint("DailyRewardChestDay")]
    static SceneObject ChestDay() =>
        Day(out CustomDailyRewardButtonView _, DayWidth, prize => prize.Model(new("Chest", PrizeModels.Chest), 200, 170, 1.5f, new(16, -25, 0)));

    /// <summary>It has a row to itself.</summary>
    [Blueprint("DailyRewardSkinDay")]
    static SceneObject SkinDay() => Day(out CustomDailyRewardButtonView _, 3 * DayWidth + 2 * Gap, prize =>
    {
        // Day centres the prize area before it calls this function, so the shift is not
        // overwritten.
        prize.Rect.AnchoredPosition = new(0, -34);
        prize.Flare(620, Palette.Purple.WithAlpha(0.3f));
        prize.IconTile("Palette", Palette.Green, 104, out _).At(0.5f, 0.5f, -230).Rect.LocalAngles = new(0, 0, 10);
        prize.IconTile("Block", Palette.Orange, 104, out _).At(0.5f, 0.5f, 230).Rect.LocalAngles = new(0, 0, -10);
        return prize.GiftBox(Palette.Purple).Size(250, 250);
    });

    [Blueprint("DailyRewardButton")]
    static SceneObject ButtonDay()
    {
        var day = Day(out DailyRewardButtonView view, DayWidth, prize => prize.Picture("Gift", 130));
        // As large as the day itself, so a press anywhere on the tile counts.
        view.Button = day.BareButton(DayWidth, DayHeight).At(0.5f, 0.5f);
        return day;
    }

    /// <summary>
    /// The picture function gets an area of 160 by 160 and returns the component to be centred in
    /// it. The labels are sized by DayWidth, not by width, so they stay narrow on a wide day.
    /// </summary>
    static Box Day<T>(out T view, float width, Func<Box, Component> picture) where T : DailyRewardButtonBaseView, new()
    {
        var day = Build.Part(out view, width, DayHeight);
        (view.LockedColor, view.UnlockedColor) = (Palette.White, Color.Lerp(Palette.Green, Palette.White, 0.7f));
        view.Background = day.Layer("Background", Shapes.Tile);
        var inside = day.Sheet("Inside");
        inside.Rect.AddRectOffsets(new(10));
        // The glow of 380 and the flare of 340 are wider than a day of 264; the mask keeps them
        // from spilling over its neighbours.
        inside.SceneObject.Add<RectMask>();

        var highlight = inside.Sheet("Highlight");
        view.Highlight = highlight.SceneObject;
        highlight.Glow(380, Palette.Yellow.WithAlpha(0.6f));
        highlight.Flare(340, Palette.Yellow.WithAlpha(0.7f));
        // Stands outside the masked sheet and is no child of the highlight, so it has to ask
        // whether the highlight is shown.
        day.Layer("Frame", Shapes.Frame, Palette.Yellow).ShownWhile(() => highlight.SceneObject.ActiveSelf);

        var prize = inside.Area(160, 160);
        // The prize itself serves as Locked and the check below as Unlocked, so taking a day swaps
        // its picture for the check.
        view.Locked = prize.Rect.At(0.5f, 0.5f).SceneObject;
        picture(prize).At(0.5f, 0.5f);
        view.Unlocked = day.IconTile("Check", Palette.Green, 116, out _).At(0.5f, 0.5f).SceneObject;
        view.DayLabel = day.Heading(size: 40).Size(DayWidth - 36, 56).At(0.5f, 1, 0, -18).Fitted();
        view.RewardLabel = day.Heading(size: 36).Size(DayWidth - 36, 52).At(0.5f, 0, 0, 20).Fitted();
        view.Burst = day.ConfettiBurst(160);
        return day;
    }

    /// <summary>
    /// Relies on Rays putting a FlareView on the object that it returns.
    /// </summary>
    static void Flare(this Box box, float size, Color color) => box.Rays(size, color).SceneObject.Get<FlareView>()!.DegreesPerSecond = FlareSpeed;
}
