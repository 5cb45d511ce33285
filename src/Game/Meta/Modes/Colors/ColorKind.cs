/*
 * Runs the colour mode as a kind of level, from entering through building, moves, refills and
 * retries to leaving and tracking. Build takes the current level data, paints the blocks, creates
 * the objectives and resets the move counters. The movement system then reports moves to
 * SpendMoves, which fails the level when none are left. A win advances the stored level at once,
 * so Data and the number keep describing the level on screen until the next Build.
 */
using Dravik.App.MainMenu;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Levels.Reports;
using Dravik.Meta.Challenges;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors;

/// <summary>Level after level of painted blocks, of which only some have to leave.</summary>
public sealed class ColorKind() : ChallengeKind(SpecialLevels.ColoredBlocks, ChallengeDifficulty.Normal)
{
    /// <summary>
    /// Counted from 1 for the title: level index 4 shows as 5. It is copied in Build because the
    /// index in the game context already moves on at the win.
    /// </summary>
    int number;

    /// <summary>
    /// Null while a level of another kind runs, so callers can use it to ask whether the mode is
    /// on.
    /// </summary>
    public static new ColorKind? Running => LevelService.Kind as ColorKind;

    /// <summary>The level that stands, also when it is won and the next one is chosen.</summary>
    public ColorModeLevelData Data { get; private set; } = null!;

    /// <summary>The level's moves and all that videos have added.</summary>
    public int MovementLimit { get; private set; }

    public override IEnumerable<string> Views => ColoredModeService.TutorialSeen.Value == 1
        ? ["ColorModeUiView", "ColorModeOverlayColors"]
        : ["ColorModeUiView", "ColorModeOverlayColors", "ColorModeTutorialPopup"];

    public override string CompletePopup => "ColorModeCompletePopup";

    public override string FailPopup => "ColorModeLevelFailPopup";

    public override LevelReport Report => new(Level, LevelService.CompletedLevels, Game.isLevelReused, "Color");

    protected override string File => ColoredModeService.CurrentLevelData.DravikAssetLevel;

    static ColorModeConfig Config => ColoredModeService.Config;

    public override string Title(Localization texts) => FormattableString.Invariant($"{texts.ColoredBlocksModeTitle} {number}");

    public override void Enter()
    {
        (Game.isColorModeActive, Game.isColorModeIconNotificationActive) = (true, false);
        // The flag above clears the mark for this session; the stored 1 keeps it cleared at the
        // next start.
        ColoredModeService.IconNotificationSeen.Value = 1;
        ForcedSkins.Force(Config.BlockSkinType, Config.BlockSkinId);
        ForcedSkins.Force(Config.TrailSkinType, Config.TrailSkinId);
    }

    public override void Build()
    {
        // While this is down the progress system ignores blocks that leave. Otherwise it could
        // judge a level whose objectives don't stand yet, where 0 met of 0 would pass for a win.
        Game.isColorModeBlocksLoaded = false;
        (Data, number) = (ColoredModeService.CurrentLevelData, Game.currentColorModeLevelData.LevelIndex + 1);
#pragma warning disable DRV002 // Nobody waits for the reward: the win reads it.
        (Entity ?? ColoredModeService.CreateChallenge()).challengeReward.Value = RandomService.Game.Int(Config.MinReward, Config.MaxReward);
#pragma warning restore DRV002
        // The blocks have to stand before PaintBlocks, which looks them up by position.
        base.Build();
        PaintBlocks();
        foreach (var (color, count) in Data.ObjectiveDatas) CustomLevelProvider.CreateGameEntity().AddColorObjective(Config.GetColor(color).Color, count);
        MovementLimit = Data.MovementLimit;
        SetUsedMoves(0);
        Game.ReplaceTotalColorObjectiveCount(ColoredModeService.AllObjectives.Count);
        Game.isColorModeBlocksLoaded = true;
    }

    public void SpendMoves(int moves)
    {
        // Used moves may pass the limit, but the moves left stop at 0: with a limit of 20 and 18
        // used, 3 more give 21 used and 0 left, and the level fails.
        SetUsedMoves(Game.colorModeUsedMovesCount.Value + moves);
        if (Game.colorModeMoveCount.Value == 0) LevelService.Fail();
    }

    /// <summary>The lost level goes on.</summary>
    public void RefillMoves()
    {
        Game.isLevelFailed = false;
        // Only the limit grows, and the used moves stay for tracking. A limit of 20 with 20 used
        // and a refill of 5 becomes 25, with 5 left.
        MovementLimit += Data.MovementRefillAmount;
        SetUsedMoves(Game.colorModeUsedMovesCount.Value);
    }

    public override void GiveUp(UiButtonBase button) => Game.CreateGamePopup("ColorModeQuitWarningPopup", isPooled: true).isCleanUpWithLevel = true;

    public override void GoOnAfterComplete()
    {
        MainMenuService.Close(Contexts);
        LevelService.Start(this);
    }

    public override void GoOnAfterFail()
    {
        Game.ReplaceLevelEndResult("retry");
        // Tracked before the restart, because Build sets the used moves and the limit back.
        TrackEnd("retry");
        LevelService.Start(this);
    }

    public override void Leave()
    {
        // A completed level reports its end through TrackComplete, so only an unfinished one
        // counts as skipped.
        if (!Game.isLevelComplete) TrackEnd("skip");
        Game.isColorModeActive = Game.isColorModeBlocksLoaded = false;
    }

    public override void TrackStart(string location) =>
        Tracking.Instance.TrackLevelStart(Report, ("move_goal", MovementLimit), ("color_object", Data.ObjectiveDatas.Length));

    public override void TrackComplete()
    {
        TrackEnd("complete");
        base.TrackComplete();
    }

    void TrackEnd(string result)
    {
        // Wanted and met count objectives, not blocks: "Red 5, Sky 3" is 2 wanted.
        var (used, wanted, met) = (Game.colorModeUsedMovesCount.Value, ColoredModeService.AllObjectives.Count, ColoredModeService.CompletedObjectiveCount);
        Log.Info($"TrackColorModeEnd: {MovementLimit}:{used}:{wanted}:{met}:{result}");
        Tracking.Instance.TrackLevelEnd(Report, new(), result,
            ("move_goal", MovementLimit), ("move_used", used), ("color_object", wanted), ("color_complete", met));
    }

    void SetUsedMoves(int used)
    {
        Game.ReplaceColorModeUsedMovesCount(used);
        Game.ReplaceColorModeMoveCount(Math.Max(0, MovementLimit - used));
    }

    void PaintBlocks()
    {
        var standing = Game.GetGroup(BlockService.BlockMatcher).ToDictionary(block => block.orientation.Position);
        // A new generator from the level's seed at every build gives a retry the same colours. It
        // has to be in place before the next line reads it.
        Game.ReplaceColorModeRandomService(new(Data.RandomSeed));
        foreach (var (data, color) in Blocks.Zip(Config.GetBlockColors(Data, Blocks.Length, Game.colorModeRandomService.Value)))
        {
            // The rule systems react only to blocks with this component; one without it would cost
            // no move and count for no objective.
            standing[data.Position].AddColorModeBlockColor(color);
            standing[data.Position].AddForcedColor(color.Color);
        }
    }
}
