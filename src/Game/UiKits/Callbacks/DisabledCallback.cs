using Dravik.Engine.Scene;

namespace Dravik.UiKits.Callbacks;

/// <summary>Lets code that doesn't own an object hear that it is switched off.</summary>
public sealed class DisabledCallback : Component
{
    public event Action? Disabled;

    public void Clear() => Disabled = null;

    protected override void OnDisabled() => Disabled?.Invoke();
}

public static class DisabledCallbackExtensions
{
    /// <summary>Ends when the object is next switched off or destroyed.</summary>
    public static Task WaitDisabled(this SceneObject sceneObject, CancellationToken cancellation = default)
    {
        var callback = sceneObject.GetOrAdd<DisabledCallback>();
        var wait = new TaskCompletionSource();
        wait.LinkCancellationToken(cancellation);
        callback.Disabled += End;
        return wait.Task;

        void End()
        {
            callback.Disabled -= End;
            wait.TrySetResult();
        }
    }
}
