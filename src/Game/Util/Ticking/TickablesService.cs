/*
 * Sorts tickables into four containers by tick type and drives them from the engine's two frame
 * callbacks. Within a frame the physics steps come first, then PreUpdate and Update, and
 * PostUpdate follows in LateUpdate. The Nop service takes the same calls and does nothing.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Util.Ticking;

public interface ITickablesService
{
    /// <summary>Added between two frames, it is first ticked in the second one.</summary>
    void Add(ITickable tickable, TickType tickType = TickType.Update);
    void Remove(ITickable tickable, TickType tickType = TickType.Update);
    void RemoveNow(ITickable tickable, TickType tickType = TickType.Update);
}

/// <summary>Gives plain objects a call in each frame, or in each fixed step of the game's time.</summary>
public sealed class TickablesService : Component, ITickablesService, IUpdated, ILateUpdated
{
    public const double PhysicsStep = 0.02;

    readonly TickablesContainerTickable preUpdate = new(), update = new(), postUpdate = new(), physicsUpdate = new();
    double unstepped;

    public void Add(ITickable tickable, TickType tickType = TickType.Update) => Phase(tickType).Add(tickable);
    /// <summary>
    /// The tick type must be that of the Add: another phase doesn't hold the tickable, and it would
    /// go on being ticked.
    /// </summary>
    public void Remove(ITickable tickable, TickType tickType = TickType.Update) => Phase(tickType).Remove(tickable);
    public void RemoveNow(ITickable tickable, TickType tickType = TickType.Update) => Phase(tickType).RemoveNow(tickable);

    void IUpdated.Update()
    {
        // Time short of a whole step is carried over. From zero, a frame of 0.045 s makes two
        // steps and leaves 0.005 s; a short frame may make none.
        for (unstepped += Clock.DeltaTime; unstepped >= PhysicsStep; unstepped -= PhysicsStep) physicsUpdate.Tick();
        preUpdate.Tick();
        update.Tick();
    }

    void ILateUpdated.LateUpdate() => postUpdate.Tick();

    TickablesContainerTickable Phase(TickType tickType) => tickType switch
    {
        TickType.PreUpdate => preUpdate,
        TickType.PostUpdate => postUpdate,
        TickType.PhysicsUpdate => physicsUpdate,
        _ => update,
    };
}

public sealed class NopTickablesService : ITickablesService
{
    public static NopTickablesService Instance { get; } = new();

    public void Add(ITickable tickable, TickType tickType) { }
    public void Remove(ITickable tickable, TickType tickType) { }
    public void RemoveNow(ITickable tickable, TickType tickType) { }
}
