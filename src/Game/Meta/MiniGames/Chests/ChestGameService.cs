using Dravik.Levels.Flow;
using Dravik.Levels.Objects;
using Dravik.Meta.Challenges;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>Every few ranks the player is owed a key. It stands in each level until it is taken; a full set opens the chests.</summary>
public static class ChestGameService
{
    public const string Popup = "ChestGamePopup", KeyBlock = "Dravik ChestGameKeyBlock";

    /// <summary>How reports and ads name the game.</summary>
    public const string Location = "chest_game";

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;
    static DravikChestGameConfig Config => Contexts.config.chestGame;

    public static int Keys => Game.chestGameCollectedKeys.Value;

    /// <summary>The keys of a full set, which is also what a video brings.</summary>
    public static int KeyCap => Config.ChestGameMode / 3;
    public static bool IsSetFull => Keys >= KeyCap;

    /// <summary>In a memory challenge a key would hide a number, and the special levels have rules of their own.</summary>
    static bool TakesKeys =>
        Config.EnableChestGame
        && (LevelService.IsOnMainTrack || ChallengeKind.Running is { Level: >= 0, Difficulty: not ChallengeDifficulty.Memory })
        && !LevelService.IsOver && !LevelService.IsStarting
        && Game.hasCurrentLevelMetaData
        && (LevelService.IsOnMainTrack ? LevelService.FurthestLevel : Game.currentLevelMetaData.Level) >= Config.ChestGameStartLevel
        && BlockService.GetBlockAmount(Contexts) >= Config.MinNumberOfBlocksToSpawnAChestKey;

    public static bool HasReward() => SkinService.GetLockedSkins(Config.SkinUnlockType).Length > 0;

    /// <summary>Any skin that is still to be won here.</summary>
    public static SkinData? GetReward() =>
        SkinReward.FindLeft(Config.SkinUnlockType).ToList() is { Count: > 0 } skins
            ? RandomService.Game.Element(skins).skinData.Value
            : null;

    public static bool TryUseKey()
    {
        if (Keys <= 0) return false;
        Game.ReplaceChestGameCollectedKeys(Keys - 1);
        return true;
    }

    public static void AddKeys(int count) => Game.ReplaceChestGameCollectedKeys(Math.Min(KeyCap, Keys + count));

    /// <summary>Puts all keys into the level that are owed and not there yet. What finds no place stays owed.</summary>
    public static void SpawnKeyBlocks()
    {
        if (!TakesKeys) return;
        var placed = Game.hasChestGameLastSpawnedKeyRank ? Game.chestGameLastSpawnedKeyRank.Value : Game.chestGameLastClaimedKeyRank.Value;
        while (placed <= Game.userLevelBar.Value - Config.ChestGameMilestoneInterval && SpawnBlock()) placed += Config.ChestGameMilestoneInterval;
        Game.ReplaceChestGameLastSpawnedKeyRank(placed);
        Game.chestGameLastSpawnedKeyRankEntity!.isCleanUpWithLevel = true;
    }

    /// <summary>False if the level has no block that it can do without.</summary>
    public static bool SpawnBlock()
    {
        if ((GoldenBlockService.FindVisibleBlock() ?? BlockService.FindAnyPlainBlock(Contexts)) is not { } block) return false;
        Game.CreateLevelObjectOver(block, KeyBlock).isChestGameKey = true;
        block.isFadingIn = false;
        return true;
    }

    /// <summary>The chests come when the player is free for them, if the set is still full then.</summary>
    public static void QueuePopup()
    {
        if (IsDue()) PopupQueue.Add(Popup, () => IsDue() ? Game.CreateGamePopup(Popup) : null);

        static bool IsDue() => Config.EnableChestGame && IsSetFull && !ModalService.HasModal<ChestGamePopupView>();
    }

    /// <summary>A key that can't be taken holds up its level, so the chests can't be put off to the next one.</summary>
    public static void HurryPopup()
    {
        QueuePopup();
        PopupQueue.Find(Popup)?.isCleanUpWithLevel = true;
    }
}
