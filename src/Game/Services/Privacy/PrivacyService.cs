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

/// <summary>Asks the feature that knows a value.</summary>
public sealed class PrivacyService : Singleton<PrivacyService>
{
    readonly Dictionary<LtvParam, Func<object>> functions = [];

    public void RegisterRetrievingFunction(LtvParam param, Func<object> function) => functions[param] = function;

    public T RetrieveValue<T>(LtvParam param, T defaultValue) where T : struct
    {
        if (!functions.TryGetValue(param, out var function)) return defaultValue;
        return function() is var value && value is T known
            ? known
            : throw new InvalidCastException($"Invalid cast for Ltv Request param {param} from type {value.GetType()} to {typeof(T)}");
    }
}
