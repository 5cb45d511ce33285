/*
 * Pictures a skin by handing ObjectPicture a function that builds one block from the skin's
 * models, together with the camera angles to view it from.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins;

/// <summary>A block skin is pictured by its own block.</summary>
static class BlockSkinIcon
{
    static readonly Vector3 cameraAngles = new(28, 146, 0);
    static readonly Vector3 placeInLevel = new(0.5f, 0.1f, 0.5f);

    public static Picture Of(BlockSkinData skin) => new ObjectPicture($"Skin {skin.Id}", () => Author(skin.BlockModels), cameraAngles);

    static SceneObject Author(BlockModelContainer models)
    {
        var visuals = new SceneObject("Icon").Add<BlockVisuals>();
        // Both indexes are 0, so the icon shows the first level and the first model.
        visuals.UpdateModel(models, BlockType.Fwd1X1, placeInLevel, Quaternion.Identity, levelIndex: 0, modelIndex: 0);
        return visuals.SceneObject;
    }
}
