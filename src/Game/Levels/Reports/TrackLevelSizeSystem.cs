using Dravik.Levels.Flow;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>Reports the level set when the player gets another one.</summary>
public sealed class TrackLevelSizeSystem(Contexts contexts) : IInitializeSystem
{
    const string Key = "Dravik.LastLevelSet";

    public void Initialize()
    {
        var name = LevelService.GetCurrentLevelSet(contexts).Name;
        if (PlayerPrefs.GetString(Key) == name) return;
        Tracking.Instance.TrackLevelSetChange(name);
        PlayerPrefs.SetString(Key, name);
    }
}
