namespace Dravik.Engine.Scene;

/// <summary>All scene objects of the running program.</summary>
public static class World
{
    public static IReadOnlyList<Transform> Roots => throw new NotImplementedException();

    /// <summary>Started hooks, updates and routines of one frame.</summary>
    internal static void Update() => throw new NotImplementedException();

    internal static void LateUpdate() => throw new NotImplementedException();

    /// <summary>Removes what was destroyed in this frame.</summary>
    internal static void RemoveDestroyed() => throw new NotImplementedException();

    /// <summary>Destroys everything; the next program starts with an empty world.</summary>
    public static void Clear() => throw new NotImplementedException();
}
