/*
 * Writes the current UTC time only if no install date is kept, then publishes the kept date to the
 * app context.
 */
namespace Dravik.App.UserData;

/// <summary>Remembers the first start.</summary>
public sealed class AppInstallUserDataSystem(Contexts contexts) : IInitializeSystem
{
    static readonly Stored<DateTime?> install = new("Rovudez.App.Install", isSound: date => date > DateTime.MinValue, format: StoredFormats.TicksDate);

    public void Initialize() => contexts.app.SetAppInstall(install.Value ??= TimeService.Instance.UtcNow);
}
