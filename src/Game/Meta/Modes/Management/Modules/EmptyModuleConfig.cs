namespace Dravik.Meta.Modes.Management.Modules;

/// <summary>Holds the place of a module that isn't chosen yet.</summary>
public sealed class EmptyModuleConfig : IGameModeModuleConfig
{
    const string Warning = "Empty mode config detected. Please remove it from mode configuration!!!";

    public void Init(Contexts contexts) => Log.Warn(Warning);

    public void OnModeExit(Contexts contexts) => Log.Warn(Warning);
}
