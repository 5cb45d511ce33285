/*
 * Batches pieces of four corners into few draw calls. Add stores the corners and either lengthens
 * the last run or begins a new one; Draw sends the runs in that order and then empties both lists,
 * so each Draw needs its pieces added anew. The vertex buffer holds MostPieces at most: Draw
 * refills it whenever a run starts at a multiple of that number, and Add splits runs there.
 */
using System.Runtime.InteropServices;
using Dravik.Engine.Drawing;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Draws pieces with four corners, of the world or of the interface, in the order they come. Neighbours with the same
/// texture and clip go in one call.
/// </summary>
sealed unsafe class WindowFlats
{
    // Indices have 16 bits, so the buffer takes so many pieces at a time.
    const int MostPieces = ushort.MaxValue / 4;

    /// <summary>
    /// First and Count are in pieces, four corners each, and no run crosses a multiple of
    /// MostPieces.
    /// </summary>
    readonly record struct Run(uint Texture, Rect? Clip, bool IgnoresDepth, int First, int Count);

    readonly WindowShader shader = WindowShader.Load("flat");
    readonly List<FlatVertex> corners = [];
    readonly List<Run> runs = [];
    uint array, buffer, triangles;
    int capacity;

    public void Add(uint texture, Rect? clip, bool ignoresDepth, in FlatVertex a, in FlatVertex b, in FlatVertex c, in FlatVertex d)
    {
        var piece = corners.Count / 4;
        corners.AddRange(a, b, c, d);
        // The remainder forces a new run where the buffer is full: at piece 16383 it is 0, and
        // Draw uploads only at the start of a run.
        if (runs.Count > 0 && runs[^1] is var last && last.Texture == texture && last.Clip == clip
            && last.IgnoresDepth == ignoresDepth && piece % MostPieces != 0)
            runs[^1] = last with { Count = last.Count + 1 };
        else
            runs.Add(new(texture, clip, ignoresDepth, piece, 1));
    }

    /// <summary>Clips are pixels of the window from its lower left corner.</summary>
    public void Draw(Matrix4x4 toClip)
    {
        if (runs.Count == 0) return;
        Reserve(Math.Min(corners.Count / 4, MostPieces));
        shader.Use();
        shader.Set("toClip", toClip);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableVertexArray(array);
        // State changes only where a run differs from the one before, beginning with no clip.
        Rect? clip = null;
        var ignoresDepth = false;
        foreach (var run in runs)
        {
            if (run.Clip != clip) Clip(clip = run.Clip);
            if (run.IgnoresDepth != ignoresDepth)
            {
                ignoresDepth = run.IgnoresDepth;
                if (ignoresDepth) Rlgl.DisableDepthTest();
                else Rlgl.EnableDepthTest();
            }
            var place = run.First % MostPieces;
            if (place == 0) Upload(run.First);
            Rlgl.EnableTexture(run.Texture);
            Rlgl.DrawVertexArrayElements(place * 6, run.Count * 6, null);
        }
        if (clip != null) Clip(null);
        if (ignoresDepth) Rlgl.EnableDepthTest();
        Rlgl.DisableVertexArray();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        runs.Clear();
        corners.Clear();
    }

    static void Clip(Rect? clip)
    {
        if (clip is not { } rect)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        // Edges are rounded instead of sizes, so clips that touch share their edge: X 10.4 and
        // Width 5.2 give 10 to 16.
        var (left, bottom) = ((int)MathF.Round(rect.X), (int)MathF.Round(rect.Y));
        var (right, top) = ((int)MathF.Round(rect.X + rect.Width), (int)MathF.Round(rect.Y + rect.Height));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }

    void Upload(int first)
    {
        var part = CollectionsMarshal.AsSpan(corners)[(first * 4)..Math.Min(corners.Count, (first + MostPieces) * 4)];
        fixed (FlatVertex* start = part) Rlgl.UpdateVertexBuffer(buffer, start, part.Length * sizeof(FlatVertex), 0);
    }

    void Reserve(int pieces)
    {
        if (pieces <= capacity) return;
        if (array != 0)
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
            Rlgl.UnloadVertexBuffer(triangles);
        }
        // Doubling spares later rebuilds: 300 pieces make room for 600, within 256 and MostPieces.
        capacity = Math.Min(MostPieces, Math.Max(256, pieces * 2));
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, capacity * 4 * sizeof(FlatVertex), true);
        Vertices.Describe(0, sizeof(FlatVertex), 3, 2, 4);
        var indices = new ushort[capacity * 6];
        ReadOnlySpan<int> corner = [0, 1, 2, 0, 2, 3];
        // A piece is two triangles over its four corners: index 7 is the second corner of the
        // second piece, vertex 5. The highest vertex, 65531, still fits.
        for (var i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + corner[i % 6]);
        fixed (ushort* start = indices) triangles = Rlgl.LoadVertexBufferElement(start, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }
}
