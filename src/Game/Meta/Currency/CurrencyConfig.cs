namespace Dravik.Meta.Currency;

public sealed class CurrencyConfig;

/// <summary>What completed levels pay.</summary>
public sealed class LevelCurrencyConfig;
