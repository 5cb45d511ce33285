/*
 * Runs the block systems on a small level without the rest of the game, with a box for each cell,
 * a camera and a pointer. The constructor sets up the global contexts, storage, content and random
 * services, places the blocks and runs one frame. Tests then look at a cell from a side and click
 * or drag; the host passes each frame back to this class, which runs the systems. Because the
 * contexts are shared static state, only one board can live at a time, and it has to be disposed.
 */
using System.Numerics;
using Dravik.App.Config;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Entities;
using Dravik.Engine.Hosts;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Storage;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Views;
using Dravik.Util.Random;

namespace Dravik.Tests.Puzzle.Blocks;

/// <summary>
/// A level of bare boxes, seen by a real camera and played with a real pointer. Blocks that leave are gone at once.
/// </summary>
sealed class Board : IProgram, IDisposable
{
    readonly Feature systems = new();
    readonly Transform camera;

    public Board(params IReadOnlyList<BlockData> blocks)
    {
        // Drops the contexts of an earlier test first, since everything below reaches the shared
        // instance through the property.
        Contexts.sharedInstance = null;
        PreferenceStore.Current = new();
        Tracking.Instance = new(new LocalAnalytics());
        Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
        // Needs the content opened just above, and has to come before the systems are built on
        // these contexts.
        Contexts.config.SetDravikConfig(ConfigFile.Load<DravikConfig>("Dravik"));
        systems.Add(new BlockFeature(Contexts)).Add(new GameCleanupSystems(Contexts)).CommitChanges();
        (RandomService.Game, RandomService.View) = (new(1), new(1));
        Host = new(this);
        camera = new SceneObject("Camera").Transform;
        Game.SetCamera(camera.SceneObject.Add<Camera>());
        Game.SetCurrentLevel(0);
        Blocks = [.. blocks.Select(Put)];
        // Lets the systems take in the new blocks before a test touches them.
        Host.Frames(1);
    }

    public HeadlessHost Host { get; }
    public Contexts Contexts => Contexts.sharedInstance;
    public GameContext Game => Contexts.game;
    public List<GameEntity> Blocks { get; } = [];
    public int Keys => Game.blockKeyCount.Value;

    /// <summary>Looks at the middle of a cell from one of its sides. The pointer is there too.</summary>
    public void LookAt(Vector3Int cell, Vector3Int from)
    {
        // Twenty units out along the side: cell (1, 0, 0) seen from above puts the camera at (1,
        // 20, 0), looking down.
        camera.Position = cell + (Vector3)from * 20;
        camera.Rotation = Rotations.Look(-(Vector3)from);
        // The camera looks straight at the cell, so the middle of the screen points at it.
        Host.MovePointer(Screen.Size / 2);
    }

    public void Tap(GameEntity block, Vector3Int from)
    {
        LookAt(block.orientation.Position, from);
        Click();
    }

    public void Click()
    {
        // Press and release get a frame each, so the systems see both states.
        Host.Press();
        Host.Frames(1);
        Host.Release();
        Host.Frames(1);
    }

    /// <summary>Drags a block in a direction of the world.</summary>
    public void Swipe(GameEntity block, Vector3Int from, Vector3Int direction)
    {
        LookAt(block.orientation.Position, from);
        Host.Press();
        Host.Frames(1);
        // Turned into the camera's own axes, a world direction gives the way on the screen. One
        // that runs along the line of sight gives no movement, so direction must not be parallel
        // to from.
        var way = camera.DirectionToLocal(direction);
        Host.MovePointer(Screen.Size / 2 + new Vector2(way.X, way.Y) * 40);
        Host.Frames(1);
        Host.Release();
        Host.Frames(1);
    }

    /// <summary>The sides from which nothing hides the block's first cell.</summary>
    public IEnumerable<Vector3Int> OpenSides(GameEntity block)
    {
        // The occupied cells are taken once at the call, but the sides are tested when the result
        // is enumerated. Use it before anything moves.
        var taken = BlockService.GetOccupied(Contexts);
        // Steps begin at 1 to skip the block's own cell and reach 20, the distance of the camera.
        return BlockService.Directions.Where(side =>
            Enumerable.Range(1, 20).All(step => !taken.Contains(block.orientation.Position + side * step)));
    }

    void IProgram.Start() { }

    void IProgram.Frame()
    {
        systems.Execute();
        foreach (var block in Blocks)
        {
            // Stands in for the opening animation. It comes before the next check, so an unlocked
            // keyhole is hidden in the same frame.
            if (block.hasLockedBlockUnlock) block.isMovedOut = true;
            if (block.isMovedOut) block.view.Value.sceneObject.SetActive(false);
        }
        // Cleanup comes after the loop, which still needs to see this frame's components.
        systems.Cleanup();
    }

    void IProgram.Pause(bool paused) { }
    void IProgram.Quit() { }

    public void Dispose()
    {
        Host.Dispose();
        // Leaves no contexts behind for the next test.
        Contexts.sharedInstance = null;
    }

    GameEntity Put(BlockData data)
    {
        var block = Game.CreateEntity();
        block.AddOrientation(data.Position, data.Rotation);
        block.AddBlockVolume([.. data.BlockType.GetLocalVolume()]);
        // A type without ways gets no component at all, not an empty list.
        if (data.BlockType.GetLocalMoveDirections() is { Length: > 0 } directions) block.AddMoveDirections(directions);
        block.AddBlockType(data.BlockType);
        // Set for each block, whatever its type says.
        block.isReturningToOrigin = true;

        var view = new SceneObject($"{data.BlockType}").Add<EngineView>();
        (view.Transform.Position, view.Transform.Rotation) = (data.Position, data.Rotation);
        // One box per cell, centred in the view's own space, so the boxes turn with the block.
        foreach (var cell in block.blockVolume.Values) view.SceneObject.Add<BoxCollider>().Center = cell;
        view.Link(Contexts, block);
        block.AddView(view);
        return block;
    }
}
