namespace Dravik.Engine.Hosts;

public sealed record WindowOptions(string Title)
{
    /// <summary>The picture that stands for the program on the desktop.</summary>
    public string? Icon { get; init; }

    /// <summary>None takes most of the monitor's height, in portrait.</summary>
    public Vector2Int? Size { get; init; }

    /// <summary>
    /// Leaves after so many frames, which then count 1/60 s each, so that every machine ends at the same picture.
    /// </summary>
    public int? Frames { get; init; }

    /// <summary>A file for a picture of the last frame.</summary>
    public string? Picture { get; init; }
    /// <summary>
    /// Surfaces that may appear in the middle of a move: their shaders are made ready in the first frames. Each takes more
    /// than a megabyte, so the others wait until they are drawn.
    /// </summary>
    public IReadOnlyList<string> ReadySurfaces { get; init; } = [];

    public bool IsMute { get; init; }

    /// <summary>Shows pictures as fast as they come, whatever the monitor's rhythm.</summary>
    public bool IsHurried { get; init; }

    /// <summary>The process is only there for the window, and must be gone soon after it.</summary>
    public bool EndsProcess { get; init; }
}
