using Dravik.Engine.Scene;

namespace Dravik.Ui.Widgets;

/// <summary>
/// Draws attention to its object. Asked for while the object is hidden, it starts when that appears; it stops with the
/// object and stays still until it is asked for again.
/// </summary>
public abstract class UiAnimation : Component
{
    bool isInitialized, isPlaying;

    /// <summary>What was asked for.</summary>
    public bool Active { get; private set; }

    public void Play() => Toggle(true);
    public void Stop() => Toggle(false);

    public void Toggle(bool active)
    {
        Active = active;
        if (!isInitialized)
        {
            isInitialized = true;
            Initialize();
        }
        else if (active == isPlaying)
        {
            return;
        }
        isPlaying = active && SceneObject.ActiveInHierarchy;
        if (isPlaying) StartAnimation();
        else StopAnimation();
    }

    protected virtual void Initialize() { }
    protected abstract void StartAnimation();
    protected abstract void StopAnimation();

    protected override void OnEnabled() => Toggle(Active);
    protected override void OnDisabled() => Toggle(false);
}

public static class UiAnimationExtensions
{
    public static void Play(this IEnumerable<UiAnimation> animations) => animations.Toggle(true);
    public static void Stop(this IEnumerable<UiAnimation> animations) => animations.Toggle(false);

    public static void Toggle(this IEnumerable<UiAnimation> animations, bool animate)
    {
        foreach (var animation in animations) animation.Toggle(animate);
    }
}
