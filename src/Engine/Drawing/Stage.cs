using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>
/// What can be seen of one set of scene objects. Renderers enter the current stage when they are switched on and stay
/// with it; a second stage is set up for a moment to photograph an object by itself, or stays for a model in the interface.
/// </summary>
sealed class Stage
{
    public static Stage Current { get; private set; } = new();

    readonly Dictionary<(Mesh, Material, bool IsTransparent, MeshRenderer? Only), MeshBatch> batches = [];

    public List<MeshBatch> Solid { get; } = [];
    public List<MeshBatch> Transparent { get; } = [];
    public List<IEffect> Effects { get; } = [];
    public Occlusion Occlusion { get; } = new();

    public bool IsInstancing
    {
        get;
        set
        {
            field = value;
            foreach (var renderer in batches.Values.SelectMany(batch => batch.Renderers).ToArray()) renderer.Regroup();
        }
    } = true;

    /// <summary>The next picture of it may differ from the last.</summary>
    public bool HasChanged => Effects.Count > 0 || Solid.Exists(static batch => batch.IsStale) || Transparent.Exists(static batch => batch.IsStale);

    /// <summary>The stage that an object there belongs on.</summary>
    public static Stage Of(Transform place)
    {
        while (place.Parent is { } parent) place = parent;
        return place.SceneObject.Get<OwnStage>()?.Stage ?? Current;
    }

    public MeshBatch BatchOf(Mesh mesh, Material material, bool isTransparent, MeshRenderer? renderer = null)
    {
        var only = IsInstancing ? null : renderer;
        var key = (mesh, material, isTransparent, only);
        if (batches.TryGetValue(key, out var batch)) return batch;
        batches[key] = batch = new(mesh, material) { Only = only };
        (isTransparent ? Transparent : Solid).Add(batch);
        return batch;
    }

    /// <summary>Lets sprites, ribbons and particles say how they look from there, and forgets unused batches.</summary>
    public void Prepare(FlatDrawing drawing)
    {
        foreach (var batch in Solid) batch.ClearPassing();
        foreach (var batch in Transparent) batch.ClearPassing();
        foreach (var effect in Effects) effect.Draw(this, drawing);
        Trim(Solid);
        Trim(Transparent);
    }

    /// <summary>Runs something with a stage of its own.</summary>
    public static void Aside(Action<Stage> action)
    {
        var main = Current;
        Current = new();
        try
        {
            action(Current);
        }
        finally
        {
            Current.LetGo();
            Current = main;
        }
    }

    /// <summary>Begins with nothing.</summary>
    public static void Clear()
    {
        Current.LetGo();
        Current = new();
    }

    /// <summary>Gives back what the host made; it makes it again when it draws again.</summary>
    public void LetGo()
    {
        foreach (var batch in batches.Values)
        {
            batch.Handle?.Dispose();
            batch.Handle = null;
        }
        Occlusion.Handle?.Dispose();
        Occlusion.Handle = null;
    }

    void Trim(List<MeshBatch> list)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            var batch = list[i];
            if (batch.Count > 0) continue;
            batch.Handle?.Dispose();
            batches.Remove((batch.Mesh, batch.Material, list == Transparent, batch.Only));
            list.RemoveAt(i);
        }
    }
}

/// <summary>On the root of a tree whose objects are no part of the scene.</summary>
sealed class OwnStage : Component
{
    public Stage Stage { get; } = new();

    protected override void OnDisabled() => Stage.LetGo();
}
