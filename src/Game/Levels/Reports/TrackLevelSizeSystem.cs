using Dravik.Levels.Flow;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>Reports the level set when the player gets another one, or when zooming is switched on or off.</summary>
public sealed class TrackLevelSizeSystem(Contexts contexts) : IInitializeSystem
{
    const string SetKey = "Dravik.LastLevelSet", ZoomKey = "Dravik.LastZoomEnabled";

    public void Initialize()
    {
        var name = LevelService.GetCurrentLevelSet(contexts).Name;
        var zoom = contexts.config.dravik.CameraZoomEnabled;
        if (PlayerPrefs.GetString(SetKey) == name && PlayerPrefs.GetBool(ZoomKey) == zoom) return;
        Tracking.Instance.TrackLevelSetChange(name, LevelService.HighestLevel, zoom);
        PlayerPrefs.SetString(SetKey, name);
        PlayerPrefs.SetBool(ZoomKey, zoom);
    }
}
