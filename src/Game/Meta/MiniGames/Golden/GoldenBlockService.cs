/*
 * Decides when golden blocks may appear, turns plain blocks into them and pays for those that are
 * tapped. The systems of GoldenBlockFeature drive it: they count moves while GoldenBlockEnabled
 * holds, compare the count with MovesNeeded, then ask CanSpawn and TrySpawn. A tap ends in
 * HandleGoldenBlockCollect, which either pays at once or opens the reward popup. The class keeps
 * no state of its own between calls; settings and counts are read from the shared contexts each
 * time.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Meta.Challenges;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Modes.Match;
using Dravik.Monetization.Vip;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.MiniGames.Golden;

public static class GoldenBlockService
{
    public const string Popup = "InteractiveCoinMultiplierPopupWithVIP";
    static readonly AudioClip chime = new("GoldenBlock");

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;
    static InteractiveCoinMultiplierConfig Config => Contexts.config.interactiveCoinMultiplier;

    /// <summary>The moves of the running level count towards a golden block.</summary>
    public static bool GoldenBlockEnabled =>
        Game.hasLevelType && IsUnlocked && IsLargeEnough
        && (EnabledInNormalMode || EnabledInDailyChallenges || EnabledInChallenges || EnabledInEndless || EnabledInMatch);

    public static bool EnabledInNormalMode => LevelService.IsOnMainTrack && Config.GoldenBlockNormalLevelEnabled;
    public static bool EnabledInDailyChallenges => ChallengeKind.Running?.Level == SpecialLevels.DailyChallenge && Config.GoldenBlockDailyChallengesEnabled;
    /// <summary>
    /// Without a running challenge the level is null, and comparing null with 0 gives false.
    /// </summary>
    public static bool EnabledInChallenges => ChallengeKind.Running?.Level >= 0 && Config.GoldenBlockChallengesEnabled;
    /// <summary>
    /// A match is left to EnabledInMatch, so that its own setting decides even when the endless
    /// flag is set.
    /// </summary>
    public static bool EnabledInEndless => Game.isChallengeEndless && !MatchModeService.IsMatchModeActive() && Config.GoldenBlockEndlessEnabled;
    public static bool EnabledInMatch => MatchModeService.IsMatchModeOngoing() && Config.GoldenBlockMatchModeEnabled;

    /// <summary>
    /// Asked only once enough moves are counted. More than one regular block must remain, so that
    /// one is left after another has turned. With no challenge running, the difficulty is null and
    /// passes the check.
    /// </summary>
    internal static bool CanSpawn =>
        Config.GoldenBlockNormalLevelEnabled
        && IsUnlocked
        && InteractiveCoinMultiplierService.RemainingRegularBlocks > 1
        && (!Config.GoldenBlockInLevelCapEnabled || BlockService.GetGoldenLookingBlocks(Contexts) < Config.GoldenBlockInLevelCap)
        && ChallengeKind.Running?.Difficulty != ChallengeDifficulty.Memory
        && !Game.isColorModeActive;

    /// <summary>
    /// Above the configured size, a main track level needs more than half its blocks as moves. With
    /// 101 blocks and a frequency of 20 that is 101 / 2 + 1 = 51, and a second golden block would
    /// take 102 moves, more than the level has. Smaller levels and other modes use the frequency as
    /// it is.
    /// </summary>
    internal static int MovesNeeded =>
        LevelService.IsOnMainTrack && Game.hasCurrentLevelMaximumNumberOfBlocks && Game.currentLevelMaximumNumberOfBlocks.Value is var blocks
        && blocks > Config.NumberOfBlocksForSingleGoldenBlock
            ? Math.Max(Game.goldenBlockCurrentFrequency.Frequency, blocks / 2 + 1)
            : Game.goldenBlockCurrentFrequency.Frequency;

    static bool IsUnlocked => LevelService.HasReached(Config.LevelToUnlockGoldenBlock);

    /// <summary>Layers that never end have no number of blocks.</summary>
    static bool IsLargeEnough =>
        Game.isChallengeEndless
        || Game.hasCurrentLevelMaximumNumberOfBlocks && Game.currentLevelMaximumNumberOfBlocks.Value >= Config.MinimumNumberOfBlocksPerLevelToEnableGoldenBlock;

    /// <summary>A plain block that the player can see, if there is one.</summary>
    public static GameEntity? FindVisibleBlock() =>
        BlockService.FindBlockToReplace(Contexts, Config.InitialPrecisionToFindGoldenBlockCandidate, Config.MaxAttemptsToFindGoldenBlockCandidate);

    /// <summary>False if the level has no block that it can do without.</summary>
    public static bool TrySpawn()
    {
        // A visible block is preferred; any plain one will do after that, with a warning in the
        // log. The result matters to the caller, which sets the move count to 0 only on true.
        var seen = FindVisibleBlock();
        if ((seen ?? BlockService.FindAnyPlainBlock(Contexts)) is not { } block) return false;
        if (seen == null) Log.Warn("Golden block spawned may not be visible to the user");
        block.ChangeKind(BlockType.GoldenBlock1x1);
        // The block itself only changes its kind, so a separate entity carries the news that one
        // has spawned.
        Game.CreateEntity().AddGoldenBlockSpawned(block);
        Contexts.audio.CreateGameAudio(chime);
        return true;
    }

    public static void HandleGoldenBlockCollect(GameEntity pressedBlock)
    {
        if (CanPlayerCollectGoldenBlockWithoutPopup())
        {
            CollectGoldenBlockWithoutPopup(pressedBlock);
            return;
        }
        var blocks = CollectTapped(pressedBlock);
        // The reward is calculated once per collected block and added up: three blocks mean three
        // calculations and a single popup.
        InteractiveCoinMultiplierService.OpenRewardPopup(Popup, blocks.Sum(_ => InteractiveCoinMultiplierService.CalculateCurrencyReward()), blocks.Count);
    }

    /// <summary>Takes a golden or token block out, with all others of its kind if they come along.</summary>
    public static List<GameEntity> CollectTapped(GameEntity pressedBlock)
    {
        // With the collect-all setting, the tapped block is found again among the blocks of its
        // kind, so it is not added separately.
        var blocks = Config.GoldenBlockCollectAllEnabled ? BlockService.GetBlocks(Contexts, pressedBlock.blockType.Value) : [pressedBlock];
        blocks.ForEach(BlockService.Collect);
        return blocks;
    }

    public static bool CanPlayerCollectGoldenBlockWithoutPopup() => VIPService.IsRemoved(VIPService.PopupType.SpecialBlock);

    /// <summary>Its coins fly to the level's name.</summary>
    public static void CollectGoldenBlockWithoutPopup(GameEntity block)
    {
        var reward = InteractiveCoinMultiplierService.LevelEndCurrency;
        BlockService.Collect(block);
        // Without a canvas or a level label there is no target for the coins to fly to, but the
        // reward is still collected below.
        if (Game.gameCanvasEntity?.view.Value.sceneObject.GetInChildren<CurrentLevelView>() is { } label)
        {
            // The label's centre is worked out once, so the target stays at that point even if the
            // label moves.
            var (target, place) = (Game.CreateEntity(), label.Rect.ToWorld(new(label.Rect.LocalRect.Center, 0)).AsVector2());
            target.AddTargetFlyingParticles(FlyingParticleTypeCollection.Currency, () => place);
            // The target is needed only while the coins fly. Unscaled time lets it close on
            // schedule even when game time is slowed or stopped.
            Tweens.After(Contexts.config.currency.FlyingMoneyDuration, target.Close).Unscaled();
        }
        Game.CollectCurrencyAt(BlockService.GetWorldPosition(Game, block), reward);
        // The balance is read after the coins have been handed to CollectCurrencyAt, so this call
        // has to stay below it.
        InteractiveCoinMultiplierService.TrackCurrencyReceived(reward, CurrencyService.GetGoldCurrencyBalance(), 0,
            InteractiveCoinMultiplierTrackingParameters.LevelMid, InteractiveCoinMultiplierService.RemainingRegularBlocks);
        Contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    }
}
