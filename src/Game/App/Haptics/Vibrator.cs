namespace Dravik.App.Haptics;

/// <summary>What makes the machine shake. Where there is none, as on a desktop, nothing does.</summary>
public static class Vibrator
{
    /// <summary>Shakes for so many milliseconds.</summary>
    public static Action<int>? Device { get; set; }

    public static bool IsPresent => Device != null;

    public static void Vibrate(int milliseconds) => Device?.Invoke(milliseconds);
}
