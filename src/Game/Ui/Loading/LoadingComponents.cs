namespace Dravik.Ui.Loading;

/// <summary>The loading overlay covers the screen.</summary>
[App, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class AsyncLoadingComponent : IComponent;

[App]
public sealed class AsyncLoadingFadeInComponent : IComponent;

/// <summary>The player may close the loading overlay.</summary>
[App]
public sealed class CancelableComponent : IComponent;
