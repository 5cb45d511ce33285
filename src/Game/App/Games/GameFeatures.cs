/*
 * Builds the block puzzle's features and hands them to the base class together with a list of
 * names that gives their order. The constructor makes one instance of each feature from the same
 * contexts, then passes them to AddInOrder in a single call. Adding a feature therefore touches
 * two places: the list of names and the constructor's arguments.
 */
using Dravik.App.Lighting;
using Dravik.App.Physics;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Skins;
using Dravik.Meta.Currency;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;
using Dravik.Puzzle.BlockSounds;
using Dravik.Puzzle.Tutorial;

namespace Dravik.App.Games;

/// <summary>All that the block puzzle consists of.</summary>
public sealed class GameFeatures : OrderedFeature
{
    /// <summary>
    /// The entries are plain strings equal to the simple class names of the features built below.
    /// Renaming a class leaves its entry as it was without a compile error, so change both
    /// together. Some names, such as GoalsFeature, have no instance in the constructor.
    /// </summary>
    static readonly string[] order =
    [
        "InitializationFeature",
        "GameIAPFeature",
        "CameraFeature",
        "DravikCurrencyFeature",
        "UpdateLevelStateSaveFeature",
        "DravikLevelFeature",
        "DravikSkinFeature",
        "DravikLightingFeature",
        "DravikPhysicsFeature",
        "ColoredBlocksModeFeature",
        "DravikChallengeFeature",
        "GoalsFeature",
        "DravikDailyRewardsFeature",
        "LevelCategoriesFeature",
        "MovesOnMainTrackFeature",
        "LoadLevelStateSaveFeature",
        "ChallengeBonusFeature",
        "LevelCompleteBlockerFeature",
        "GiftBoxFeature",
        "BlockFeature",
        "TutorialFeature",
        "MatchModeFeature",
        "EndlessChallengeFeature",
        "EndlessLeaderboardFeature",
        "DravikGiftBoxFeature",
        "PowerUpFeatures",
        "TapSkinsFeature",
        "MiniGamesFeature",
        "ChallengeMemoryFeature",
        "WinterEventFeature",
        "PuzzleFeature",
        "DravikPuzzleFeature",
        "BlockSfxFeature",
        "CpeCampaignFeature",
        "CpeCampaignV2Feature",
        "ProgressionTrackFeature",
        "NewContentPopupFeature",
        "NormalLevelAdBreakFeature",
        "InteractiveCoinMultiplierFeature",
        "DailyRaceCustomFeature",
        "UserLevelBarFeature",
        "DailyChallengeFeature",
        "DravikComboFeature",
        "DravikBattlePassFeature",
        "MovesOnRankUpFeature",
        "ChestGameCustomFeature",
        "ColorizeBlocksOnTapFeature",
        "GameModeManagementFeature",
        "GameModeCleanUpFeature",
    ];

    /// <summary>
    /// C# evaluates the arguments from left to right before AddInOrder runs, so the feature
    /// constructors run in this order and not in that of the list: UpdateLevelStateSaveFeature is
    /// built second, though its name stands fifth.
    /// </summary>
    public GameFeatures(Contexts contexts) : base(order) => AddInOrder(
        new InitializationFeature(contexts),
        new UpdateLevelStateSaveFeature(contexts),
        new CameraFeature(contexts),
        new DravikCurrencyFeature(contexts),
        new DravikLevelFeature(contexts),
        new DravikSkinFeature(contexts),
        new DravikLightingFeature(contexts),
        new DravikPhysicsFeature(contexts),
        new LoadLevelStateSaveFeature(contexts),
        new LevelCompleteBlockerFeature(contexts),
        new BlockFeature(contexts),
        new TutorialFeature(contexts),
        new TapSkinsFeature(contexts),
        new BlockSfxFeature(contexts));
}
