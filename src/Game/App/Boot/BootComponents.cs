namespace Dravik.App.Boot;

/// <summary>How far a step of the start-up has come, from 0 to 1.</summary>
[App, AnyEvent]
public sealed class ProgressComponent : IComponent { public float Value; }

/// <summary>A service that comes before the others and isn't ready yet. Nothing waits for it.</summary>
[App]
public sealed class PendingPreInitializationComponent : IComponent { [Indexed(Unique = true)] public object Value; }

/// <summary>A service that isn't ready yet. Nothing waits for it.</summary>
[App]
public sealed class PendingInitializationComponent : IComponent { [Indexed(Unique = true)] public object Value; }

[App, SingleInstance, FlagPrefix("are"), AnyEvent(priority: 10)]
public sealed class AllServicesInitializedComponent : IComponent;

[App, SingleInstance, FlagPrefix("are"), AnyEvent(priority: 10)]
public sealed class AllScenesPreloadedComponent : IComponent;

[App, SingleInstance, AnyEvent(priority: 100)]
public sealed class AppInitializedComponent : IComponent;

[App, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class AppPausedComponent : IComponent;

/// <summary>The player may go on without the newer version of the game.</summary>
[App, SingleInstance]
public sealed class CanSkipUpdateComponent : IComponent;

[App, SingleInstance]
public sealed class CurrentPlatformDataComponent : IComponent { public CurrentPlatformData Value; }

[App, SingleInstance]
public sealed class AppSystemsComponent : IComponent { public Feature value; }

/// <summary>The active game's systems that run before views are made.</summary>
[App, SingleInstance]
public sealed class AppSystemsViewBarrierComponent : IComponent { public Systems Value; }

/// <summary>The active game's systems that run after listeners have heard of the frame's changes.</summary>
[App, SingleInstance]
public sealed class AppSystemsAfterEventsBarrierComponent : IComponent { public Systems Value; }

[App, SingleInstance]
public sealed class MainThreadDispatcherComponent : IComponent { public MainThreadDispatcher Value; }
