using Dravik.Engine.Scene;
using Dravik.Meta.Skins;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Puzzle;

/// <summary>What the features of the puzzle ask of the running game: its camera, its colours, its skins.</summary>
public static partial class DravikUtil
{
    /// <summary>The root of the camera's rig.</summary>
    public static Transform? GetCameraTransform(Contexts contexts)
    {
        var transform = contexts.game.hasCamera ? contexts.game.camera.Value.Transform : null;
        while (transform?.Parent is { } parent) transform = parent;
        return transform;
    }

    public static Color GetBackgroundColor(Contexts contexts) => GetBackgroundColors(contexts).Top;

    /// <summary>What fills the window behind the blocks, from top to bottom.</summary>
    public static (Color Top, Color Bottom) GetBackgroundColors(Contexts contexts)
    {
        if (contexts.game.hasCameraBackgroundColorOverwrite)
            return (contexts.game.cameraBackgroundColorOverwrite.Value, contexts.game.cameraBackgroundColorOverwrite.Value);
        var level = contexts.game.hasCompletedLevels ? contexts.game.completedLevels.Value : 0;
        if (GetSelectedBlockSkinData(contexts)?.BlockModels.ColorSets.GetAtIndexWrapped(level) is { } set)
            return (set.BackgroundColor, set.BackgroundBottomColor ?? set.BackgroundColor);
        return (contexts.config.dravik.DefaultBackgroundColor, contexts.config.dravik.DefaultBackgroundColor);
    }

    /// <summary>Which of a skin's colour sets the level wears, to be wrapped around their number.</summary>
    public static int GetLevelColorIndex(Contexts contexts)
    {
        var game = contexts.game;
        if (game is { isChallengeEndless: true, hasEndlessClearedLayers: true }) return game.endlessClearedLayers.Value;
        return game.hasCompletedLevels ? game.completedLevels.Value : 0;
    }

    public static T? GetSelectedSkinData<T>(Contexts contexts, string type) where T : SkinData =>
        contexts.game.GetEntityWithSkinSelected(type) is { } selected
        && contexts.game.GetEntityWithSkinId(selected.hasSkinForced ? selected.skinForced.Id : selected.skinSelected.Id) is { hasSkinData: true } skin
            ? (T)skin.skinData.Value
            : null;

    public static BlockSkinData? GetSelectedBlockSkinData(Contexts contexts) => GetSelectedSkinData<BlockSkinData>(contexts, SkinType.Blocks);

    /// <summary>Blocks are plain until a skin is chosen.</summary>
    public static BlockModelContainer GetBlockModels(Contexts contexts) =>
        GetSelectedBlockSkinData(contexts)?.BlockModels ?? PlainBlocks.Models;

    public static TrailSkinData? GetSelectedTrailSkinData(Contexts contexts) => GetSelectedSkinData<TrailSkinData>(contexts, SkinType.Trails);

    public static WinEffectSkinData? GetSelectedWinEffectSkinData(Contexts contexts) => GetSelectedSkinData<WinEffectSkinData>(contexts, SkinType.WinEffect);
}
