namespace Dravik.Engine.Hosts;

/// <summary>A desktop gives no warning when memory runs low, but the collector knows how full the machine is.</summary>
sealed class MemoryWatch
{
    int collections;
    bool wasLow;

    /// <summary>True once each time that it begins.</summary>
    public bool HasRunLow()
    {
        if (collections == GC.CollectionCount(0)) return false;
        collections = GC.CollectionCount(0);
        var memory = GC.GetGCMemoryInfo();
        var isLow = memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        var begins = isLow && !wasLow;
        wasLow = isLow;
        return begins;
    }
}
