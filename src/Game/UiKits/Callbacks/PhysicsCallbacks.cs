using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Util.Delegates;

namespace Dravik.UiKits.Callbacks;

public enum ContactPhase { Enter, Stay, Exit }

/// <summary>
/// Lets code that doesn't own an object hear of its contacts. The engine casts rays and sweeps but follows no contacts:
/// whoever moves the object and finds one reports it here.
/// </summary>
public sealed class PhysicsCallbacks : Component
{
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

    void Raise<T>(ContactPhase phase, T contact, params ReadOnlySpan<GenericEvent<PhysicsCallbacks, T>?> byPhase) => byPhase[(int)phase]?.Invoke(this, contact);
}
