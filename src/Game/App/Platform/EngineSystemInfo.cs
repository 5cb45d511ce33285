using System.Runtime.InteropServices;

namespace Dravik.App.Platform;

/// <summary>What kind of machine this is. Nothing here tells one machine from another.</summary>
public sealed class EngineSystemInfo
{
    public string DeviceModel => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>In megabytes.</summary>
    public int SystemMemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
}
