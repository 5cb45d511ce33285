/*
 * Follows what overlaps the object's box collider and raises enter, stay and exit events by
 * comparing each physics step with the one before. Update cuts frame time into steps and
 * FollowTrigger runs once for each. It reports only the trigger events without the 2D suffix;
 * collisions and 2D contacts are heard only when other code calls the Report methods. All of them
 * end in Raise, which picks the event by phase.
 */
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Util.Delegates;
using Dravik.Util.Ticking;

namespace Dravik.UiKits.Callbacks;

/// <summary>
/// The values index the events handed to Raise, so their order must match the order of its
/// arguments.
/// </summary>
public enum ContactPhase { Enter, Stay, Exit }

/// <summary>
/// Lets code that doesn't own an object hear of its contacts. The object's box collider is its trigger volume. Nothing
/// in the engine bounces or collides in a plane: whoever moves the object and finds such a contact reports it here.
/// </summary>
public sealed class PhysicsCallbacks : Component, IUpdated
{
    readonly List<RayHit> overlaps = [];
    /// <summary>
    /// The two lists swap roles at each step, so no new list is made.
    /// </summary>
    List<BoxCollider> inside = [], wereInside = [];
    /// <summary>
    /// Time that has not yet filled a whole step; it is carried into the next frame.
    /// </summary>
    double unstepped;

    public event GenericEvent<PhysicsCallbacks, RayHit>? OnPhysicsCollisionEnter, OnPhysicsCollisionStay, OnPhysicsCollisionExit;
    public event GenericEvent<PhysicsCallbacks, RayHit>? OnPhysicsCollisionEnter2D, OnPhysicsCollisionStay2D, OnPhysicsCollisionExit2D;
    public event GenericEvent<PhysicsCallbacks, BoxCollider>? OnPhysicsTriggerEnter, OnPhysicsTriggerStay, OnPhysicsTriggerExit;
    public event GenericEvent<PhysicsCallbacks, BoxCollider>? OnPhysicsTriggerEnter2D, OnPhysicsTriggerStay2D, OnPhysicsTriggerExit2D;

    public void ReportCollision(ContactPhase phase, RayHit hit) =>
        Raise(phase, hit, OnPhysicsCollisionEnter, OnPhysicsCollisionStay, OnPhysicsCollisionExit);

    public void ReportCollision2D(ContactPhase phase, RayHit hit) =>
        Raise(phase, hit, OnPhysicsCollisionEnter2D, OnPhysicsCollisionStay2D, OnPhysicsCollisionExit2D);

    public void ReportTrigger(ContactPhase phase, BoxCollider other) =>
        Raise(phase, other, OnPhysicsTriggerEnter, OnPhysicsTriggerStay, OnPhysicsTriggerExit);

    public void ReportTrigger2D(ContactPhase phase, BoxCollider other) =>
        Raise(phase, other, OnPhysicsTriggerEnter2D, OnPhysicsTriggerStay2D, OnPhysicsTriggerExit2D);

    void IUpdated.Update()
    {
        // With a step of 0.02, a frame of 0.05 runs two steps and leaves 0.01.
        for (unstepped += Clock.DeltaTime; unstepped >= TickablesService.PhysicsStep; unstepped -= TickablesService.PhysicsStep) FollowTrigger();
    }

    void FollowTrigger()
    {
        (inside, wereInside) = (wereInside, inside);
        // After the swap this holds the older step's colliders, which must go before new ones are
        // added.
        inside.Clear();
        // Without an enabled collider nothing is added, so whatever was inside gets its Exit
        // below.
        if (SceneObject.Get<BoxCollider>() is { Enabled: true } own)
        {
            // No direction and no length make the sweep a test on the spot. It takes half sizes,
            // and Abs keeps them positive under a mirrored scale.
            Collisions.SweepBox(Transform.ToWorld(own.Center), Vector3.Abs(own.Size * Transform.WorldScale) / 2, Transform.Rotation, default, 0, overlaps);
            foreach (var overlap in overlaps)
                if (overlap.SceneObject != SceneObject) inside.Add(overlap.Collider);
        }
        foreach (var other in wereInside)
            if (!inside.Contains(other)) ReportTrigger(ContactPhase.Exit, other);
        foreach (var other in inside) ReportTrigger(wereInside.Contains(other) ? ContactPhase.Stay : ContactPhase.Enter, other);
    }

    void Raise<T>(ContactPhase phase, T contact, params ReadOnlySpan<GenericEvent<PhysicsCallbacks, T>?> byPhase) => byPhase[(int)phase]?.Invoke(this, contact);
}
