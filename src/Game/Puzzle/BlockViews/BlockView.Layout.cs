/*
 * Builds the bare object of a block view, with its BlockVisuals on a child, so that the model can
 * wobble while the root moves.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.BlockViews;

public partial class BlockView
{
    [Blueprint("BlockView")]
    static SceneObject Layout() => Layout<BlockView>("BlockView");

    protected static SceneObject Layout<T>(string name) where T : BlockView, new()
    {
        var view = new SceneObject(name).Add<T>();
        view.Visuals = new SceneObject("Visuals", view.Transform).Add<BlockVisuals>();
        return view.SceneObject;
    }
}
