using System.Runtime.InteropServices;

namespace Dravik.Engine.Drawing;

/// <summary>One drawn mesh as the vertex shader reads it: three rows of its pose, its colour, its mark and glow.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance(in Matrix4x4 pose, Color color, float mark, float glow)
{
    public Vector4 X = new(pose.M11, pose.M21, pose.M31, pose.M41);
    public Vector4 Y = new(pose.M12, pose.M22, pose.M32, pose.M42);
    public Vector4 Z = new(pose.M13, pose.M23, pose.M33, pose.M43);
    public Vector4 Color = new(color.R, color.G, color.B, color.A);
    public Vector2 MarkAndGlow = new(mark, glow);

    /// <summary>Where a point of the mesh is in the world.</summary>
    public readonly Vector3 Place(Vector3 local)
    {
        var point = new Vector4(local, 1);
        return new(Vector4.Dot(X, point), Vector4.Dot(Y, point), Vector4.Dot(Z, point));
    }

    public static readonly int Size = Marshal.SizeOf<Instance>();
}

/// <summary>All meshes that are drawn in one call. Only what moved or changed is written again.</summary>
sealed class MeshBatch(Mesh mesh, Material material)
{
    const int Changed = -1;

    readonly List<MeshRenderer> renderers = [];
    int[] versions = new int[8];
    Instance[] instances = new Instance[8];
    Instance[] sorted = [];
    float[] distances = [];
    int passing, lastCount;

    public Mesh Mesh { get; } = mesh;
    public Material Material { get; } = material;
    /// <summary>The one renderer that it is for, while instancing is off.</summary>
    public MeshRenderer? Only { get; init; }

    public IReadOnlyList<MeshRenderer> Renderers => renderers;

    public int Count => renderers.Count + passing;
    public ReadOnlySpan<Instance> Instances => instances.AsSpan(0, Count);

    /// <summary>What the host made of it.</summary>
    public IDisposable? Handle { get; set; }

    /// <summary><see cref="Refresh"/> would find a change.</summary>
    public bool IsStale
    {
        get
        {
            for (var i = 0; i < renderers.Count; i++)
                if (versions[i] != renderers[i].Transform.Version) return true;
            return lastCount != Count;
        }
    }

    public int Add(MeshRenderer renderer)
    {
        var place = renderers.Count;
        renderers.Add(renderer);
        Reserve(renderers.Count);
        versions[place] = Changed;
        return place;
    }

    public void Remove(int place)
    {
        var last = renderers[^1];
        renderers[place] = last;
        last.PlaceInBatch = place;
        versions[place] = Changed;
        renderers.RemoveAt(renderers.Count - 1);
    }

    /// <summary>The renderer's colour, mark or glow has changed.</summary>
    public void Touch(int place) => versions[place] = Changed;

    /// <summary>Something without a renderer, for this picture alone.</summary>
    public void AddPassing(in Instance instance)
    {
        Reserve(Count + 1);
        instances[Count] = instance;
        passing++;
    }

    public void ClearPassing() => passing = 0;

    /// <summary>Writes what has changed since the last picture. False when nothing has.</summary>
    public bool Refresh()
    {
        // After a loss there may be nothing to write, and yet a change.
        var hasChanged = passing > 0 || lastCount != Count;
        lastCount = Count;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            var transform = renderer.Transform;
            if (versions[i] == transform.Version) continue;
            instances[i] = new(transform.LocalToWorld, renderer.Color, renderer.Mark, renderer.Glow);
            versions[i] = transform.Version;
            hasChanged = true;
        }
        return hasChanged;
    }

    /// <summary>
    /// From the farthest to the nearest, for surfaces that let light through; else the other way, so that what is
    /// hidden costs little.
    /// </summary>
    public ReadOnlySpan<Instance> SortedFrom(Vector3 eye, bool farthestFirst)
    {
        if (sorted.Length < Count) (sorted, distances) = (new Instance[instances.Length], new float[instances.Length]);
        for (var i = 0; i < Count; i++)
        {
            sorted[i] = instances[i];
            distances[i] = Vector3.DistanceSquared(eye, new(instances[i].X.W, instances[i].Y.W, instances[i].Z.W)) * (farthestFirst ? -1 : 1);
        }
        Array.Sort(distances, sorted, 0, Count);
        return sorted.AsSpan(0, Count);
    }

    void Reserve(int count)
    {
        if (count <= instances.Length) return;
        Array.Resize(ref versions, count * 2);
        Array.Resize(ref instances, count * 2);
    }
}
