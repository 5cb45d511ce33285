using System.Runtime.CompilerServices;
using Dravik.Engine.Drawing;
using Raylib_cs;
using Mesh = Dravik.Engine.Drawing.Mesh;

namespace Dravik.Engine.Hosts;

/// <summary>The triangles of a mesh on the graphics card. Meshes that are gone are let go of once a frame.</summary>
sealed unsafe class WindowMesh
{
    static readonly ConditionalWeakTable<Mesh, WindowMesh> all = [];
    static readonly System.Collections.Concurrent.ConcurrentQueue<uint> gone = [];

    static int windows;

    readonly uint points, triangles;
    readonly int count, window = windows;

    WindowMesh(Mesh mesh)
    {
        // Fronts are clockwise here and counter-clockwise there.
        int[] corners = [.. mesh.Triangles];
        for (var i = 0; i < corners.Length; i += 3) (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
        // The card counts indices in 16 bits: larger meshes are laid out triangle by triangle.
        var isIndexed = mesh.Vertices.Length <= ushort.MaxValue;
        var order = isIndexed ? Enumerable.Range(0, mesh.Vertices.Length) : corners;
        Point[] data = [.. order.Select(i => new Point(mesh.Vertices[i], mesh.Normals[i], mesh.Colors?[i] ?? Maths.Color.White))];
        fixed (Point* first = data) points = Rlgl.LoadVertexBuffer(first, data.Length * sizeof(Point), false);
        count = corners.Length;
        if (isIndexed)
        {
            ushort[] indices = [.. corners.Select(i => (ushort)i)];
            fixed (ushort* first = indices) triangles = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        }
    }

    ~WindowMesh()
    {
        if (window != windows) return;
        gone.Enqueue(points);
        if (triangles != 0) gone.Enqueue(triangles);
    }

    public static WindowMesh Of(Mesh mesh) => all.GetValue(mesh, static mesh => new(mesh));

    public static void Clean()
    {
        while (gone.TryDequeue(out var id)) Rlgl.UnloadVertexBuffer(id);
    }

    /// <summary>The window closes, and all that it holds goes with it.</summary>
    public static void Forget()
    {
        windows++;
        all.Clear();
        gone.Clear();
    }

    /// <summary>Tells the open vertex array where to find the points.</summary>
    public void Bind()
    {
        Rlgl.EnableVertexBuffer(points);
        Vertices.Describe(0, sizeof(Point), 3, 3, 4);
        if (triangles != 0) Rlgl.EnableVertexBufferElement(triangles);
    }

    public void Draw(int instances)
    {
        if (triangles != 0) Rlgl.DrawVertexArrayElementsInstanced(0, count, null, instances);
        else Rlgl.DrawVertexArrayInstanced(0, count, instances);
    }

    readonly record struct Point(Vector3 Position, Vector3 Normal, Maths.Color Color);
}

/// <summary>What differs between the drawn meshes of a batch, on the graphics card.</summary>
sealed unsafe class WindowBatch : IDisposable
{
    readonly uint array, buffer;
    readonly WindowMesh mesh;

    public WindowBatch(Mesh body, int capacity)
    {
        Body = body;
        mesh = WindowMesh.Of(body);
        Capacity = capacity;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        mesh.Bind();
        buffer = Rlgl.LoadVertexBuffer(null, capacity * Instance.Size, true);
        Vertices.Describe(3, Instance.Size, 4, 4, 4, 4, 2);
        for (uint i = 3; i < 8; i++) Rlgl.SetVertexAttributeDivisor(i, 1);
        Rlgl.DisableVertexArray();
    }

    public Mesh Body { get; }
    public int Capacity { get; }

    /// <summary>Where the instances were last sorted from.</summary>
    public Vector3 Eye { get; private set; } = new(float.PositiveInfinity);

    public void Write(ReadOnlySpan<Instance> instances, Vector3 eye)
    {
        Eye = eye;
        fixed (Instance* first = instances) Rlgl.UpdateVertexBuffer(buffer, first, instances.Length * Instance.Size, 0);
    }

    public void Draw(int count)
    {
        Rlgl.EnableVertexArray(array);
        mesh.Draw(count);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
    }
}

static class Vertices
{
    /// <summary>Describes the numbers of the open buffer, which follow one another without gaps.</summary>
    public static void Describe(uint first, int stride, params ReadOnlySpan<int> sizes)
    {
        var offset = 0;
        foreach (var size in sizes)
        {
            Rlgl.EnableVertexAttribute(first);
            Rlgl.SetVertexAttribute(first++, size, Rlgl.FLOAT, false, stride, offset);
            offset += size * sizeof(float);
        }
    }
}
