using Dravik.Engine.Assets;

namespace Dravik.Ui.Views;

/// <summary>Asks for the view of this name. Every entity with a view that was asked for has one.</summary>
[Game]
public sealed class AssetComponent : IComponent { public string Value; }

/// <summary>Asks for a view made from this blueprint.</summary>
[Game]
public sealed class AssetReferenceComponent : IComponent { public Blueprint Value; }

/// <summary>Asks for a view by a key that data holds.</summary>
[Game]
public sealed class AssetStringComponent : IComponent { public string Value; }

/// <summary>Whoever asked for the view waits for the player's answer, which the view gives.</summary>
[Game]
public sealed class AsyncCanvasViewComponent : IComponent { public TaskCompletionSource<bool> Value; }

[Game]
public sealed class ViewComponent : IComponent { public IView Value; }

/// <summary>The view that the new view hangs under.</summary>
[Game]
public sealed class ParentComponent : IComponent { public IView? Value; }

/// <summary>The view is kept for the next one who asks.</summary>
[Game]
public sealed class PooledComponent : IComponent;

/// <summary>Views of one asset that nobody uses, the last returned on top.</summary>
[Game]
public sealed class ObjectPoolComponent : IComponent
{
    [Indexed(Unique = true)] public string Id;
    public Stack<IView> Value;
}
