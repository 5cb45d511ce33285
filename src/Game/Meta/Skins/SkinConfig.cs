namespace Dravik.Meta.Skins;

/// <summary>Prices, progress and order of the skins.</summary>
public sealed class SkinConfig;

/// <summary>All skins, and the pages on which the player finds them.</summary>
public sealed class DravikSkinsConfig;
