/*
 * Keeps the tree of transforms: each one holds its parent and an ordered child list, and those
 * without a parent stand in World.RootList. A new object comes in through Enter, moves with
 * SetParent or SiblingIndex and goes through Leave once its last hooks have run. The parent field
 * may still point to a destroyed object, which Parent hides, so the code in here reads the field.
 */
using System.Runtime.InteropServices;
using Dravik.Engine.Assets;

namespace Dravik.Engine.Scene;

public partial class Transform
{
    Transform? parent;
    List<Transform>? children;
    bool isInTree;

    /// <summary>A destroyed parent counts as none.</summary>
    public Transform? Parent
    {
        get => parent is { SceneObject.IsAlive: true } ? parent : null;
        set => SetParent(value);
    }

    public IReadOnlyList<Transform> Children => children ?? (IReadOnlyList<Transform>)[];

    /// <summary>
    /// A view straight into the list, empty without one; adding or removing children during a walk
    /// over it goes unnoticed.
    /// </summary>
    internal ReadOnlySpan<Transform> ChildList => CollectionsMarshal.AsSpan(children);
    /// <summary>
    /// Without a parent an object counts as standing under an active one, except while
    /// Blueprint.IsAuthoring is set.
    /// </summary>
    internal bool IsParentActive => parent?.SceneObject.ActiveInHierarchy ?? !Blueprint.IsAuthoring;
    private protected Transform? RawParent => parent;

    List<Transform> Siblings => parent == null ? World.RootList : parent.children ??= [];

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var index = siblings.IndexOf(this);
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (index < 0 || value == index) return;
            siblings.RemoveAt(index);
            siblings.Insert(value, this);
            OnTreeChanged();
        }
    }

    /// <summary>Whoever is hung under a destroyed object is destroyed with it.</summary>
    public void SetParent(Transform? newParent, bool keepWorldPose = true)
    {
        if (newParent == parent || !SceneObject.IsAlive) return;
        if (newParent is { SceneObject.IsAlive: false })
        {
            SceneObject.Destroy();
            return;
        }
        if (newParent != null && newParent.IsChildOf(this))
            throw new ArgumentException($"\"{SceneObject.Name}\" can't stand below itself.");
        var (pose, turn) = keepWorldPose ? (LocalToWorld, Rotation) : default;
        // Has to come before parent changes, because Siblings picks its list by that field.
        RemoveFromSiblings();
        if (this is RectTransform) parent?.SceneObject.NotifyChildrenChanged();
        parent = newParent;
        Siblings.Add(this);
        MarkStale();
        OnTreeChanged();
        if (keepWorldPose) Stand(pose, turn);
        // Comes last because it can run hooks, which then find the object at its new place.
        SceneObject.RefreshActivity();
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Moves the object directly before another one of the same parent.</summary>
    public void PlaceBefore(Transform sibling)
    {
        if (sibling.parent != parent) throw new ArgumentException($"\"{sibling.SceneObject.Name}\" has another parent.");
        if (sibling == this) return;
        var target = sibling.SiblingIndex;
        // Taking this one out first shifts later siblings down by one. In A, B, C, D, moving A
        // before D turns target 3 into 2 and gives B, C, A, D; moving D before B keeps 1 and gives
        // A, D, B, C.
        SiblingIndex = SiblingIndex < target ? target - 1 : target;
    }

    /// <summary>Also true for the object itself.</summary>
    public bool IsChildOf(Transform other)
    {
        for (var place = this; place != null; place = place.parent)
            if (place == other) return true;
        return false;
    }

    /// <summary>The first living child of that name.</summary>
    public Transform? Find(string name)
    {
        foreach (var child in ChildList)
            if (child.SceneObject.IsAlive && child.SceneObject.Name == name) return child;
        return null;
    }

    /// <summary>The first place in the tree, for a new object.</summary>
    internal void Enter(Transform? under)
    {
        if (under is { SceneObject.IsAlive: false })
        {
            SceneObject.Destroy();
            return;
        }
        parent = under;
        isInTree = true;
        Siblings.Add(this);
        OnTreeChanged();
        SceneObject.RefreshActivity();
    }

    /// <summary>Leaves the tree for good, together with all siblings that are done.</summary>
    internal void Leave()
    {
        if (!isInTree) return;
        // Takes out all finished siblings in one pass, so their own calls to Leave return at once.
        Siblings.RemoveAll(static sibling =>
        {
            if (!sibling.SceneObject.IsRemoved) return false;
            sibling.isInTree = false;
            return true;
        });
        OnTreeChanged();
    }

    private protected virtual void OnTreeChanged() { }

    /// <summary>Looks from both ends: most often the newest leaves, or one after the other from the oldest.</summary>
    void RemoveFromSiblings()
    {
        var siblings = Siblings;
        for (int first = 0, last = siblings.Count - 1; first <= last; first++, last--)
        {
            if (siblings[first] != this && siblings[last] != this) continue;
            siblings.RemoveAt(siblings[first] == this ? first : last);
            return;
        }
    }

    /// <summary>
    /// Regains the world pose under the new parent. Rotation goes before LocalScale, which is
    /// measured along the new localRotation. Under a parent whose matrix has no inverse, the scale
    /// stays as it was.
    /// </summary>
    void Stand(Matrix4x4 pose, Quaternion turn)
    {
        Position = pose.Translation;
        Rotation = turn;
        if (parent == null)
            LocalScale = ScaleOf(pose, turn);
        else if (Matrix4x4.Invert(parent.LocalToWorld, out var inverse))
            LocalScale = ScaleOf(pose * inverse, localRotation);
    }
}
