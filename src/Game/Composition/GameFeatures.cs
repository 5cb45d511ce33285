using Dravik.App.Games;
using Dravik.App.Physics;
using Dravik.Levels.AdBreak;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Levels.Moves;
using Dravik.Levels.Objects;
using Dravik.Levels.Saves;
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.Campaigns;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Challenges.Memory;
using Dravik.Meta.Challenges.Rules;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.DailyRewards;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.Events.Race;
using Dravik.Meta.Events.Winter;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.Jigsaws;
using Dravik.Meta.MiniGames;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Endless.Leaderboard;
using Dravik.Meta.Modes.Management;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.News;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank;
using Dravik.Meta.Rank.Moves;
using Dravik.Meta.Skins;
using Dravik.Meta.SkinTrack;
using Dravik.Monetization.Store;
using Dravik.Monetization.Vip;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockSounds;
using Dravik.Puzzle.CameraRig;
using Dravik.Puzzle.Lighting;
using Dravik.Puzzle.Mechanics;
using Dravik.Puzzle.TapColors;
using Dravik.Puzzle.Tutorial;
using Dravik.Services.Privacy;
using Dravik.Ui.Popups;

namespace Dravik.Composition;

/// <summary>All that the block puzzle consists of.</summary>
public sealed class GameFeatures : Feature
{
    public GameFeatures(Contexts contexts)
    {
        VIPService.FurthestLevel = () => LevelService.FurthestLevel;

        // First, for all others read its configuration.
        Add(new InitializationFeature(contexts));
        Add(new GameIAPFeature(contexts));
        Add(new CameraFeature(contexts));
        Add(new DravikCurrencyFeature(contexts));
        // Above the start of a level, which reads what is recorded here.
        Add(new UpdateLevelStateSaveFeature(contexts));
        // Above all that asks how far the player is, or adds to the level that starts.
        Add(new DravikLevelFeature(contexts));
        // Above the features that store the meters, so that the step is stored with the win.
        Add(new FillPrizeMeterSystem(contexts, fill: () => LevelEndPopups.FillMeter(contexts)));
        // Above the puzzles, whose packs pay skins.
        Add(new DravikSkinFeature(contexts));
        Add(new DravikLightingFeature(contexts));
        Add(new DravikPhysicsFeature(contexts));
        Add(new ColoredBlocksModeFeature(contexts));
        Add(new ChallengeFeature(contexts));
        Add(new GoalsFeature(contexts));
        Add(new DailyRewardsFeature(contexts));
        Add(new LevelCategoriesFeature(contexts));
        Add(new MovesOnMainTrackFeature(contexts));
        // Below the moves of a whole level: a half-played one goes on with those that were left.
        Add(new LoadLevelStateSaveFeature(contexts));
        Add(new ChallengeBonusFeature(contexts));
        // Above the blocks, so that what the last one brings can still hold up the end. Features below hear of a win at once,
        // those above a frame later, as it is stored: what pays for a win stands above.
        Add(new LevelCompleteBlockerFeature(contexts));
        Add(new LevelObjectsFeature(contexts));
        Add(new GiftBoxFeature(contexts));
        // Above all that answers a tap in its own frame, or whose popups come after the lesson of the level.
        Add(new BlockFeature(contexts));
        Add(new TutorialFeature(contexts));
        Add(new MatchModeFeature(contexts));
        Add(new EndlessChallengeFeature(contexts));
        Add(new EndlessLeaderboardFeature(contexts));
        Add(new DravikGiftBoxFeature(contexts));
        Add(new PowerUpFeatures(contexts));
        Add(new TapSkinsFeature(contexts));
        Add(new MiniGamesFeature(contexts));
        Add(new HammerGameFeature(contexts));
        Add(new ChallengeMemoryFeature(contexts));
        Add(new WinterEventFeature(contexts));
        Add(new PuzzleFeature(contexts));
        Add(new DravikPuzzleFeature(contexts));
        Add(new BlockSfxFeature(contexts));
        Add(new CpeCampaignFeature(contexts));
        Add(new CpeCampaignV2Feature(contexts));
        // Above the coin multiplier, which looks at the stop that the level has filled.
        Add(new ProgressionTrackFeature(contexts));
        Add(new NewContentPopupSystem(contexts));
        Add(new NormalLevelAdBreakSystem(contexts));
        // Above the golden blocks, which read its configuration.
        Add(new InteractiveCoinMultiplierFeature(contexts));
        Add(new GoldenBlockFeature(contexts));
        Add(new DailyRaceFeature(contexts));
        Add(new UserLevelBarFeature(contexts,
            choosePopup: () => NormalLevelUpPopupWithTokensView.IsDue ? NormalLevelUpPopupWithTokensView.Asset : "NormalLevelUpPopup",
            oweExtra: NormalLevelUpPopupWithTokensView.OweTokens));
        Add(new DailyChallengeFeature(contexts));
        Add(new DravikComboFeature(contexts));
        Add(new DravikBattlePassFeature(contexts));
        // Below the other two that set the moves of a level: where ranks bring moves, only those count.
        Add(new MovesOnRankUpFeature(contexts));
        Add(new ChestGameCustomFeature(contexts));
        Add(new ColorizeBlocksOnTapFeature(contexts));
        Add(new GameModeManagementFeature(contexts));
        Add(new EditorZoomFeature(contexts));
        // Below all that answers the end of a mode, for it takes the settings away.
        Add(new GameModeCleanUpFeature(contexts));
        Add(new PopupQueueSystem(contexts,
            // Between the blocks of a level and its prizes the camera is set.
            isBusy: () => LevelService.IsOver || LevelService.IsStarting || contexts.game.isCameraReset || BlockService.IsStageTaken(contexts.game),
            levelsWon: () => contexts.gameState.totalLevelCompletes.Value,
            belongsToLevel: BelongsToLevel,
            disturbs: turn => VIPService.IsRemoved(VIPService.PopupType.RankUp) && BreaksIn(turn)));
    }

    /// <summary>What holds up a begun level can come after its last block, and what can wait with the next one of the main track.</summary>
    static bool BreaksIn(GameEntity turn) => BelongsToLevel(turn)
        ? turn.isLevelCompleteBlocker && LevelService.IsOnMainTrack && LevelService.BlocksGone > 0 && !LevelService.IsSolved
        : !LevelService.IsOnMainTrack || LevelService.BlocksGone > 0;

    static bool BelongsToLevel(GameEntity turn) =>
        turn.isLevelCompleteBlocker || turn.isCleanUpWithLevel || turn.queuedPopup.Name == nameof(GameMechanicsTutorialPopup);
}
