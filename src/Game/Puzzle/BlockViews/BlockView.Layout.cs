using Dravik.Engine.Assets;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.BlockViews;

public partial class BlockView
{
    [Blueprint("BlockView")]
    static SceneObject Layout()
    {
        var view = new SceneObject("BlockView").Add<BlockView>();
        view.Visuals = new SceneObject("Visuals", view.Transform).Add<BlockVisuals>();
        return view.SceneObject;
    }
}
