namespace Dravik.Engine.Scene;

/// <summary>
/// The portrait screen (9:16) in the middle of the window. Everything counts in its pixels, from its lower left
/// corner; places beside it are valid.
/// </summary>
public static class Screen
{
    public const float Aspect = 9f / 16f;

    public static int Width { get; private set; } = 1080;
    public static int Height { get; private set; } = 1920;
    public static Vector2 Size => new(Width, Height);

    /// <summary>The whole window, seen from the portrait screen.</summary>
    public static Rect Window { get; private set; } = new(0, 0, 1080, 1920);

    public static event Action? Changed;

    /// <summary>Called by the host between frames. A minimised window keeps the last size.</summary>
    public static void Resize(int windowWidth, int windowHeight)
    {
        if (windowWidth <= 0 || windowHeight <= 0) return;
        var width = Math.Max(1, (int)MathF.Min(windowWidth, windowHeight * Aspect));
        var height = Math.Max(1, (int)MathF.Min(windowHeight, windowWidth / Aspect));
        var window = new Rect(-((windowWidth - width) / 2), -((windowHeight - height) / 2), windowWidth, windowHeight);
        if (width == Width && height == Height && window == Window) return;
        (Width, Height, Window) = (width, height, window);
        Changed?.Invoke();
    }

    internal static void Reset()
    {
        Width = 1080;
        Height = 1920;
        Window = new(0, 0, 1080, 1920);
        Changed = null;
    }
}
