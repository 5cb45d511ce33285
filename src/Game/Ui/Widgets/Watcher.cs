using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>Keeps parts of a view in step with the game by asking in every frame. A question must be cheap and allocate nothing.</summary>
public sealed class Watcher : Component, ILateUpdated
{
    readonly List<(Component Part, Action Look)> watched = [];

    public void Add(Component part, Action look) => watched.Add((part, look));

    public void LateUpdate()
    {
        for (var i = 0; i < watched.Count; i++)
        {
            if (watched[i].Part.IsAlive) watched[i].Look();
            else watched.RemoveAt(i--);
        }
    }
}

public static class Watching
{
    /// <summary>The part is there only while something holds; its neighbours close ranks.</summary>
    public static T ShownWhile<T>(this T part, Func<bool> holds) where T : Component => part.Watch(() => part.SceneObject.SetActive(holds()));

    /// <summary>A mark or another call for attention plays while something holds.</summary>
    public static T PlayingWhile<T>(this T animation, Func<bool> holds) where T : UiAnimation => animation.Watch(() => animation.Toggle(holds()));

    /// <summary>For a part that fades in and out by itself: its neighbours close ranks while it can't be seen.</summary>
    public static T TakingRoomWhileSeen<T>(this T part) where T : Component
    {
        var (group, element) = (part.SceneObject.GetOrAdd<CanvasGroup>(), part.SceneObject.GetOrAdd<LayoutElement>());
        return part.Watch(() => element.IgnoresLayout = group.Alpha == 0);
    }

    /// <summary>Runs in every frame in which the part's parent is on screen, also while the part itself is switched off.</summary>
    public static T Watch<T>(this T part, Action look) where T : Component
    {
        part.Transform.Parent!.SceneObject.GetOrAdd<Watcher>().Add(part, look);
        return part;
    }
}
