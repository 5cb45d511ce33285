using Dravik.Engine.Scene;

namespace Dravik.App.Features;

/// <summary>A part of the app that plugs itself in.</summary>
public interface IFeature
{
    /// <summary>Longer work at start-up, or none. The game waits for it.</summary>
    Task? Load(Contexts contexts);

    void AddSystems(Contexts contexts, Feature appSystems);

    /// <summary>The feature's rows in the settings, or none.</summary>
    IFeatureSettingsView? InstantiateSettingsSection(Transform parent);

    void OnDestroySettingsSection();
}

public interface IFeatureSettingsView
{
    void Init(Contexts contexts);
    void Deinit();
}
