namespace Dravik.Engine.Scene;

/// <summary>Place, turn and size of a scene object in its parent, and its place in the tree.</summary>
public class Transform
{
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform? Parent { get => throw new NotImplementedException(); set => SetParent(value); }
    public IReadOnlyList<Transform> Children => throw new NotImplementedException();
    public int SiblingIndex { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void SetParent(Transform? parent, bool keepWorldPose = true) => throw new NotImplementedException();
    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => throw new NotImplementedException();

    /// <summary>Moves the object directly before another one of the same parent.</summary>
    public void PlaceBefore(Transform sibling) => throw new NotImplementedException();
    public bool IsChildOf(Transform other) => throw new NotImplementedException();
    public Transform? Find(string name) => throw new NotImplementedException();

    public virtual Vector3 LocalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quaternion LocalRotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 LocalScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 LocalAngles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vector3 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quaternion Rotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 Angles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 WorldScale => throw new NotImplementedException();

    public Vector3 Right => throw new NotImplementedException();
    public Vector3 Up => throw new NotImplementedException();
    public Vector3 Forward => throw new NotImplementedException();

    /// <summary>Row vectors: <c>Vector3.Transform(local, LocalToWorld)</c> is the world point.</summary>
    public Matrix4x4 LocalToWorld => throw new NotImplementedException();
    public Matrix4x4 WorldToLocal => throw new NotImplementedException();

    public Vector3 ToWorld(Vector3 localPoint) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 worldPoint) => throw new NotImplementedException();
    public Vector3 DirectionToWorld(Vector3 localDirection) => throw new NotImplementedException();
    public Vector3 DirectionToLocal(Vector3 worldDirection) => throw new NotImplementedException();
}
