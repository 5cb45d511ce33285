using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Acts on all interface below. Opacities multiply down the tree.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Off: controls below show as disabled and take no input, but still catch the pointer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: the pointer passes through all below.</summary>
    public bool BlocksRaycasts { get; set; } = true;
    public bool IgnoreParentGroups { get; set; }
}
