/*
 * Drives scene objects through a frame: Update and LateUpdate start newly enlisted components and
 * call the active ones, and RemoveDestroyed takes away what RemoveLater has gathered. Hooks can
 * create, enlist or destroy more while these lists are being walked, so loops that run hooks go by
 * index or repeat until nothing is left.
 */
namespace Dravik.Engine.Scene;

/// <summary>All scene objects of the running program.</summary>
public static class World
{
    static readonly List<Component> toStart = [];
    static readonly UpdateList<IUpdated> updated = new("update", static item => item.Update());
    static readonly UpdateList<ILateUpdated> lateUpdated = new("late update", static item => item.LateUpdate());
    static readonly List<SceneObject> deadObjects = [];
    static readonly List<Component> deadComponents = [];
    static readonly Stack<List<Component>> spare = new();

    public static IReadOnlyList<Transform> Roots => RootList;

    internal static List<Transform> RootList { get; } = [];

    /// <summary>Started hooks, updates and routines of one frame.</summary>
    internal static void Update()
    {
        RunStarts();
        updated.Run();
        Routines.Update();
    }

    internal static void LateUpdate()
    {
        RunStarts();
        lateUpdated.Run();
        // Starts what the late updates have brought in, still in this frame.
        RunStarts();
    }

    /// <summary>Removes what was destroyed in this frame.</summary>
    internal static void RemoveDestroyed()
    {
        while (deadObjects.Count + deadComponents.Count > 0)
        {
            for (var i = 0; i < deadComponents.Count; i++) deadComponents[i].SceneObject.Remove(deadComponents[i]);
            deadComponents.Clear();
            for (var i = 0; i < deadObjects.Count; i++) deadObjects[i].Finish();
            // Only after the hooks have run, since Leave takes out just the siblings marked as
            // removed.
            foreach (var dead in deadObjects) dead.Transform.Leave();
            deadObjects.Clear();
            RunStarts();
        }
    }

    /// <summary>Destroys everything; the next program starts with an empty world.</summary>
    public static void Clear()
    {
        // Hooks run here can put new roots into the world, hence another round.
        while (RootList.Count > 0)
        {
            foreach (var root in RootList.ToArray()) root.SceneObject.Destroy();
            RemoveDestroyed();
        }
        Scenes.Clear();
        Routines.Clear();
        toStart.Clear();
        updated.Clear();
        lateUpdated.Clear();
    }

    internal static void RemoveLater(SceneObject dead) => deadObjects.Add(dead);
    internal static void RemoveLater(Component dead) => deadComponents.Add(dead);

    internal static void Enlist(Component component, bool starts)
    {
        // UpdateList takes an item once however often it comes; toStart doesn't check, so starts
        // must be true only when a start is due.
        if (starts) toStart.Add(component);
        if (component is IUpdated update) updated.Add(update);
        if (component is ILateUpdated late) lateUpdated.Add(late);
    }

    /// <summary>An empty list for a walk during which hooks can start further walks.</summary>
    internal static List<Component> Borrow() => spare.TryPop(out var list) ? list : [];

    internal static void Return(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }

    static void RunStarts()
    {
        // The count is read anew each time, so a component enlisted by a Start is started in the
        // same run.
        for (var i = 0; i < toStart.Count; i++) toStart[i].Start();
        toStart.Clear();
    }
}
