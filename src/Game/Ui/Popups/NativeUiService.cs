namespace Dravik.Ui.Popups;

/// <summary>The place for dialogs of the operating system. The game draws all of its own.</summary>
public sealed class NativeUiService : Singleton<NativeUiService>;

public sealed class InitNativeUiSystem : IInitializeSystem
{
    public void Initialize() => _ = NativeUiService.Instance;
}
