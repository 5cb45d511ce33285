using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Acts on all interface below. Opacities multiply down the tree.</summary>
public sealed class CanvasGroup : Component
{
    float alpha = 1;
    bool ignoreParentGroups, blocksRaycasts = true;

    public float Alpha
    {
        get => alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (alpha == value) return;
            alpha = value;
            Interface.NeedsDrawing = true;
        }
    }

    /// <summary>Off: controls below show as disabled and take no input, but still catch the pointer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: the pointer passes through all below.</summary>
    public bool BlocksRaycasts
    {
        get => blocksRaycasts;
        set
        {
            if (blocksRaycasts == value) return;
            blocksRaycasts = value;
            Interface.NeedsDrawing = true;
        }
    }

    public bool IgnoreParentGroups
    {
        get => ignoreParentGroups;
        set
        {
            if (ignoreParentGroups == value) return;
            ignoreParentGroups = value;
            Interface.NeedsDrawing = true;
        }
    }

    protected override void OnEnabled() => Interface.NeedsDrawing = true;
    protected override void OnDisabled() => Interface.NeedsDrawing = true;

    /// <summary>No group around the object hides it or keeps the pointer from it.</summary>
    public static bool IsWithinReach(Transform place)
    {
        for (var at = place; at != null; at = at.Parent)
        {
            if (at.SceneObject.Get<CanvasGroup>() is not { Enabled: true } group) continue;
            if (group is not { Interactable: true, BlocksRaycasts: true, Alpha: > 0 }) return false;
            if (group.IgnoreParentGroups) return true;
        }
        return true;
    }

    /// <summary>No group around the object switches its input off.</summary>
    internal static bool AllowInput(Transform place)
    {
        for (var at = place; at != null; at = at.Parent)
        {
            if (at.SceneObject.Get<CanvasGroup>() is not { Enabled: true } group) continue;
            if (!group.Interactable) return false;
            if (group.IgnoreParentGroups) return true;
        }
        return true;
    }
}
