/*
 * Shows the blocks of one level as a body that can be turned, zoomed and taken apart. Start reads
 * the level, fills the set of taken cells and the map from colliders to blocks, and places the
 * camera. Frame turns pointer input into angles and a distance and aims again. Tap needs both
 * collections: the map tells which block was hit, the set what stands in its way, and a block that
 * leaves is removed from both.
 */
using System.Text.Json;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Desktop;

/// <summary>A shape to look at: it turns under the mouse, comes nearer with the wheel, and a click sends a block off.</summary>
public sealed class ShapeProgram(string level) : IProgram
{
    const float TapDistance = 8;

    readonly Dictionary<BoxCollider, BlockData> blocks = [];
    readonly HashSet<Vector3Int> taken = [];
    Transform camera = null!;
    Vector3 center;
    Vector2 angles = new(-28, 22), pressed;
    float distance, wantedDistance;

    public void Start()
    {
        var text = Content.Text($"levels/{level}") ?? throw new FileNotFoundException($"There is no level \"{level}\".");
        var data = JsonSerializer.Deserialize<LevelDataContainer>(text).Blocks;
        var cells = data.SelectMany(BlockService.GetWorldVolume).ToList();
        taken.UnionWith(cells);
        // Aggregate has no seed here, so a level without any cell throws.
        var bounds = Bounds.FromMinMax(cells.Select(cell => (Vector3)cell).Aggregate(Vector3.Min), cells.Select(cell => (Vector3)cell).Aggregate(Vector3.Max));
        center = bounds.Center;
        // The bounds run through the cells' positions, so half a cell is added on each side. A
        // single cell gives 0.87 * 4.1, about 3.6, and Frame then eases out to its minimum of 5.
        distance = wantedDistance = (bounds.Extents + Vector3.One / 2).Length() * 4.1f;

        var lens = new SceneObject("Camera").Add<Camera>();
        lens.FieldOfView = 40;
        camera = lens.Transform;
        BlockLook.AddLight(camera);
        // The share of the height picks the colour; the Max avoids a division by zero when all
        // lies in one layer.
        foreach (var block in data) AddBlock(block, (block.Position.Y - bounds.Min.Y) / MathF.Max(1, bounds.Size.Y));
        Aim();
    }

    public void Frame()
    {
        if (Pointer.WentDown()) pressed = Pointer.Position;
        // A drag over the full height of the screen turns by 200 degrees at any resolution.
        if (Pointer.IsHeld()) angles += new Vector2(Pointer.Delta.X, -Pointer.Delta.Y) * 200 / Screen.Height;
        if (Pointer.WentUp() && Vector2.Distance(pressed, Pointer.Position) < TapDistance) Tap();
        angles.Y = Math.Clamp(angles.Y, -85, 85);
        wantedDistance = Math.Clamp(wantedDistance * MathF.Pow(0.88f, Pointer.Wheel), 5, 60);
        // Closes a share of the gap that depends on the time passed, so the speed doesn't hang on
        // the frame rate: about 18 percent in 1/60 s.
        distance += (wantedDistance - distance) * (1 - MathF.Exp(-12 * Clock.DeltaTime));
        Aim();
    }

    public void Pause(bool paused) { }

    public void Quit() { }

    void AddBlock(BlockData block, float height)
    {
        var made = new SceneObject($"Block {block.Position}");
        made.Transform.LocalPosition = block.Position;
        made.Transform.LocalRotation = block.Rotation;
        BlockLook.Dress(made, block.BlockType, BlockLook.Colors[(int)MathF.Round(height * (BlockLook.Colors.Count - 1))]);
        blocks[made.Add<BoxCollider>()] = block;
    }

    void Aim()
    {
        camera.Rotation = Rotations.Euler(angles.Y, angles.X, 0);
        // Needs the new rotation, since Forward follows from it. Backing off along that axis keeps
        // the centre in the middle of the view.
        camera.Position = center - camera.Forward * distance;
    }

    void Tap()
    {
        if (!Collisions.Raycast(Camera.Main!.ScreenPointToRay(Pointer.Position), out var hit)
            || !blocks.TryGetValue(hit.Collider, out var block)) return;
        // A block without directions gives the zero vector, and the tap does nothing.
        var direction = BlockService.GetWorldMoveDirections(block).FirstOrDefault();
        if (direction == default) return;
        var cells = BlockService.GetWorldVolume(block).ToList();
        var steps = BlockService.GetMaximumMoveDistance(cells, direction, BlockService.MoveOutThreshold, taken);
        var place = hit.Collider.Transform;
        // Something is in the way. The extra 0.12 lets even a block with no free step give a
        // visible nudge.
        if (steps < BlockService.MoveOutThreshold)
        {
            place.PunchPosition((Vector3)direction * (steps + 0.12f), 0.35f, 4, 0.4f);
            return;
        }
        // Done before the flight ends, so the cells are free for other blocks at once and a second
        // tap on the flying block finds nothing.
        taken.ExceptWith(cells);
        blocks.Remove(hit.Collider);
        place.MoveTo(place.Position + (Vector3)direction * steps, 0.8f).Ease(Ease.InQuad)
            .OnComplete(place.SceneObject.Destroy);
    }
}
