/*
 * Builds the scene objects of the daily calendar and hands them to the components that drive them.
 * Screen lays out the tabs, the trophy card, the day grid and the win celebration, and stores each
 * in a field of DailyChallengesScreenView. Entry does the same for the leaf of one day, which that
 * view later looks up by name and instantiates into the grid. The helpers keep no state; their
 * sizes and positions depend on each other through shared constants.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

static class DailyChallengesScreenLayout
{
    /// <summary>
    /// Four leaves of 219 and three gaps of 20 take 936 units of a grid row, so leaf width, columns
    /// and spacing have to change together.
    /// </summary>
    const float Width = 1080 - 2 * Build.Margin, LeafWidth = 219, LeafHeight = 276, BarWidth = 820;

    /// <summary>
    /// One colour for each trophy step, in the order of RewardSteps. The index just past the end
    /// stands for the whole month, which gets a crown.
    /// </summary>
    static readonly Color[] metals = [Color.Hex("#F0955A"), Color.Hex("#DDE4F5"), Palette.Yellow];
    static readonly Color shadow = Color.Lerp(Palette.Purple.Deep(), Palette.Purple, 0.75f);

    [Blueprint(DailyChallengeService.ScreenName)]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out DailyChallengesScreenView view, "DailyChallenge.Title");
        // The counter of the pass comes up over the title after each win, and has to hide all of it.
        view.SceneObject.Get<UiScreen>()!.Title!.Size(390, 120);
        view.MonthTabs = screen.Tabs();
        view.MonthProgressionView = screen.Trophies();
        var list = screen.Scroll(padding: new(Build.Margin, Build.Margin, 4, 80));
        view.Days = list.SceneObject.GetInParents<ScrollView>()!;
        view.DailyEntriesParent = list.Section(padding: 24).Grid(LeafWidth, LeafHeight, columns: 4, spacing: 20).Rect;
        // Hung on the scroll view itself and not on its content, so the celebration doesn't scroll
        // away with the leaves.
        view.DayWon = new Box(view.Days.SceneObject, Surface.Stage).DayWon();
        return screen;
    }

    static DayWonView DayWon(this Box days)
    {
        // Shared by the revealed cup and the flying one, so that the swap in FlyTo shows no jump
        // in size.
        const float cup = 320;
        var whole = days.Sheet("DayWon");
        var view = whole.SceneObject.Add<DayWonView>();
        whole.SceneObject.Add<HitArea>();
        var stage = whole.Sheet("Stage");
        view.Stage = stage.SceneObject.Add<CanvasGroup>();
        stage.Rect.SizeDelta = new(-2 * Build.Margin, 0);
        // The card reaches one corner radius below the stage and is cut here, which leaves its top
        // corners round and its bottom edge straight.
        stage.SceneObject.Add<RectMask>();
        stage.PurpleCard().Rect.SetBottom(-Shapes.PanelRadius);
        view.Reveal = stage.RewardReveal(cup).At(0.5f, 0.5f);
        // A child of the sheet and not of the stage, whose mask would cut the cup on its way.
        view.FlyingCup = whole.Picture("Trophy", cup).At(0.5f, 0.5f).Rect;
        return view;
    }

    static UiImage PurpleCard(this Box box) => box.Layer("Card", new RoundedPicture
    {
        Radius = Shapes.PanelRadius,
        Fill = Palette.Purple.Deep(),
        FillBottom = Color.Lerp(Palette.Purple.Deep(), Palette.Purple, 0.55f),
    });

    static DailyChallengeMonthProgressionView Trophies(this Box screen)
    {
        var card = new Box(screen.Area(Width, 480).SceneObject, Surface.Stage);
        card.PurpleCard();
        var view = card.SceneObject.Add<DailyChallengeMonthProgressionView>();
        view.Month = card.Heading(size: 50).FromLeft().Size(600, 70).At(0, 1, 44, -28);
        view.Bar = card.ProgressBar(BarWidth, 28, Palette.Yellow).At(0, 0, 64, 104);
        view.Bar.Track.Color = Palette.Purple.Deep();

        var bar = new Box(view.Bar.SceneObject, Surface.Stage);
        view.Steps = [.. Enumerable.Range(0, metals.Length + 1).Select(index => bar.Milestone(index))];
        view.Marker = bar.Tag(Palette.White, height: 64).Hanging(0, 0.5f);
        return view;
    }

    static DailyChallengeRewardStep Milestone(this Box bar, int index)
    {
        var place = bar.Area(0, 0);
        // The four milestones stand at 0.25, 0.5, 0.75 and 1: the shares that
        // DailyChallengeMonthData.ShareAt returns when the wins just reach a step.
        place.Rect.At((index + 1f) / (metals.Length + 1), 0.5f);
        var step = place.SceneObject.Add<DailyChallengeRewardStep>();
        step.Point = place.Picture(Shapes.FloatingPill, 48).At(0.5f, 0.5f);
        step.Wins = place.Heading(size: 38).Size(170, 50).At(0.5f, 0.5f, 0, -68).Fitted();

        // Trophies measure 170, 192 and 214, the crown 150. Milestones are 205 apart on the bar of
        // 820, and the two largest neighbours already need 96 + 107 = 203.
        var size = index < metals.Length ? 170 + 22 * index : 150;
        var (locked, won) = (Stand(), Stand());
        won.Glow(size * 1.6f, Palette.Yellow.WithAlpha(0.45f));
        won.Rays(size * 1.35f, Palette.White.WithAlpha(0.35f));
        Prize(locked, shadow, Finishes.Matte);
        Prize(won, index < metals.Length ? metals[index] : Palette.Yellow, Finishes.Metal);
        (step.Locked, step.Won) = (locked.SceneObject, won.SceneObject);
        return step;

        Box Stand()
        {
            var stand = place.Area(size, size);
            // Adding half the size gives prizes of different height the same lower edge, 30 above
            // the middle of the bar: 115 - 85 for the first trophy.
            stand.Rect.At(0.5f, 0.5f, 0, 30 + size / 2f);
            return stand;
        }

        void Prize(Box stand, Color color, Material finish) =>
            stand.Model(new("Prize", () => index < metals.Length ? PrizeModels.Trophy(color, color.Shaded(), finish) : Crown(color, finish)),
                size, size, 1.36f, new(12, 0, 0)).At(0.5f, 0.5f);
    }

    static SceneObject Crown(Color color, Material finish)
    {
        var crown = new SceneObject("Crown").Transform;
        // With 100 path units to one of the model and the middle at (50, 36), the points (0, 18)
        // and (50, 0) lie at (-0.5, 0.18) and (0, 0.36). The spheres and the band are placed to
        // match, so a new outline needs new offsets.
        crown.AddPiece(Meshes.Extrude("M12 72L0 18L28 40L50 0L72 40L100 18L88 72Z", 1, 0.24f, 0.04f), color, finish: finish);
        crown.AddPiece(Meshes.RoundedBox(new(0.86f, 0.15f, 0.32f), 0.06f), color.Shaded(), new(0, -0.44f, 0), finish: finish);
        foreach (var tip in (Vector3[])[new(-0.48f, 0.2f, 0), new(0, 0.38f, 0), new(0.48f, 0.2f, 0)])
            crown.AddPiece(Meshes.Sphere(), color, tip, scale: new(0.18f), finish: finish);
        return crown.SceneObject;
    }

    [Blueprint(nameof(DailyChallengeEntry))]
    static SceneObject Entry()
    {
        var leaf = Build.Part(out DailyChallengeEntry entry, LeafWidth, LeafHeight);
        entry.Leaf = leaf.Layer("Leaf", Shapes.Panel);
        var top = leaf.Area(LeafWidth, 62);
        top.Rect.At(0.5f, 1);
        top.SceneObject.Add<RectMask>();
        entry.Band = top.Layer("Band", Shapes.Panel);
        entry.Band.Rect.SetBottom(-Shapes.CardRadius);
        entry.Weekday = top.Label(null, UiLabelStyle.ButtonText, 32).Size(LeafWidth, 62).At(0.5f, 0.5f);
        entry.DayLabel = leaf.Heading(size: 68).Size(LeafWidth - 52, 96).At(0.5f, 1, 0, -68).Fitted();

        entry.Today = Foot("Today", foot =>
        {
            foot.Layer("Frame", Shapes.Frame, Palette.Red);
            foot.Play(Palette.Red).Named("PlayButton");
        });
        entry.Tomorrow = Foot("Tomorrow", foot =>
        {
            foot.Picture("Lock", 52).At(0.5f, 0, 0, 66).Color = Palette.SoftInk;
            foot.Text(size: 28).Size(LeafWidth - 20, 40).At(0.5f, 0, 0, 20).Fitted()
                .Counting(DailyChallengeService.TimeUntilMidNight, DailyChallengesButton.UntilMidnight);
        });
        entry.PastDay = Foot("PastDay", foot => foot.Play(Palette.Blue, "Video").Named("RePlayButton"));
        entry.Completed = Foot("Completed", foot => foot.Picture("Trophy", 92).At(0.5f, 0, 0, 16));
        return leaf;
    }

    /// <summary>
    /// As large as the whole leaf, so that what fill places from the bottom edge lands at the
    /// bottom of the leaf.
    /// </summary>
    static Blueprint Foot(string name, Action<Box> fill) => new(name, () =>
    {
        var foot = Build.Part(out CanvasGroup _, LeafWidth, LeafHeight);
        fill(foot);
        return foot;
    });

    static UiButton Play(this Box foot, Color color, string? icon = null)
    {
        var button = foot.Button("DailyChallenge.Play", icon: icon).Small(LeafWidth - 32, 84).At(0.5f, 0, 0, 18);
        button.Tint = color;
        return button;
    }
}
