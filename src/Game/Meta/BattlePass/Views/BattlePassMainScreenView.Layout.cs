/*
 * Lays out the pass's main page and hands its parts to the view: countdown and info button,
 * progress card, track headings, scrolling track and footer. It runs before any pass is known, so
 * everything that depends on one is registered as a step on the season binding. Dress steps cover
 * what is fixed for a pass, such as theme colours, while ShowWhile and Follow cover what can
 * change on screen. The rows of the track are not made here; the view adds them when it is linked.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

static class BattlePassMainScreenLayout
{
    [Blueprint("BattlePassMainScreen"), Blueprint("VadPassMainScreen"), Blueprint("EasterPassMainScreen")]
    [Blueprint("ValentinePassMainScreen"), Blueprint("XmasPassMainScreen")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out BattlePassMainScreenView view, title: "", color: Palette.Blue);
        // Has to come before Progress, which reads the binding back from the view.
        var season = view.Season = screen.SeasonScreen();
        // The title is created empty and gets its text from the season once a pass is bound.
        screen.Whole.SceneObject.Get<UiScreen>()!.Title!.Naming(season);
        view.Body = screen.Rect;
        screen.Rect.SetTop(204);
        screen.SceneObject.Get<VerticalLayout>()!.Spacing = 24;

        var time = screen.Row(16);
        time.Tag(SeasonParts.Shade, "Clock", 64).CountingPass(season);
        view.InfoButton = time.IconButton("Info", 64);

        screen.Progress(view);
        screen.TrackNames();
        // Climbs two parents from the box that Scroll returns to reach the ScrollView. The lookup
        // depends on how Scroll nests its objects and breaks if that changes.
        view.Scroll = screen.Scroll(0, new(0, 0, 8, 120)).Rect.Parent!.Parent!.SceneObject.Get<ScrollView>()!;

        var footer = screen.Column(0, new(0, 0, 0, 56));
        view.GetAllRewardsButton = Box.Glint(footer.Button("BattlePass.MainScreen.GetAll", UiButtonStyle.Reward, "Gift").Size(760, 150));
        var allClaimed = footer.Tag(Palette.Green, "Check", 88).Named("AllRewardCollected");
        allClaimed.Label.LocalizeTextKey = "BattlePass.MainScreen.AlreadyClaimed";
        season.ShowWhile(view.GetAllRewardsButton, BattlePassService.OffersAllRewards);
        season.ShowWhile(allClaimed, pass => pass.areBattlePassAllRewardsClaimed);
        // Combines the conditions of the two parts above, so the footer with its padding goes away
        // when neither is shown. Another part in the footer needs its condition added here.
        season.Follow(pass => footer.SceneObject.SetActive(pass.areBattlePassAllRewardsClaimed || BattlePassService.OffersAllRewards(pass)));

        screen.HeaderCoins();
        view.Tooltip = screen.Tooltip();
        return screen;
    }

    static void Progress(this Box screen, BattlePassMainScreenView view)
    {
        var season = view.Season;
        var margin = screen.Column(0, new(Build.Margin, 0));
        margin.Rect.Grow();
        var card = margin.Section(padding: 32).Row(28);
        card.Rect.Grow();
        card.TokenDisc(season, 124);

        var middle = card.Column(10);
        middle.Rect.Grow();
        var line = middle.Row(12);
        line.Rect.Grow();
        view.LevelLabel = line.Heading(size: 42).Fitted().FromLeft();
        view.ProgressLabel = line.Heading(size: 36).Fitted();
        view.ProgressLabel.Tint = Palette.SoftInk;
        view.ProgressBar = middle.ProgressBar(200, 40).Grow();
        season.Dress(pass => view.ProgressBar.Fill.Color = pass.Config.Theme.Accent);

        // The two buttons exclude each other: the first needs a pass without a booster, the second
        // one with it. Both can be hidden, for instance when no booster runs and less than 30
        // minutes are left.
        view.GetTokensBoosterButton = Booster(Palette.Purple, BattlePassMainScreenView.OffersBooster);
        view.ShowTokensBoosterTooltipButton = Booster(Palette.Orange, pass => pass is { Config.TokensBoosterEnabled: true, hasBattlePassTokensBooster: true });
        // Replaces the Bolt icon that the helper below gives to both buttons.
        season.Dress(pass => view.ShowTokensBoosterTooltipButton.Icon!.Sprite = pass.Config.Theme.TokenBoosterActiveSprite);
        Box.On(view.ShowTokensBoosterTooltipButton).Tag(Palette.Ink, height: 50).Hanging(0.5f, 0, 0, -14).Named("BoosterCountdown").CountingBooster(season);

        // Creates the button in the card and ties its label and visibility to the season, so the
        // callers only choose colour and condition.
        UiButton Booster(Color color, Func<BattlePassEntity, bool> isShown)
        {
            var button = card.Button(icon: "Bolt").Small(220, 112);
            button.Tint = color;
            button.Label.ShowBoosterFactor(season);
            season.ShowWhile(button, isShown);
            return button;
        }
    }

    /// <summary>
    /// The headings sit at minus and plus the track layout's own offset from the middle, so they
    /// move along if that constant changes.
    /// </summary>
    static void TrackNames(this Box screen)
    {
        var names = screen.Area(1080, 84);
        names.Heading("BattlePass.Free", 42).Size(400, 64).At(0.5f, 0, -BattlePassTrackLayout.Aside).Fitted();
        var premium = names.Row(14);
        premium.Rect.Size(420, 64).At(0.5f, 0, BattlePassTrackLayout.Aside);
        premium.Picture("Video", 46).Color = Palette.Yellow;
        premium.Heading("BattlePass.Premium", 42).Fitted().Tint = Palette.Yellow;
    }
}
