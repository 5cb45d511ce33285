namespace Dravik.App.UserData;

/// <summary>Leads to where the player's data and money are kept.</summary>
public sealed class BackendService : Singleton<BackendService>
{
    readonly LocalUserData userData = new();
    readonly Wallet wallet;

    public BackendService()
    {
        wallet = new(userData);
        wallet.Initialize();
    }

    public LocalUserData GetUserData() => userData;
    public Wallet GetWallet() => wallet;
}
