namespace Dravik.App.UserData;

/// <summary>Remembers the first start.</summary>
public sealed class AppInstallUserDataSystem(Contexts contexts) : IInitializeSystem
{
    const string Key = "Rovudez.App.Install";

    public void Initialize()
    {
        var ticks = PlayerPrefs.GetLong(Key);
        if (ticks <= 0 || ticks > DateTime.MaxValue.Ticks)
        {
            ticks = TimeService.Instance.UtcNow.Ticks;
            PlayerPrefs.SetLong(Key, ticks);
        }
        contexts.app.SetAppInstall(new(ticks, DateTimeKind.Utc));
    }
}
