using System.Text.Json.Serialization;

namespace Dravik.Puzzle.Blocks;

/// <summary>One block of a level, as levels and saves store it.</summary>
public struct BlockData
{
    public Vector3Int Position { get; set; }

    /// <summary>Quarter turns about x, y and z.</summary>
    public Vector3Int SnappedEulerRotation { get; set; }

    public BlockType BlockType { get; set; }

    /// <summary>0 is the usual model of the kind, n is model n - 1 of the selected skin.</summary>
    public int ModelOverride { get; set; }

    [JsonIgnore]
    public Quaternion Rotation
    {
        readonly get => Rotations.Euler(SnappedEulerRotation * 90);
        set
        {
            var angles = value.ToEuler();
            SnappedEulerRotation = new(QuarterTurns(angles.X), QuarterTurns(angles.Y), QuarterTurns(angles.Z));
        }
    }

    [JsonIgnore]
    public readonly bool ReturnsToOrigin => BlockType.IsReturningToOrigin();

    /// <summary>
    /// Whether it is the same block, whatever model it wears. Collections compare all four fields:
    /// the struct is deliberately no <see cref="IEquatable{T}"/>.
    /// </summary>
    public readonly bool Equals(BlockData other) =>
        Position == other.Position
        && SnappedEulerRotation == other.SnappedEulerRotation
        && BlockType == other.BlockType;

    public override readonly int GetHashCode() => HashCode.Combine(Position, SnappedEulerRotation, BlockType);

    // An angle a hair below a full turn is none; only a clearly smaller one rounds up to four quarters.
    static int QuarterTurns(float degrees) =>
        (int)MathF.Round((degrees > 359.99426f ? degrees - 360 : degrees) / 90);
}

/// <summary>The blocks of a level, or of one layer of the endless mode.</summary>
public record struct LevelDataContainer(BlockData[] Blocks);
