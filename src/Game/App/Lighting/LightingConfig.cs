namespace Dravik.App.Lighting;

/// <summary>Sun, ambient light and fog of the scene.</summary>
public sealed class LightingConfig;
