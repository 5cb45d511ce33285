/*
 * Connects configuration entities with the remote values and then fetches those values.
 * LoadRemoteConfig first subscribes Bind to new components and runs it over the existing ones, and
 * only afterwards waits for the source. Bindings made before areRemoteConfigsLoaded is set
 * therefore get nothing from RemoteConfigService.Apply yet; FirebaseRemoteConfigService applies
 * the values to them later. A failed or late fetch is logged and returned as false, not thrown.
 */
using Dravik.Util.Logging;

namespace Dravik.Services.RemoteConfig;

/// <summary>Fetches the values from outside, and finds the configurations that take them: those of now and all to come.</summary>
/// <param name="overrideRemoteConfigAction">Has the last word on every configuration.</param>
public sealed class FirebaseRemoteConfigLoader(IRemoteValues source, bool isRunningInEditor, Action<IRemoteConfig>? overrideRemoteConfigAction = null)
{
    static readonly NamedLoggerAdapter logger = new(typeof(FirebaseRemoteConfigLoader).FullName!);
    /// <summary>
    /// Longer than the 3 seconds that LocalRemoteValues allows a download, so a slow one normally
    /// fails with its own error first.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(4);

    /// <summary>True when the source's values may be used.</summary>
    public async Task<bool> LoadRemoteConfig(ConfigContext config, bool firebaseIsInitialized, bool shouldFetchValuesFromFirebaseCloud)
    {
        logger.Info("Initializing Firebase Remote Config...");
        if (!firebaseIsInitialized)
        {
            logger.Error("Could not initialize Firebase Remote Config due to failed Firebase initialization");
            return false;
        }
        var isLoaded = await InitializeRemoteConfigAsync(config, shouldFetchValuesFromFirebaseCloud);
        logger.Info($"Firebase Remote Config initialized - Were Remote Configs fetched?: {isLoaded})");
        return isLoaded;
    }

    public void AddRemoteConfigComponentToEntity(ConfigEntity entity)
    {
        foreach (var component in entity.GetComponents()) Bind(entity, component);
    }

    async Task<bool> InitializeRemoteConfigAsync(ConfigContext config, bool shouldFetch)
    {
        config.OnComponentAdded += Bind;
        foreach (var entity in config.GetEntities()) AddRemoteConfigComponentToEntity(entity);
        if (!shouldFetch)
        {
            logger.Info("Not fetching values from Firebase Cloud. The default values will be used - and any values overriden from the debugger.");
            // True here means only that nothing went wrong: areRemoteConfigsLoaded is not touched,
            // so Apply stays idle if it was off.
            return true;
        }
        var isFetched = await FetchAndActivateConfigs();
        // In the editor the values are fetched and activated too, but the flag stays off and the
        // configurations keep their own.
        config.areRemoteConfigsLoaded = isFetched && !isRunningInEditor;
        return isFetched;
    }

    async Task<bool> FetchAndActivateConfigs()
    {
        try
        {
            var (fetch, timer) = (source.Fetch(), UnscaledEngineTimer.FromStarted());
            await AsyncExtensions.AwaitUntil(() => fetch.IsCompleted || timer.HasReached(patience));
            // Asks the fetch, not the timer, so an answer that arrives just at the limit still
            // counts. The fetch isn't cancelled, but a later result is not activated here.
            if (!fetch.IsCompleted) throw new TimeoutException("No answer came.");
            // Awaiting the finished task rethrows its error into the catch below. On false,
            // Activate is skipped and the values of before stay active.
            if (!await fetch) return false;
            await source.Activate();
        }
        catch (Exception error)
        {
            logger.Warn($"Could not fetch remote config: {error.Message}");
            return false;
        }
        logger.Info("Fetched remote config. Activation result: True");
        return true;
    }

    void Bind(ConfigEntity entity, IComponent component)
    {
        if (component.GetType().GetField("value")?.GetValue(component) is not { } held || RemoteConfigService.AsRemote(held) is not { } remote) return;
        logger.Info($"Found Remote Config: {entity} {component}");
        if (isRunningInEditor)
        {
            logger.Info($"Not updating Remote Config {entity} {component} value because we're in Editor mode.");
            return;
        }
        // Comes first, so that the entity is in the group FirebaseRemoteConfigService walks even
        // if Apply does nothing yet. The override runs last, or Apply would write over it.
        entity.ReplaceIRemoteConfig(remote);
        RemoteConfigService.Apply(remote);
        overrideRemoteConfigAction?.Invoke(remote);
    }
}
