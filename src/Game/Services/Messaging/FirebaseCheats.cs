/*
 * Debug options that put Firebase identifiers on the clipboard and start or stop a component that
 * throws test exceptions. The copied values come from the analytics service or, for the messaging
 * token, from the app context, where InitFirebaseMessagingSystem stores it.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Services.Outside;

namespace Dravik.Services.Messaging;

[Category("Analytics")]
public sealed class FirebaseCheats : IRovudezDebugOption
{
    CrashlyticsTester? crashlyticsTester;

    public void StartCrashlyticsTester()
    {
        // Without this a second start would leave the first tester running with no reference to
        // stop it by.
        StopCrashlyticsTester();
        crashlyticsTester = new SceneObject("CrashlyticsTester").Add<CrashlyticsTester>();
    }

    public void StopCrashlyticsTester()
    {
        // The field keeps its reference after Destroy, so IsAlive is what makes a repeated stop do
        // nothing.
        if (crashlyticsTester is { IsAlive: true }) crashlyticsTester.SceneObject.Destroy();
    }

    public async Task CopyFirebaseInstallationToken()
    {
        Host.Current.Clipboard = await OutsideServices.Current.Analytics.GetInstallationToken();
        Log.Info("Firebase Installations token copied to clipboard");
    }

    public async Task CopyFirebaseInstallationId()
    {
        var id = Host.Current.Clipboard = await OutsideServices.Current.Analytics.GetInstallationId();
        Log.Info($"Firebase Installations id copied to clipboard: {id}");
    }
}

[Category("Analytics")]
public sealed class FirebaseNotificationsCheats : IRovudezDebugOption
{
    public void CopyFirebaseMessagingToken()
    {
        var app = Contexts.sharedInstance.app;
        // Until a token has been stored the clipboard keeps what it had, and only the log tells.
        if (app.hasFirebaseMessagingToken) Host.Current.Clipboard = app.firebaseMessagingToken.Value;
        Log.Info(app.hasFirebaseMessagingToken ? "Firebase Messaging Token copied to clipboard" : "Firebase Messaging Token not yet received.");
    }
}

/// <summary>They do nothing: what is kept of the log, its errors, stands among the reports beside the progress.</summary>
[Category("Analytics")]
public sealed class ExtraCheats : IRovudezDebugOption
{
    public void ExportLogs() { }

    public void CopyLogs() { }
}

/// <summary>Fails every other second, to give crash reports something to report.</summary>
public sealed class CrashlyticsTester : Component, IUpdated
{
    const int QuietUpdates = 120;

    int updatesBeforeException;

    public void Update()
    {
        // The counter starts at 0, so the first update gives -1 and throws at once. Reset to 120,
        // it then lets 120 updates pass (119 down to 0) and throws on the 121st.
        if (--updatesBeforeException >= 0) return;
        // Must come before the throw, or the counter would stay negative and each update would
        // fail.
        updatesBeforeException = QuietUpdates;
        throw new InvalidOperationException("Test exception - please ignore");
    }
}
