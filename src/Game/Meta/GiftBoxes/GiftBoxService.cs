using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.Objects;
using Dravik.Levels.Saves;
using Dravik.Meta.Skins;

namespace Dravik.Meta.GiftBoxes;

public static class GiftBoxService
{
    public const string View = "GiftBoxView", Popup = "Dravik GiftBoxPopUp";

    public static readonly Matcher<GameEntity> GiftBoxMatcher = GameMatcher.GiftBox.NoneOf(GameMatcher.Destroyed);

    public static LevelPrize LevelBox { get; } =
        new("GiftBox", level => new Stored<int>(LevelService.GetUserDataKey("GiftBox.LastLevel"), -1).Value == level);

    public static Group<GameEntity> GetGiftBoxes(GameContext game) => game.GetGroup(GiftBoxMatcher);

    public static bool CheckGiftsEnabled(DravikGiftBoxConfig config) => config is { LevelStart: >= 0, LevelInterval: > 0 };

    /// <summary>A level that is played again brings no second box.</summary>
    public static bool IsGiftBoxLevel(Contexts contexts)
    {
        if (contexts.game is { hasLevelType: true, levelType.Value: not LevelType.Normal }) return false;
        if (contexts.game.isGiftBoxForceEnabled) return true;
        var (config, level) = (contexts.config.dravikGiftBox, LevelService.CompletedLevels);
        return CheckGiftsEnabled(config) && !LevelService.WasWon(level) && level.IsInIntervalSequence(config.LevelStart - 1, config.LevelInterval);
    }

    /// <param name="view">Has a <see cref="DravikGiftBoxView"/>.</param>
    /// <param name="layer">Of the endless mode.</param>
    public static GameEntity CreateGiftBox(GameContext game, Vector3 position, bool setupLevelCompleteBlocker, string view = View, int? layer = null)
    {
        var box = game.CreateLevelObject(position, view, setupLevelCompleteBlocker, layer);
        box.isGiftBox = true;
        return box;
    }

    /// <summary>Neither its layer nor one before it brings another box.</summary>
    public static void SpendEndlessLayer(GameContext game, GameEntity box)
    {
        if (box.hasEndlessLayer) game.ReplaceLastGiftBoxEndlessLayer(game.endlessClearedLayers.Value + Math.Max(box.endlessLayer.Value, 0));
    }

    /// <summary>The next locked skin of a kind, but for those that the player has turned down or is about to get.</summary>
    public static SkinData? FindNextSkin(SkinUnlockType kind) =>
        SkinReward.FindLeft(kind).FirstOrDefault(skin => !skin.isSkinUnlockable)?.skinData.Value;
}
