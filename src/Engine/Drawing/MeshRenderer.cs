using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Draws a mesh at its object's place. All renderers of one mesh and material are drawn in one call.</summary>
public sealed class MeshRenderer : Component
{
    MeshBatch? batch;

    /// <summary>Off, each renderer of the scene is drawn by a call of its own: for measuring.</summary>
    public static bool IsInstancing { get => Stage.Current.IsInstancing; set => Stage.Current.IsInstancing = value; }

    public Mesh? Mesh
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Regroup();
        }
    }

    public Material Material
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Regroup();
        }
    } = null!;

    /// <summary>Of this renderer alone; the material is shared.</summary>
    public Color Color
    {
        get;
        set
        {
            if (field == value) return;
            var wasTransparent = field.A < 1;
            field = value;
            if (value.A < 1 == wasTransparent) Touch();
            else Regroup();
        }
    } = Color.White;

    /// <summary>A number for the surface's shader, such as which arrows a block shows.</summary>
    public float Mark
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Touch();
        }
    }

    /// <summary>From 0 to 1: how much the surface shines by itself.</summary>
    public float Glow
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Touch();
        }
    }

    internal int PlaceInBatch { get; set; }

    protected override void OnEnabled() => Join();
    protected override void OnDisabled() => Leave();

    internal void Regroup()
    {
        if (SceneObject == null || !IsActiveAndEnabled) return;
        Leave();
        Join();
    }

    void Join()
    {
        if (batch != null || Mesh == null || Material == null) return;
        batch = Stage.Of(Transform).BatchOf(Mesh, Material, Material.IsTransparent || Color.A < 1, this);
        PlaceInBatch = batch.Add(this);
    }

    void Leave()
    {
        batch?.Remove(PlaceInBatch);
        batch = null;
    }

    void Touch() => batch?.Touch(PlaceInBatch);
}
