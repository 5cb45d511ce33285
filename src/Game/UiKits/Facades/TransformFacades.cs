/*
 * Puts a transform behind an interface and decides what happens when it is missing. In the engine
 * version each access but IsNull goes through Target, which checks that the object is alive and
 * otherwise calls OnMissing. The base class throws there. The safe subclass logs instead, so
 * Target gives null, reads fall back to a default and writes are skipped. The Nop version has no
 * transform and only stores its properties.
 */
using Dravik.Engine.Scene;
using Dravik.Util.Logging;

namespace Dravik.UiKits.Facades;

/// <summary>A transform for code that has to run without one too. All is in world space unless it is called local.</summary>
public interface ITransformFacade
{
    bool IsNull { get; }
    Vector3 Position { get; set; }
    Vector3 LocalScale { get; set; }
    Vector3 EulerAngles { get; set; }
    Quaternion Rotation { get; set; }
    Vector3 Forward { get; set; }

    void SetParent(Transform? parent, bool worldPositionStays);
    void SetChild(Transform child, bool worldPositionStays);
    void SetPositionXY(Vector2 position);
}

public class EngineTransformFacade(Transform? transform) : ITransformFacade
{
    /// <summary>
    /// True for a transform that was never given as well as for one whose object has died.
    /// </summary>
    public bool IsNull => transform is not { SceneObject.IsAlive: true };
    public Vector3 Position { get => Target?.Position ?? default; set => Target?.Position = value; }
    public Vector3 LocalScale { get => Target?.LocalScale ?? default; set => Target?.LocalScale = value; }
    public Vector3 EulerAngles { get => Target?.Angles ?? default; set => Target?.Angles = value; }
    /// <summary>
    /// Falls back to the identity, because a default quaternion is all zeros and no rotation.
    /// </summary>
    public Quaternion Rotation { get => Target?.Rotation ?? Quaternion.Identity; set => Target?.Rotation = value; }
    /// <summary>
    /// Setting it turns the transform to look along the vector; the vector itself is not stored.
    /// </summary>
    public Vector3 Forward { get => Target?.Forward ?? default; set => Target?.Rotation = Rotations.Look(value); }

    Transform? Target
    {
        get
        {
            if (!IsNull) return transform;
            // Throws unless a subclass overrides it, so the null below is reached only in the safe
            // version.
            OnMissing("Trying to use null transform facade");
            return null;
        }
    }

    public void SetParent(Transform? parent, bool worldPositionStays) => Target?.SetParent(parent, worldPositionStays);

    public void SetChild(Transform child, bool worldPositionStays)
    {
        // Here this transform is the parent and the argument is the one that moves.
        if (Target is { } parent) child.SetParent(parent, worldPositionStays);
    }

    public void SetPositionXY(Vector2 position)
    {
        // Keeps the depth: (1, 2) on (5, 6, 7) gives (1, 2, 7). Target is read once, so a missing
        // transform is reported once.
        if (Target is { } moved) moved.Position = new(position, moved.Position.Z);
    }

    private protected virtual void OnMissing(string message) => throw new InvalidOperationException(message);
}

/// <summary>For code that may outlive its transform: then it reads zeros and writes nothing.</summary>
public sealed class SafeEngineTransformFacade(Transform? transform) : EngineTransformFacade(transform)
{
    private protected override void OnMissing(string message) => DebugOnlyEngineLogger.Instance.Log(LogLevel.Error, message);
}

/// <summary>Only keeps what it is given.</summary>
public sealed class NopTransformFacade : Singleton<NopTransformFacade>, ITransformFacade
{
    public bool IsNull => false;
    /// <summary>
    /// Each value stands alone: setting Rotation changes neither EulerAngles nor Forward.
    /// </summary>
    public Vector3 Position { get; set; }
    public Vector3 LocalScale { get; set; }
    public Vector3 EulerAngles { get; set; }
    public Quaternion Rotation { get; set; }
    public Vector3 Forward { get; set; }

    public void SetParent(Transform? parent, bool worldPositionStays) { }
    public void SetChild(Transform child, bool worldPositionStays) { }
    public void SetPositionXY(Vector2 position) { }
}
