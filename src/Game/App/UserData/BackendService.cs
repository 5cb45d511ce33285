namespace Dravik.App.UserData;

/// <summary>Leads to where the player's data is kept.</summary>
public sealed class BackendService
{
    readonly LocalUserData userData = new();

    public static BackendService Instance { get; } = new();

    public IBackendUserData GetUserData() => userData;
}
