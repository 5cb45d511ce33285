namespace Dravik.App.UserData;

/// <summary>Opens the wallet at the start.</summary>
public sealed class BackendSystem : IInitializeSystem
{
    public void Initialize() => BackendService.Instance.GetWallet().LoadWallet();
}
