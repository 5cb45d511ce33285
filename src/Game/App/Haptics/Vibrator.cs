namespace Dravik.App.Haptics;

/// <summary>What makes the machine shake. Where there is none, as on a desktop, nothing does.</summary>
public static class Vibrator
{
    static readonly PerRun<Action<int>?> device = new();

    public static Stored<bool> IsEnabled { get; } = new("Rovudez.Vibration.Enabled", true, format: StoredFormats.OnlyOne);

    /// <summary>Shakes for so many milliseconds.</summary>
    public static Action<int>? Device { get => device.Value; set => device.Value = value; }

    public static bool IsPresent => Device != null;

    public static void Vibrate(int milliseconds) => Device?.Invoke(milliseconds);
}
