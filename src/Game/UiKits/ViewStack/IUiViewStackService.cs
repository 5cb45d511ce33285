using Dravik.Util.Injection;

namespace Dravik.UiKits.ViewStack;

/// <summary>
/// Main views and the popups over them, changed by sequences that run one after another:
/// <code>stack.New().HideAndPush&lt;MapView&gt;().Show&lt;ShopView&gt;().Execute();</code>
/// It knows nothing of the game's modal views, their dimmer or the back key.
/// </summary>
public interface IUiViewStackService
{
    /// <summary>The view starts hidden.</summary>
    void Register(IViewStackEntry entry);
    void Unregister(IViewStackEntry entry);

    /// <summary>Doesn't wait for the sequences that run.</summary>
    void SetNotInteractableNow<T>();
    UiViewStackSequenceBuilder New();
}

public sealed class NopUiViewStackService : IUiViewStackService
{
    public static NopUiViewStackService Instance { get; } = new();

    public void Register(IViewStackEntry entry) { }
    public void Unregister(IViewStackEntry entry) { }
    public void SetNotInteractableNow<T>() { }
    public UiViewStackSequenceBuilder New() => UiViewStackSequenceBuilder.Nop;
}

public static class DiUiViewStackServiceExtensions
{
    /// <summary>The view is registered while its container lives.</summary>
    public static DiBindingActionBuilder<T> LinkToUiViewStackService<T>(this DiBindingActionBuilder<T> binding) where T : IViewStackEntry =>
        binding.Link((container, entry) =>
        {
            var stack = container.Resolve<IUiViewStackService>();
            stack.Register(entry);
            return () => stack.Unregister(entry);
        });
}
