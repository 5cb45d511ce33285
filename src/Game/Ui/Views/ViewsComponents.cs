using Dravik.Engine.Assets;
using Dravik.Util.Collections;

namespace Dravik.Ui.Views;

/// <summary>Asks for the view of this name.</summary>
[Game]
public sealed class AssetComponent : IComponent { public string Value; }

/// <summary>Asks for a view made from this blueprint.</summary>
[Game]
public sealed class AssetReferenceComponent : IComponent { public Blueprint Value; }

/// <summary>Whoever asked for the view waits for the player's answer.</summary>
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

[Game]
public sealed class ObjectPoolComponent : IComponent
{
    [Indexed(Unique = true)] public string Id;
    public ObjectPool<IView> Value;
}
