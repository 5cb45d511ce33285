namespace Dravik.UiKits.SafeAreas;

public enum ScreenOrientation { Portrait = 1, PortraitUpsideDown = 2, LandscapeLeft = 3, LandscapeRight = 4 }

public sealed record DeviceSafeAreaConfiguration(string DescriptiveName, SafeAreaData SafeAreaData);

public sealed record DeviceSafeAreaData(string DeviceId, DeviceSafeAreaConfiguration? Settings);

public sealed class ScreenSafeAreaConfiguration
{
    /// <summary>The model of a machine that doesn't tell its own, as none on the desktop does.</summary>
    public const string UnknownDevice = "n/a";

    static readonly ScreenOrientation[] quarterTurns =
        [ScreenOrientation.Portrait, ScreenOrientation.LandscapeRight, ScreenOrientation.PortraitUpsideDown, ScreenOrientation.LandscapeLeft];

    /// <summary>The one in which the sides are described.</summary>
    public ScreenOrientation ReferenceOrientation { get; init; } = ScreenOrientation.Portrait;
    public SafeAreaData DefaultData { get; init; } = new();

    /// <summary>Of several for one device the first counts.</summary>
    public IReadOnlyList<DeviceSafeAreaData> DevicesData { get; init; } = [];

    public SafeAreaData GetSafeAreaDataToUse(string deviceModel = UnknownDevice)
    {
        if (deviceModel != UnknownDevice && DevicesData.FirstOrDefault(device => device.DeviceId == deviceModel)?.Settings is { } custom)
        {
            Log.Info($"Using custom safe area: '{custom.DescriptiveName}' for device: {deviceModel}");
            return custom.SafeAreaData;
        }
        Log.Info($"Using default safe area for device: {deviceModel}");
        return DefaultData;
    }

    /// <summary>Quarter turns, from 0 to 3.</summary>
    public int GetReferenceOrientationStepsDifference(ScreenOrientation current)
    {
        var (from, to) = (Array.IndexOf(quarterTurns, ReferenceOrientation), Array.IndexOf(quarterTurns, current));
        return from < 0 || to < 0 ? 0 : (to - from).Mod(4);
    }
}

/// <summary>Each configuration chooses its data once in a run.</summary>
public static class SafeAreaCache
{
    static readonly PerRun<Dictionary<ScreenSafeAreaConfiguration, SafeAreaData>> chosen = new(() => []);

    public static bool TryGetSafeAreaData(ScreenSafeAreaConfiguration configuration, out SafeAreaData data) =>
        chosen.Value.TryGetValue(configuration, out data!);

    public static void AddSafeAreaData(ScreenSafeAreaConfiguration configuration, SafeAreaData data) => chosen.Value[configuration] = data;

    public static void Clear() => chosen.Clear();
}
