namespace Dravik.App.UserData;

/// <summary>Leads to where the player's data and money are kept.</summary>
public sealed class BackendService
{
    readonly LocalUserData userData = new();
    readonly Wallet wallet;

    BackendService() => wallet = new(userData);

    public static BackendService Instance { get; private set; } = new();

    public static void Reset() => Instance = new();

    public LocalUserData GetUserData() => userData;
    public Wallet GetWallet() => wallet;
}
