/*
 * Builds the scene trees of the race's four popups, one blueprint method each, and hands the
 * created widgets to the fields of the matching view. Texts that depend on the race are left for
 * the views to fill in when they are linked or shown. Arrays are filled in order of rank or
 * difficulty, because the views index them that way. The extension methods at the end build the
 * pieces that the popups share, such as the standings row, the player's medal and the decline
 * button.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;

namespace Dravik.Meta.Events.Race.Views;

static class DailyRacePopupsLayout
{
    const float RowWidth = 728, CupSize = 520;

    /// <summary>
    /// The cup and the prize line are those of the first place, as Link writes the reward with
    /// index 0. Both join buttons are built into one box, and Link leaves one of them active.
    /// </summary>
    [Blueprint(DailyRaceService.StartPopup)]
    static SceneObject Offer()
    {
        var stage = Build.Stage(out DailyRaceStartPopupView view, Palette.Green);
        stage.Title("DailyRace.StartPopup.Title", 104).Fitted();
        view.DescriptionLabel = stage.Text(size: 52);
        var trophy = stage.Rising(at: 0.4f);
        trophy.Cup(0, CupSize);
        view.RewardLabel = trophy.PrizeLine(96);
        stage.Rising(at: 0.3f).TimeLeft();
        var join = stage.Rising(at: 0.8f);
        view.FreeButton = Box.Glint(join.Button("DailyRace.StartPopup.OkButton"));
        view.FreeButton.Tint = Palette.Orange;
        view.RewardVideoButton = Box.Glint(join.VideoButton("DailyRace.StartPopup.RvOkButton"));
        view.CancelButton = stage.Decline(at: 2);
        return stage;
    }

    /// <summary>
    /// Lays out one card for each colour in RaceLooks.Difficulties. The view finds a card's widgets
    /// by the index of that colour.
    /// </summary>
    [Blueprint(DailyRaceService.DifficultiesPopup)]
    static SceneObject OfferWithDifficulties()
    {
        var stage = Build.Stage(out DailyRaceStartDifficultiesPopupView view, Palette.Green);
        // Cup, title and description share one rising box, so they enter together instead of one
        // after another.
        var heading = stage.Rising(at: 0);
        heading.SceneObject.Get<VerticalLayout>()!.Spacing = 16;
        heading.Cup(0, 300);
        heading.Title("DailyRace.StartPopup.Title", 104).Fitted();
        view.DescriptionLabel = heading.Text(size: 46);
        (view.StartDifficultiesButtons, view.GoalLevelLabels, view.RewardLabels) = (new UiButtonBase[3], new UiLabel[3], new UiLabel[3]);
        var choices = stage.Column(24);
        // The arrays above have three slots, so the list of colours must not grow beyond three
        // unless they grow with it. The index i is also the difficulty that the card's button
        // passes to Accept.
        foreach (var (i, color) in RaceLooks.Difficulties.Index())
        {
            // The cards come in one by one, at 0.2, 0.35 and 0.5.
            var card = choices.Rising(at: 0.2f + 0.15f * i).Card(900, 184);
            var goal = card.Area(170, 140);
            goal.Rect.At(0, 0.5f, 22);
            goal.Layer("Plate", Shapes.Panel, color.Pale());
            view.GoalLevelLabels[i] = goal.Heading(size: 76).Size(150, 90).At(0.5f, 1, 0, -4).Fitted();
            goal.Text("DailyRace.Difficulties.Lvl", 30).Size(150, 40).At(0.5f, 0, 0, 12).Fitted();
            // Text keys and button names count from one, the arrays from zero: the card with i = 0
            // uses Difficulty1.
            card.Heading($"DailyRace.Difficulties.Difficulty{i + 1}").Size(340, 70).At(0, 1, 228, -22).Fitted().FromLeft();
            card.Picture("Coin", 52).At(0, 0, 226, 30);
            view.RewardLabels[i] = card.Heading(size: 44).Size(260, 60).At(0, 0, 290, 26).FromLeft();
            var start = card.Button("DailyRace.Difficulties.Start").Small(270, 120).At(1, 0.5f, -32).Named($"Difficulty{i + 1}Button");
            (start.Tint, view.StartDifficultiesButtons[i]) = (color, start);
        }
        stage.Rising(at: 0.7f).TimeLeft();
        view.DismissButton = stage.Decline(at: 1);
        return stage;
    }

    /// <summary>
    /// Builds the winning and the losing half side by side. Link later switches one of them off,
    /// along with its button.
    /// </summary>
    [Blueprint(DailyRaceService.EndPopup)]
    static SceneObject Result()
    {
        var stage = Build.Stage(out DailyRaceEndPopupView view, Palette.Green);
        stage.Rising(at: 0.1f).Title("DailyRace.EndPopup.Title", 96).Fitted();
        view.DescLabel = stage.Rising(at: 0.2f).Text(size: 52);

        var podium = stage.Area(900, 640);
        (view.GoodRewards, view.Parting) = (podium.SceneObject, 230);
        // Area and canvas group belong to the same object, so the view can slide the prize by its
        // rect and fade all of it, rays and coins included, by one alpha.
        var reward = podium.Area(360, 400);
        (view.Reward, view.RewardCanvasGroup) = (reward.Rect, reward.SceneObject.Add<CanvasGroup>());
        view.LightImage = reward.Rays(760, Palette.Yellow.WithAlpha(0.7f));
        view.CoinIcon = reward.Picture("Coins", 250).At(0.5f, 0.5f, 0, 20);
        view.RewardLabel = reward.Heading(size: 104).Size(360, 130).At(0.5f, 0, 0, -50).Fitted();
        var trophy = podium.Area(CupSize, CupSize);
        view.Trophy = trophy.Rect;
        // The cups of all podium ranks lie on the same spot, and Link leaves only the one for the
        // player's rank active. Turn 0 keeps them still, where the default would spin them.
        view.Cups = [.. Enumerable.Range(0, Racers.Podium).Select(rank => trophy.Cup(rank, CupSize, turn: 0))];
        trophy.OwnMedal(130).At(0.5f, 0.5f, 0, 76);
        view.Confetti = podium.PaperBurst().SceneObject.Add<ParticleHelper>();

        var rest = stage.Area(900, 560);
        view.BadRewards = rest.SceneObject;
        rest.OwnMedal(380).Popping(at: 0.4f);

        // This button and Continue both answer to escape. They don't compete, since Link leaves
        // just one of them active.
        view.CollectButton = Box.Glint(stage.Rising(at: 0.8f).Button("DailyRace.EndPopup.Collect")).OnEscape();
        view.CollectButton.Tint = Palette.Orange;
        view.ContinueButton = stage.Rising(at: 2).Button("DailyRace.EndPopup.OKButton").OnEscape();
        view.ContinueButton.Tint = Palette.Orange;
        stage.HeaderCoins();
        return stage;
    }

    [Blueprint(DailyRaceService.DetailPopup)]
    static SceneObject Standings()
    {
        var popup = Build.Popup(out DailyRaceDetailPopupView view);
        popup.Emblem("Trophy");
        popup.Title("DailyRace.RacePopup.Title").Fitted();
        view.DescLabel = popup.Text();
        popup.TimeLeft();
        var rows = popup.Column(14);
        // The collection expression runs the query at once and in order, so Rows[rank] is the row
        // for that rank. Row 3 rises at 3 * 0.13 = 0.39, and its bar starts to fill 0.4 later, at
        // 0.79.
        view.Rows = [.. Enumerable.Range(0, Racers.Count).Select(rank => rows.Rising(at: rank * DailyRaceDetailPopupView.RowDelay).Standing(rank))];
        view.ContinueButton = popup.RisingLate(at: 1.5f).Button("DailyRace.EndPopup.OKButton").OnEscape();
        return popup;
    }

    /// <summary>
    /// Builds the row of a place, not of a racer: the medal is fixed by rank here, while name,
    /// count, bar and prize are written by the view's Show.
    /// </summary>
    static DailyRaceRankBarView Standing(this Box box, int rank)
    {
        var row = box.Area(RowWidth, 130);
        var view = row.SceneObject.Add<DailyRaceRankBarView>();
        row.Layer("Plate", Shapes.Panel, Palette.Mist);
        view.SelfMark = row.Layer("Self", Shapes.Panel, Palette.Green.Pale());
        // The frame is built on the self mark, so the view hides both by switching off the mark
        // alone.
        Box.On(view.SelfMark).Layer("Frame", Shapes.Frame, Palette.Green);
        row.Picture(RaceLooks.Medal(rank), 84).At(0, 0.5f, 22);
        // Measured from the row's left edge, the name takes 126 to 366 and the count 366 to 526.
        // Together they span the bar below, which is 400 wide from 126, so these widths have to
        // change together.
        view.NameLabel = row.Heading(size: 40).Size(240, 54).At(0, 1, 126, -16).Fitted().FromLeft();
        view.LevelLabel = row.Text(size: 30).Size(160, 44).At(0, 1, 366, -24).Fitted();
        view.LevelLabel.Label.Align = TextAlign.Right;
        view.RaceLevelSlider = row.ProgressBar(400, 24).At(0, 0, 126, 26);
        view.RewardLabel = row.PrizeLine(38);
        // PrizeLine returns only the label. Its parent row also holds the coin, so the view needs
        // that row to hide coin and amount at once.
        view.RewardNode = ((RectTransform)view.RewardLabel.Transform.Parent!).Size(180, 60).At(1, 0.5f, -12).SceneObject;
        return view;
    }

    /// <summary>
    /// Starts with the medal of the first place. DailyRaceButton replaces it on enabling if the
    /// player has a rank. The assignment's value is the image itself, which is what the method
    /// returns.
    /// </summary>
    static UiImage OwnMedal(this Box box, float size)
    {
        var medal = box.Picture(RaceLooks.Medal(0), size);
        return medal.SceneObject.Add<DailyRaceButton>().BadgeImage = medal;
    }

    static void TimeLeft(this Box box)
    {
        var row = box.Row(20);
        // Kept on one line, because the timer stands beside it in the same row.
        row.Text("DailyRace.StartPopup.TimeLeft", 42).Label.Wraps = false;
        row.RaceTimer(64);
    }

    /// <summary>
    /// The offer views add no click listener to this button. Registering it as the popup's
    /// BackButton is what ties it to the way back, and so to declining. The stage must already
    /// carry its view, which Build.Stage has added by then.
    /// </summary>
    static UiButton Decline(this Box stage, float at)
    {
        var button = stage.Rising(at).Button("DailyRace.StartPopup.Cancel", UiButtonStyle.Subtle).Small(420, 112);
        stage.Whole.SceneObject.Get<UiPopup>()!.BackButton = button;
        return button;
    }
}
