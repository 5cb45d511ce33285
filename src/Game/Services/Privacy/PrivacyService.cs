using Dravik.Services.Outside;
using Dravik.Util.Logging;

namespace Dravik.Services.Privacy;

/// <summary>What features can tell about a player's value to the game. The numbers are part of the answer's format.</summary>
public enum LtvParam
{
    IdleCollect = 0,
    IdleUpgrades = 1,
    SkinsUnlocked = 2,
    Retries = 3,
    LevelStarts = 4,
    LevelStartsFirstSession = 5,
    LevelCompletes = 6,
    LevelCompletesFirstSession = 7,
    MaxLevel = 8,
}

/// <summary>What may be known about the player, and what the player is worth. For each figure it asks the feature that knows.</summary>
public sealed partial class PrivacyService : Singleton<PrivacyService>
{
    static readonly NamedLoggerAdapter logger = new(nameof(PrivacyService));

    readonly Dictionary<LtvParam, Func<object>> functions = [];

    public TrackingAuthorizationStatus GetTrackingAuthorizationStatus() => OutsideServices.Current.TrackingAuthorization.Status;

    public bool TrackingAuthorizationRequired() => OutsideServices.Current.TrackingAuthorization.IsRequired;

    public void RequestTrackingAuthorization(Action<TrackingAuthorizationStatus>? onStatus = null)
    {
        logger.Debug("RequestTrackingAuthorization");
        OutsideServices.Current.TrackingAuthorization.Request(status => onStatus?.Invoke(status));
    }

    /// <summary>This platform has nobody to hand it to.</summary>
    public void UpdateConversionValue(int conversionValue) => logger.Debug($"UpdateConversionValue {conversionValue}");

    public void RegisterRetrievingFunction(LtvParam param, Func<object> function) => functions[param] = function;

    public T RetrieveValue<T>(LtvParam param, T defaultValue) where T : struct
    {
        if (!functions.TryGetValue(param, out var function)) return defaultValue;
        return function() is var value && value is T known
            ? known
            : throw new InvalidCastException($"Invalid cast for Ltv Request param {param} from type {value.GetType()} to {typeof(T)}");
    }
}
