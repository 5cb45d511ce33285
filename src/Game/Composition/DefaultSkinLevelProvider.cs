using Dravik.Levels.Providers;
using Dravik.Meta.Chests;

namespace Dravik.Composition;

/// <summary>The levels of a game that has no more at their ends than chests, gift boxes and skins. Dravik has rules of its own.</summary>
public static class DefaultSkinLevelProvider
{
    public static CustomLevelProvider Create() => new(new(ForComplete, contexts => OfGame(contexts, "LevelFailPopup")));

    static string ForComplete(Contexts contexts)
    {
        if (contexts.game.isChestReady) return ChestsFeature.Popup;
        if (contexts.config.giftBox.Enabled) return LevelEndPopups.PlainGift;
        return OfGame(contexts, LevelEndPopups.HasProgressSkin(contexts) ? "LevelCompleteSkinPopup" : "LevelCompletePopup");
    }

    static string OfGame(Contexts contexts, string popup) => $"{contexts.app.activeGameEntity!.game.GameName} {popup}";
}
