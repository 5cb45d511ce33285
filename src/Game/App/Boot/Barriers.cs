namespace Dravik.App.Boot;

/// <summary>Holds the active game's systems that run before views are made.</summary>
public sealed class ViewBarrier : Feature;

/// <summary>Holds the active game's systems that run after listeners have heard of the frame's changes.</summary>
public sealed class AfterEventsBarrier : Feature;
