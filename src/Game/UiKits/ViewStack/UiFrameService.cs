using Dravik.Engine.Scene;

namespace Dravik.UiKits.ViewStack;

/// <summary>Holds views and says which is drawn over which.</summary>
public interface IUiFrameService
{
    /// <summary>The view comes under the frame, at the back.</summary>
    void Register(Transform view);

    /// <summary>The view goes back under its earlier parent, or is destroyed if that is gone.</summary>
    void Unregister(Transform view);
    void MoveToBackground(Transform view);
    void MoveToForeground(Transform view);
    void MoveBehindForeground(Transform view);
}

/// <summary>Give it an object of its own: in a canvas's content the modal views sort themselves.</summary>
public sealed class UiFrameService : Component, IUiFrameService
{
    readonly Dictionary<Transform, Transform?> earlierParents = [];

    public void Register(Transform view)
    {
        earlierParents.Add(view, view.Parent);
        MoveToBackground(view);
    }

    public void Unregister(Transform view)
    {
        if (earlierParents.Remove(view, out var parent)) view.SetParent(parent, keepWorldPose: false);
    }

    public void MoveToBackground(Transform view) => Place(view, 0);
    public void MoveToForeground(Transform view) => Place(view, int.MaxValue);
    public void MoveBehindForeground(Transform view) => Place(view, Math.Max(Transform.Children.Count - 2, 0));

    void Place(Transform view, int index)
    {
        view.SetParent(Transform, keepWorldPose: false);
        if (view.SceneObject.IsAlive) view.SiblingIndex = index;
    }
}
