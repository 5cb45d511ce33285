using Dravik.Services.Analytics;

namespace Dravik.Services.Privacy;

public sealed class PrivacyFeature : Feature
{
    /// <summary>It is stored in single precision.</summary>
    static readonly Stored<double> ltv = new("Rovudez.Ads.Ltv", isSound: double.IsFinite,
        format: new((key, _) => PlayerPrefs.GetFloat(key), (key, value) => PlayerPrefs.SetFloat(key, (float)value)));

    public PrivacyFeature(Contexts contexts) => Add(ltv.In<LtvComponent>(contexts));
}

/// <summary>Decided once and for good.</summary>
public sealed class PreAttUserDataSystem(Contexts contexts) : IInitializeSystem
{
    const string Key = "Rovudez.IsPreAttUser";

    public void Initialize()
    {
        if (!PlayerPrefs.HasKey(Key)) PlayerPrefs.SetBool(Key, !contexts.app.isFirstSession);
        contexts.app.SetPreAttUser(PlayerPrefs.GetInt(Key) == 1);
    }
}

/// <summary>Reads whether the player allows tracking. It is in no list: only a platform that asks about that needs it.</summary>
public sealed class TrackingAuthorizationStatusSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.app.ReplaceTrackingAuthorizationStatus(PrivacyService.Instance.GetTrackingAuthorizationStatus());
}

/// <summary>Reports the player's answer. It is in no list, as the one before.</summary>
public sealed class TrackTrackingAuthorizationStatusSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized, AppMatcher.TrackingAuthorizationStatus);

    protected override bool Filter(AppEntity entity) => contexts.app is { areAllServicesInitialized: true, hasTrackingAuthorizationStatus: true };

    protected override void Execute(List<AppEntity> entities) =>
        Tracking.Instance.TrackTrackingAuthorizationStatus(contexts.app.trackingAuthorizationStatus.Value);
}
