namespace Dravik.App.Config;

/// <summary>How the app behaves: pauses between ads, versions, privacy dates, screen size.</summary>
public sealed class AppConfig;
