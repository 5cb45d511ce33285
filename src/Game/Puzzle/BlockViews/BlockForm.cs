using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The body of a skin's blocks.</summary>
public sealed record BlockForm
{
    const float KnobWidth = 0.54f;

    public static BlockForm Plain { get; } = new();

    /// <summary>How round its edges are.</summary>
    public float Radius { get; init; } = 0.085f;

    /// <summary>Blocks almost touch: the groove between two of them is a thin shadow.</summary>
    public float Gap { get; init; } = 0.025f;

    /// <summary>How far a knob stands out at the end where the block leaves. It vanishes in the block that lies there.</summary>
    public float Knobs { get; init; }

    /// <param name="size">Of the cells that it fills.</param>
    public Mesh Build(Vector3 size, BlockMark mark)
    {
        var box = Meshes.RoundedBox(size - new Vector3(Gap), Radius);
        if (Knobs == 0) return box;
        var parts = new List<(Mesh, Matrix4x4, Color)> { (box, Matrix4x4.Identity, Color.White) };
        var knob = Meshes.Knob(Knobs / KnobWidth);
        for (var x = 0.5f - size.X / 2; x < size.X / 2; x++)
            for (var y = 0.5f - size.Y / 2; y < size.Y / 2; y++)
            {
                var place = new Vector3(x, y, (size.Z - Gap) / 2);
                Add(place, 90);
                if (mark == BlockMark.BothWays) Add(place with { Z = -place.Z }, -90);
            }
        return Meshes.Merge("Box with knobs", [.. parts]);

        void Add(Vector3 place, float angle) => parts.Add((knob,
            Matrix4x4.CreateScale(KnobWidth) * Matrix4x4.CreateRotationX(angle * Rotations.Radians) * Matrix4x4.CreateTranslation(place), Color.White));
    }
}
