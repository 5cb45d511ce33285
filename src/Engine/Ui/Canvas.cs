using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>
/// Root of an interface. Its rectangle is the portrait screen in canvas units: the reference resolution, scaled to
/// fit. Canvases of a higher order are drawn later and hit first; of equal ones the later enabled. Below another canvas
/// it does nothing.
/// </summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> canvases = [];

    Vector2 referenceResolution = new(1080, 1920);
    int order;

    /// <summary>All that are active, from back to front.</summary>
    internal static List<Canvas> Active => canvases;

    public Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set
        {
            if (referenceResolution == value) return;
            referenceResolution = value;
            Fit();
        }
    }

    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            if (canvases.Remove(this)) Enter();
        }
    }

    /// <summary>Pixels of one canvas unit.</summary>
    public float Scale => Math.Min(Screen.Width / referenceResolution.X, Screen.Height / referenceResolution.Y);

    bool IsRoot => Transform.Parent?.SceneObject.GetInParents<Canvas>() == null;

    protected override void OnEnabled()
    {
        if (!IsRoot) return;
        Fit();
        Enter();
        Screen.Changed += Fit;
    }

    protected override void OnDisabled()
    {
        Screen.Changed -= Fit;
        canvases.Remove(this);
        Interface.NeedsDrawing = true;
    }

    internal void Fit()
    {
        if (IsRoot) Rect.SetRoot(Screen.Size / Scale, new(Screen.Size / 2, 0), Scale);
    }

    void Enter()
    {
        var index = canvases.FindIndex(other => other.order > order);
        canvases.Insert(index < 0 ? canvases.Count : index, this);
        Interface.NeedsDrawing = true;
    }
}
