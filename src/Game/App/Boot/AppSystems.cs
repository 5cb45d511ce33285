namespace Dravik.App.Boot;

/// <summary>The root of all systems, in the order in which they run.</summary>
public sealed class AppSystems : Feature;
