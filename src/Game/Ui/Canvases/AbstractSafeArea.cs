/*
 * Keeps a component informed of the safe area: on creation it registers a listener entity and at
 * once passes on the current insets, and on destruction it gives the listener up. Subclasses
 * supply the reaction in OnAnySafeArea.
 */
using Dravik.Engine.Scene;

namespace Dravik.Ui.Canvases;

/// <summary>Follows the safe area, from its first moment on.</summary>
public abstract class AbstractSafeArea : Component, IAnySafeAreaListener
{
    protected AppEntity Listener { get; private set; } = null!;

    protected static AppContext App => Contexts.sharedInstance.app;

    /// <summary>
    /// Measured from the lower left: on a screen 2400 high, top 100 and bottom 50 give a rect that
    /// starts at y 50 and is 2250 high.
    /// </summary>
    public static Rect CalculateSafeAreaRect(int top, int bottom, int left, int right) =>
        new(left, bottom, Screen.Width - left - right, Screen.Height - top - bottom);

    public abstract void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right);

    protected void Follow() => OnAnySafeArea(App.safeAreaEntity!, App.safeArea.Top, App.safeArea.Bottom, App.safeArea.Left, App.safeArea.Right);

    /// <summary>
    /// Follow calls OnAnySafeArea before this returns, so an override must set up what that method
    /// reads before it calls the base.
    /// </summary>
    protected override void OnCreated()
    {
        Listener = App.CreateListenerEntity(this);
        Listener.AddAnySafeAreaListener(this);
        Follow();
    }

    protected override void OnDestroyed() => Listener.DestroyListenerEntity(this);
}
