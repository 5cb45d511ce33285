namespace Dravik.App.UserData;

/// <summary>
/// Says that the player's data can be read: at the start, and again for every game that starts, for its features heard
/// nothing of the time before.
/// </summary>
public sealed class CloudSaveLoadedSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    public void Initialize() => Announce();

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.RequestGameSwitch.Removed());

    protected override bool Filter(AppEntity entity) => true;

    protected override void Execute(List<AppEntity> entities) => Announce();

    void Announce()
    {
        BackendService.Instance.GetUserData().Migrate(contexts.config.app);
        contexts.app.isCloudSaveLoaded = false;
        contexts.app.isCloudSaveLoaded = true;
    }
}
