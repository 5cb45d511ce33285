using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The body of a skin's blocks.</summary>
public sealed record BlockForm
{
    const float StudPlace = 0.22f, StudWidth = 0.3f;

    public static BlockForm Plain { get; } = new();

    /// <summary>How round its edges are.</summary>
    public float Radius { get; init; } = 0.085f;

    /// <summary>Blocks almost touch: the groove between two of them is a thin shadow.</summary>
    public float Gap { get; init; } = 0.025f;

    /// <summary>How far studs stand out at the end where the block leaves. They vanish in the block that lies there.</summary>
    public float Studs { get; init; }

    /// <param name="size">Of the cells that it fills.</param>
    public Mesh Build(Vector3 size, BlockMark mark)
    {
        var box = Meshes.RoundedBox(size - new Vector3(Gap), Radius);
        if (Studs == 0) return box;
        var parts = new List<(Mesh, Matrix4x4, Color)> { (box, Matrix4x4.Identity, Color.White) };
        var lying = Matrix4x4.CreateScale(StudWidth, Studs * 2, StudWidth) * Matrix4x4.CreateRotationX(MathF.PI / 2);
        for (var x = 0.5f - size.X / 2; x < size.X / 2; x++)
            for (var y = 0.5f - size.Y / 2; y < size.Y / 2; y++)
                foreach (var (right, up) in new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) })
                {
                    var place = new Vector3(x + right * StudPlace, y + up * StudPlace, (size.Z - Gap) / 2);
                    parts.Add((Meshes.Cylinder(12), lying * Matrix4x4.CreateTranslation(place), Color.White));
                    if (mark == BlockMark.BothWays)
                        parts.Add((Meshes.Cylinder(12), lying * Matrix4x4.CreateTranslation(place with { Z = -place.Z }), Color.White));
                }
        return Meshes.Merge("Studded box", [.. parts]);
    }
}
