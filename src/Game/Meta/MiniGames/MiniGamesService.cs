using Dravik.App.Haptics;
using Dravik.Levels.Objects;
using Dravik.Meta.Skins;

namespace Dravik.Meta.MiniGames;

/// <summary>What the mini-games share: their prizes and their place in a level.</summary>
public static class MiniGamesService
{
    static readonly Matcher<GameEntity> running = GameMatcher.MiniGameStarted.NoneOf(GameMatcher.MiniGameComplete);

    public static bool IsMiniGameRunning(GameContext game) => game.GetGroup(running).Count > 0;

    /// <summary>The whole pool.</summary>
    public static MiniGameRewardData[] GenerateRewards(Contexts contexts, bool shuffle) => GenerateRewards(contexts, -1, shuffle);

    /// <param name="count">So many from the front of the pool; all of it below 1.</param>
    public static MiniGameRewardData[] GenerateRewards(Contexts contexts, int count, bool shuffle)
    {
        var pool = contexts.config.miniGames.Rewards;
        return GenerateRewards(count > 0 ? pool.Take(count) : pool, shuffle, rewardMultiplier: 1);
    }

    /// <summary>No skin is in the set twice; when the locked ones run out, coins stand in.</summary>
    public static MiniGameRewardData[] GenerateRewards(IEnumerable<MiniGameReward> rewards, bool shuffle, float rewardMultiplier)
    {
        List<MiniGameRewardData> set = [];
        foreach (var reward in rewards)
        {
            var skin = reward.SkinTypes.Select(FindSkin).LastOrDefault(id => id != null);
            set.Add(new MiniGameRewardData(skin, reward.CoinAmount, reward.IconOverride).Times(rewardMultiplier));
        }
        if (shuffle) set.Shuffle(RandomService.Game);
        return [.. set];

        string? FindSkin(SkinUnlockType type) =>
            SkinService.GetLockedSkins(type).Select(skin => skin.Id).FirstOrDefault(id => !set.Exists(entry => entry.SkinId == id));
    }

    /// <summary>The entry at the offset comes to the front. An offset outside the list changes nothing.</summary>
    public static T[] Rotate<T>(IReadOnlyList<T> list, int offset) => [.. list.Skip(offset), .. list.Take(offset)];

    public static Vector3 FindPositionForMiniGame(GameContext game) => ObjectCells.TakeFirst(game, "mini game") ?? ObjectCells.TakeOutside(game);

    /// <summary>A game that the level waits for. It gets <c>MiniGameStarted</c> in its turn, and ends with <c>MiniGameComplete</c>.</summary>
    /// <param name="setPosition">It stands among the blocks until then.</param>
    public static GameEntity CreateLevelMiniGameEntity(GameContext game, bool setPosition, string asset)
    {
        var entity = setPosition ? game.CreateLevelObject(FindPositionForMiniGame(game), asset) : game.CreateEntity();
        if (!setPosition) entity.AddAsset(asset);
        entity.isCleanUpWithLevel = entity.isMiniGame = entity.isLevelCompleteBlocker = true;
        return entity;
    }

    public static void Rumble() => Contexts.sharedInstance.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);

    /// <summary>However the popup ends, the game is complete.</summary>
    public static GameEntity OpenMiniGamePopup(this GameEntity miniGame, string popup) =>
        miniGame.OpenOwnPopup(popup, onEnd: () => miniGame.isMiniGameComplete = true);
}
