namespace Dravik.Ecs;

/// <summary>A list whose whole order is written down, also for the systems that are still to come.</summary>
public abstract class OrderedFeature(string[] order) : Feature
{
    /// <summary>Adds each system at its place in the order.</summary>
    protected void AddInOrder(params ISystem[] systems)
    {
        foreach (var system in systems.OrderBy(PlaceOf)) Add(system);
    }

    int PlaceOf(ISystem system)
    {
        var place = Array.IndexOf(order, system.GetType().Name);
        return place >= 0 ? place : throw new InvalidOperationException($"{system.GetType().Name} has no place in the order of {GetType().Name}.");
    }
}
