/*
 * Runs one match game as a kind of layered level. Enter sets up the state and starts play through
 * MatchModeService, the overrides then choose and dress the emoji blocks of new layers, and Leave
 * reports, saves and clears. The counters of the rules live in Game, while this object keeps what
 * belongs to one game: its tally, its result and the record it has to beat.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match;

/// <summary>One match game, from its first layers to the way back. Only the record and the boosters outlast it.</summary>
public sealed class MatchKind : LayeredKind
{
    const string Name = MatchModeService.NameForTracking;

    /// <summary>
    /// Filled when the object is made, which is before LevelService.Enter gets it, so the level and
    /// the reuse flag are those from before the switch. TrackStart sends this one and not Report.
    /// </summary>
    readonly LevelReport offeredIn = new(LevelService.CurrentLevel, LevelService.CompletedLevels, Game.isLevelReused, Name);
    int endlessLayers;

    /// <summary>
    /// Null while a level of another kind runs, so callers that can be reached outside a match must
    /// test it.
    /// </summary>
    public static new MatchKind? Running => LevelService.Kind as MatchKind;

    public MatchModeLevelTrackedData Tally { get; } = new();

    /// <summary>The record as it stood before this game.</summary>
    public int PreviousRecord { get; private set; }

    /// <summary>How the player has ended it, as reports say; none as long as nobody has.</summary>
    public string? Result { get; set; }

    public override RandomService Random => Config.SeededRandomEnabled ? Game.matchModeRandomService.Value : base.Random;
    public override IEnumerable<string> Views => [Config.IsTimerVariant ? "MatchModeOverlayTime" : "MatchModeOverlayMoves"];
    public override string Menu => "MatchModeMainMenu";
    public override float Room => MatchModeService.CameraZoomMultiplier();
    public override LevelReport Report => new(Level, LevelService.CompletedLevels, Reused: false, Name);
    public override (string, string) Progression => (Name, Config.IsTimerVariant ? "time" : "moves");

    static MatchModeConfig Config => Contexts.config.matchMode;

    public override string Title(Localization texts) => texts.MatchModeTitle;

    public override void Enter()
    {
        (PreviousRecord, endlessLayers) = (MatchModeService.GetRankRecord(), Game.endlessClearedLayers.Value);
        // The old count was read just above, because this zero overwrites it; Leave puts it back.
        Game.ReplaceEndlessClearedLayers(0);
        Game.ReplaceSkinEnvironmentOverride(null);
        // Made even when seeding is off, since Random looks at the setting each time it is read.
        Game.ReplaceMatchModeRandomService(new(Config.RandomSeed));
        Game.isMatchModeActive = true;
        // Rank, progress and slots aren't reset on entry: they are 0 or empty because Cleanup ran
        // at start-up or when the last game was left.
        MatchModeService.PlayOn(Config.Variant.InitialQuantity);
        MatchModeService.CheckAndShowTutorialIfNeeded();
    }

    public override void TrackStart(string location) => Tracking.Instance.TrackMatchModeLevelStart(offeredIn);

    public override void GiveUp(UiButtonBase button) => Game.CreateGamePopup(MatchPopups.QuitWarning, isPooled: true);

    public override void ChooseEmojiBlocks(List<BlockPosition> cells)
    {
        // The list is a copy, so a chosen cell can be removed without touching the caller's list,
        // and none is drawn twice. The marks still reach the caller, as both lists hold the same
        // positions. The count never exceeds cells.Count: 40 cells at a ratio of 0.25 with 3 slots
        // give max(10, 3) = 10 draws.
        var free = cells.ToList();
        for (var left = MatchModeService.GetEmojiCountPerLayer(cells.Count); left > 0; left--)
        {
            var index = Random.Int(free.Count);
            free[index].IsEmojiBlock = true;
            free.RemoveAt(index);
        }
    }

    public override void DressEmojiBlock(GameEntity block)
    {
        block.AddAsset("EmojiBlockView");
        // Difficulty is read at this moment, so a higher rank affects new blocks and leaves the
        // dressed ones as they are.
        block.AddMatchModeEmojiBlock((uint)Random.Int(0, MatchModeService.Difficulty.Emojis));
    }

    public override void Leave()
    {
        // The report and the save both read the rank, so they must come before Cleanup sets it to
        // 0.
        Tracking.Instance.TrackMatchModeLevelEnd(this);
        MatchModeService.SaveNewRankRecord();
        MatchModeService.Cleanup();
        Game.ReplaceEndlessClearedLayers(endlessLayers);
    }
}
