/*
 * Works out world poses only when they are asked for. Setters store local values and call
 * MarkStale, which marks everything below as well; the next reading of LocalToWorld or Rotation
 * calls Refresh, which brings the parents up to date and caches the result. World setters turn
 * their value into a local one through the parent, so what is stored stays relative to it.
 */
namespace Dravik.Engine.Scene;

/// <summary>Place, turn and size of a scene object in its parent, and its place in the tree.</summary>
public partial class Transform
{
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;

    // A place is only clean while all places above it are, and with a stale one everything below it is stale.
    bool isStale = true;
    Matrix4x4 toWorld;
    Quaternion rotation;

    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>Another number than at the last look at <see cref="LocalToWorld"/>: the object has moved.</summary>
    internal int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set => MoveTo(value);
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            // The negated test also catches NaN, which becomes no turn, as a zero quaternion does.
            // Other lengths are brought to 1, because the conjugate serves as the inverse
            // elsewhere: (0, 0, 0, 2) has 4 here and becomes (0, 0, 0, 1).
            var length = value.LengthSquared();
            if (!(length > 1e-12f)) value = Quaternion.Identity;
            else if (MathF.Abs(length - 1) > 1e-6f) value = Quaternion.Normalize(value);
            if (value == localRotation) return;
            localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (value == localScale) return;
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 LocalAngles { get => localRotation.ToEuler(); set => LocalRotation = Rotations.Euler(value); }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = parent == null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (isStale) Refresh();
            return rotation;
        }
        // The world turn is parent turn times local turn, so the parent's conjugate in front
        // leaves the local one.
        set => LocalRotation = parent == null ? value : Quaternion.Conjugate(parent.Rotation) * value;
    }

    public Vector3 Angles { get => Rotation.ToEuler(); set => Rotation = Rotations.Euler(value); }

    public Vector3 WorldScale => ScaleOf(LocalToWorld, Rotation);

    public Vector3 Right => Rotation.Rotate(Vector3.UnitX);
    public Vector3 Up => Rotation.Rotate(Vector3.UnitY);
    public Vector3 Forward => Rotation.Rotate(Vector3.UnitZ);

    /// <summary>Row vectors: <c>Vector3.Transform(local, LocalToWorld)</c> is the world point.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (isStale) Refresh();
            return toWorld;
        }
    }

    /// <summary>A flat object takes every point to its plane.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : InverseOfFlat();

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, LocalToWorld);
    public Vector3 ToLocal(Vector3 worldPoint) => Vector3.Transform(worldPoint, WorldToLocal);

    /// <summary>Turns a direction without scaling it.</summary>
    public Vector3 DirectionToWorld(Vector3 localDirection) => Rotation.Rotate(localDirection);
    public Vector3 DirectionToLocal(Vector3 worldDirection) => Quaternion.Conjugate(Rotation).Rotate(worldDirection);

    private protected void MoveTo(Vector3 place)
    {
        if (place == localPosition) return;
        localPosition = place;
        MarkStale();
    }

    private protected virtual void MarkStale()
    {
        // Whatever is below a stale place is stale already, so the walk can end here. Version
        // therefore counts once for several moves between two readings.
        if (isStale) return;
        isStale = true;
        Version++;
        foreach (var child in ChildList) child.MarkStale();
    }

    void Refresh()
    {
        toWorld = LocalMatrix;
        rotation = localRotation;
        if (parent != null)
        {
            toWorld *= parent.LocalToWorld;
            // The parent's field can be read directly because parent.LocalToWorld has just
            // refreshed it.
            rotation = parent.rotation * localRotation;
        }
        isStale = false;
    }

    Matrix4x4 LocalMatrix
    {
        get
        {
            // Scaling the rows scales a point along its own axes before it is turned and moved.
            var matrix = Matrix4x4.CreateFromQuaternion(localRotation);
            matrix.X *= localScale.X;
            matrix.Y *= localScale.Y;
            matrix.Z *= localScale.Z;
            matrix.Translation = localPosition;
            return matrix;
        }
    }

    Matrix4x4 InverseOfFlat()
    {
        // Undoes move, turn and scale in this order, with 0 for an axis without size. At position
        // (3, 0, 0), scale (2, 0, 1) and no turn or parent, (7, 5, 0) becomes (4, 5, 0) and then
        // (2, 0, 0).
        var inverse = Matrix4x4.CreateTranslation(-localPosition)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(localRotation))
            * Matrix4x4.CreateScale(Inverse(localScale.X), Inverse(localScale.Y), Inverse(localScale.Z));
        return parent == null ? inverse : parent.WorldToLocal * inverse;

        static float Inverse(float scale) => MathF.Abs(scale) < 1e-12f ? 0 : 1 / scale;
    }

    /// <summary>
    /// Each row is where the matrix takes a local axis; its part along the turned unit axis is the
    /// scale, negative if mirrored. Row (0, -2, 0) against axis (0, 1, 0) gives -2.
    /// </summary>
    static Vector3 ScaleOf(Matrix4x4 matrix, Quaternion rotation) => new(
        Vector3.Dot(new(matrix.M11, matrix.M12, matrix.M13), rotation.Rotate(Vector3.UnitX)),
        Vector3.Dot(new(matrix.M21, matrix.M22, matrix.M23), rotation.Rotate(Vector3.UnitY)),
        Vector3.Dot(new(matrix.M31, matrix.M32, matrix.M33), rotation.Rotate(Vector3.UnitZ)));
}
