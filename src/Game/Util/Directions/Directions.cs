/*
 * Turns directions counted clockwise from up into grid vectors and signs. The conversions compute
 * with the enum numbers, so the order of the members must stay: an even ordinal is straight, an
 * odd one lies between two cardinals.
 */
using Dravik.Util.Values;

namespace Dravik.Util.Directions;

/// <summary>Clockwise from up, which is +y.</summary>
public enum CardinalDirection { Up, Right, Down, Left }

/// <summary>Clockwise from up, which is +y.</summary>
public enum OrdinalDirection { Up, UpRight, Right, DownRight, Down, DownLeft, Left, UpLeft }

public enum HorizontalDirection { Left, Right }

public enum VerticalDirection { Up, Down }

public sealed class CardinalDirectionInfo : EnumInfo<CardinalDirection>;

public sealed class OrdinalDirectionInfo : EnumInfo<OrdinalDirection>;

public sealed class HorizontalDirectionInfo : EnumInfo<HorizontalDirection>;

public sealed class VerticalDirectionInfo : EnumInfo<VerticalDirection>;

public static class MathsConstants
{
    public const float DotProduct0Degrees = 1;

    /// <summary>A little less than the cosine, so that a diagonal is within it.</summary>
    public const float DotProduct45Degrees = 0.707f;
    public const float DotProduct90Degrees = 0;
}

public static class OrdinalDirectionExtensions
{
    public static IReadOnlyList<Vector2Int> DirectionVectors { get; } = [.. OrdinalDirectionInfo.Values.Select(ToVector2Int)];

    /// <summary>A diagonal gives the direction before it.</summary>
    public static CardinalDirection ToCardinalDirection(this OrdinalDirection direction) => (CardinalDirection)((int)direction / 2);

    public static Vector2Int ToVector2Int(this OrdinalDirection direction)
    {
        // For UpLeft, 7 / 2 gives 3, Left, (-1, 0); its clockwise turn (0, 1) is added and makes
        // (-1, 1). A diagonal therefore has length 1 on each axis, not length 1 in all.
        var straight = direction.ToCardinalDirection().ToVector2Int();
        return (int)direction % 2 == 0 ? straight : straight + straight.RotateCW();
    }
}

public static class HorizontalDirectionExtensions
{
    /// <summary>
    /// The sign along x; a value other than Left counts as right.
    /// </summary>
    public static float ToFloat(this HorizontalDirection direction) => direction == HorizontalDirection.Left ? -1 : 1;
}
