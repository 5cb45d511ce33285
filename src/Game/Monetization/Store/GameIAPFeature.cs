using Dravik.App.Config;
using Dravik.Services.RemoteConfig;

namespace Dravik.Monetization.Store;

public sealed class DravikIAPConfig
{
    /// <summary>The menu offers to remove the ads, if the store lists that.</summary>
    [RemoteConfigValue]
    public required bool EnableGameIAP { get; init; }

    /// <summary>The settings offer to restore purchases. Only <see cref="IosIapService"/> can do that.</summary>
    public required bool EnableRestorePurchases { get; init; }
}

public sealed class GameIAPFeature : Feature
{
    public GameIAPFeature(Contexts contexts) => Add(new InitializeGameIapSystem(contexts));
}

public sealed class InitializeGameIapSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceDravikIAPConfig(ConfigFile.Load<DravikIAPConfig>("IAP"));
}
