using Dravik.App.UserData;

namespace Dravik.Services.Sessions;

/// <summary>Counts the time played. Each store rewrites the progress file, so it is stored every two minutes and when the player leaves.</summary>
public sealed class TotalSessionLengthSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem, ITearDownSystem
{
    const string TotalKey = "Rovudez.Session.TotalLength", FirstKey = "Rovudez.Session.TotalLengthFirstSession";
    const double StoreInterval = 120;

    readonly AppContext app = contexts.app;

    /// <summary>A float would stop growing by frames after a day or two.</summary>
    double total, stored;

    public void Initialize()
    {
        app.SetTotalSessionLength(BackendService.Instance.GetUserData().GetFloat(TotalKey));
        app.SetTotalSessionLengthFirstSession(PlayerPrefs.GetFloat(FirstKey));
        total = stored = app.totalSessionLength.Value;
    }

    public void Execute()
    {
        if (!app.isAppPaused) total += TimeService.Instance.DeltaTime;
#pragma warning disable DRV002 // They grow in every frame, and nobody listens.
        app.totalSessionLength.Value = (float)total;
        if (app.isFirstSession) app.totalSessionLengthFirstSession.Value = (float)total;
#pragma warning restore DRV002
        if (app.isAppPaused || total - stored >= StoreInterval) Store();
    }

    public void TearDown() => Store();

    void Store()
    {
        stored = total;
        BackendService.Instance.GetUserData().SetFloat(TotalKey, app.totalSessionLength.Value);
        PlayerPrefs.SetFloat(FirstKey, app.totalSessionLengthFirstSession.Value);
    }
}
