/*
 * Turns the current stage and the interface into graphics calls. Draw is the way in for a frame:
 * it clears the window, draws the scene directly or through a larger canvas, and lays the
 * interface on top. DrawStage does the work for any stage, and first uploads what has changed,
 * since DrawBatch relies on the buffer that Upload leaves in the batch's Handle. Surface shaders
 * are loaded at first use and kept by name. All quads, of the world or the interface, go through
 * the one WindowFlats, which each Draw of it empties again.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Raylib_cs;
using Color = Dravik.Engine.Maths.Color;

namespace Dravik.Engine.Hosts;

/// <summary>How a stage is seen and lit.</summary>
/// <param name="Scale">Pixels of a unit at a distance of one.</param>
readonly record struct View(
    Vector3 Position, Quaternion Rotation, Matrix4x4 ToClip, float Scale, Vector3 ToLight, Color LightColor, bool HasFog);

/// <summary>
/// Draws a frame: solid meshes, the backdrop behind them, what lets light through, then the interface. All matrices
/// come from the engine's left-handed world; nothing here uses Raylib's own cameras.
/// </summary>
sealed unsafe class WindowRenderer
{
    /// <summary>
    /// WindowFlats binds its textures to slot 0, so this one stays apart.
    /// </summary>
    const int OcclusionSlot = 1;
    /// <summary>
    /// How far the eye may move, in units of the world, before an unchanged batch is sorted and
    /// written again.
    /// </summary>
    const float SortsAgainAfter = 0.5f;

    /// <summary>Pixels of a unit from which on small roundings are seen.</summary>
    const float FineFrom = 110;

    readonly Dictionary<string, WindowShader> surfaces = [];
    readonly Queue<string> unusedSurfaces;
    readonly WindowShader backdrop = WindowShader.Load("backdrop");
    readonly WindowFlats flats = new();
    readonly FlatDrawing drawing = new();
    readonly List<Quad> quads = [];
    readonly uint wholeWindow;
    /// <summary>
    /// Canvas pixels along one window pixel: above 1 only while DrawFine draws the scene.
    /// </summary>
    int grain = 1;

    public WindowRenderer(IEnumerable<string> readySurfaces)
    {
        unusedSurfaces = new(readySurfaces);
        wholeWindow = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(wholeWindow);
        // One triangle that covers the window: its long side runs from (3, -1) to (-1, 3) and
        // passes through the corner (1, 1).
        Vector2* corners = stackalloc Vector2[] { new(-1, -1), new(3, -1), new(-1, 3) };
        Rlgl.LoadVertexBuffer(corners, 3 * sizeof(Vector2), false);
        Vertices.Describe(0, sizeof(Vector2), 2);
        Rlgl.DisableVertexArray();
        // Raylib remembers the mode of an earlier window and would skip setting it for this one.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        // Stays set from here on, so colours must come already multiplied by their alpha, as
        // FlatDrawing.Premultiplied gives them.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    /// <param name="isFine">Smoothes every edge of the scene whatever the driver offers. Too slow for play.</param>
    public void Draw(bool isFine = false)
    {
        WindowMesh.Clean();
        ObjectPhotographer.TakeNext(this);
        // One shader a frame spreads the cost of loading. A surface already in use costs only a
        // lookup.
        if (unusedSurfaces.TryDequeue(out var surface)) ShaderOf(surface);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        if (Camera.Main is { } camera)
        {
            if (isFine) DrawFine(camera);
            else DrawScene(camera);
        }
        DrawInterface();
    }

    /// <summary>Nothing but one call for each batch, as it is: what a frame is measured against.</summary>
    public void DrawBare()
    {
        // Uploads nothing, so each solid batch must have its buffer from an earlier Draw.
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
        if (Camera.Main is not { } camera) return;
        var view = ViewOf(camera);
        foreach (var batch in Stage.Current.Solid) DrawBatch(batch, Stage.Current, view);
        Rlgl.DisableVertexArray();
    }

    public void DrawStage(Stage stage, in View view, Camera? withBackdrop = null)
    {
        drawing.Begin(view.Position, view.Rotation);
        stage.Prepare(drawing);
        var hasChanged = false;
        // The compound assignment runs Upload for every batch; a short-circuiting "or" would skip
        // those after the first change.
        foreach (var batch in stage.Solid) hasChanged |= Upload(batch, view, isTransparent: false);
        foreach (var batch in stage.Transparent) Upload(batch, view, isTransparent: true);
        // Occlusion is made from solid batches alone, so a change in the transparent ones doesn't
        // count.
        if (hasChanged) stage.Occlusion.Fill(stage.Solid);

        Rlgl.ActiveTextureSlot(OcclusionSlot);
        Rlgl.EnableTexture(WindowTexture.Of(stage.Occlusion, hasChanged));
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        foreach (var batch in stage.Solid) DrawBatch(batch, stage, view);
        // After the solid batches but before blending starts, so that transparent ones mix with
        // the backdrop.
        if (withBackdrop != null) DrawBackdrop(withBackdrop);
        Rlgl.EnableColorBlend();
        foreach (var batch in stage.Transparent) DrawBatch(batch, stage, view);
        Rlgl.DisableVertexArray();
        // Pieces with an Order above zero are drawn without regard to depth.
        foreach (var piece in drawing.Sorted())
            flats.Add(WindowTexture.Of(piece.Texture), null, piece.Order > 0, piece.A, piece.B, piece.C, piece.D);
        flats.Draw(view.ToClip);
        Rlgl.DisableDepthTest();
    }

    /// <summary>For what is drawn only once: the shaders that it alone needed are given back.</summary>
    public void DrawStageOnce(Stage stage, in View view)
    {
        var known = surfaces.Keys.ToList();
        DrawStage(stage, view);
        // The list is a copy, because the loop removes from the dictionary it was taken from.
        // Shaders known before the call stay loaded.
        foreach (var surface in surfaces.Keys.Except(known).ToList())
            if (surfaces.Remove(surface, out var shader)) shader.Unload();
    }

    /// <summary>Covers the open canvas or the window with a texture.</summary>
    public void Fill(uint texture)
    {
        // The corners are already in clip space, from -1 to 1, which is why the matrix is the
        // identity.
        flats.Add(texture, null, true,
            new(new(-1, -1, 0), new(0, 0), Vector4.One), new(new(-1, 1, 0), new(0, 1), Vector4.One),
            new(new(1, 1, 0), new(1, 1), Vector4.One), new(new(1, -1, 0), new(1, 0), Vector4.One));
        Rlgl.EnableColorBlend();
        flats.Draw(Matrix4x4.Identity);
    }

    void DrawScene(Camera camera) => DrawStage(Stage.Current, ViewOf(camera), camera);

    /// <summary>
    /// An orthographic view has the same scale at any distance. Infinity stands for that, and keeps
    /// Upload from choosing a simpler mesh. Without a light the direction is up and the colour
    /// black.
    /// </summary>
    static View ViewOf(Camera camera)
    {
        var light = DirectionalLight.Main;
        return new(
            camera.Transform.Position, camera.Transform.Rotation, camera.View * camera.Projection * PortraitInWindow,
            camera.IsOrthographic ? float.PositiveInfinity : camera.Projection.M22 * Screen.Height / 2,
            light == null ? Vector3.UnitY : -light.Transform.Forward, light == null ? Color.Black : light.Color * light.Intensity,
            SceneLighting.Fog);
    }

    void DrawFine(Camera camera)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // A window of 540 by 960 is drawn at 2160 by 3840. Larger windows are only doubled, which
        // limits the memory that the canvas takes.
        var finer = Math.Max(width, height) <= 2048 ? 4 : 2;
        using var canvas = new WindowCanvas(width * finer, height * finer);
        canvas.Open();
        grain = finer;
        DrawScene(camera);
        grain = 1;
        // Close goes back to the window and makes the mipmaps that Fill needs to shrink the
        // picture smoothly. The canvas must live until Fill has drawn it.
        canvas.Close();
        Fill(canvas.Texture);
    }

    /// <summary>Says whether anything has changed.</summary>
    static bool Upload(MeshBatch batch, in View view, bool isTransparent)
    {
        var hasChanged = batch.Refresh();
        var buffer = batch.Handle as WindowBatch;
        var eye = view.Position;
        // A move of the eye alone can lead to a new sorting, but the result is still false then,
        // so the occlusion isn't filled again.
        if (!hasChanged && buffer != null && Vector3.Distance(buffer.Eye, eye) < SortsAgainAfter) return false;

        var instances = batch.SortedFrom(eye, isTransparent);
        var body = batch.Mesh;
        // Solid instances come nearest first, transparent ones nearest last. The batch needs at
        // least one.
        var nearest = Vector3.Distance(eye, instances[isTransparent ? ^1 : 0].Place(body.Bounds.Center));
        // Each simpler mesh halves the limit: a scale of 960 at distance 12 gives 80 pixels a
        // unit, under 110 but not under 55, so one step is taken. At distance zero the mesh stays
        // as it is.
        for (var limit = FineFrom; body.Simpler != null && view.Scale / nearest < limit; limit /= 2) body = body.Simpler;
        if (buffer == null || buffer.Capacity < batch.Count || buffer.Body != body)
        {
            buffer?.Dispose();
            // Spare room lets a growing batch keep its buffer: 20 instances get space for 30.
            batch.Handle = buffer = new(body, Math.Max(16, batch.Count * 3 / 2));
        }
        buffer.Write(instances, eye);
        return hasChanged;
    }

    void DrawBatch(MeshBatch batch, Stage stage, in View view)
    {
        Prepare(batch, stage.Occlusion, view);
        ((WindowBatch)batch.Handle!).Draw(batch.Count);
    }

    void Prepare(MeshBatch batch, Occlusion occlusion, in View view)
    {
        var (mesh, material) = (batch.Mesh, batch.Material);
        var shader = ShaderOf(material.Surface);
        shader.Use();
        shader.Set("toClip", view.ToClip);
        shader.Set("eye", view.Position);
        shader.Set("toLight", view.ToLight);
        shader.Set("lightColor", view.LightColor);
        shader.Set("ambientColor", SceneLighting.Ambient);
        shader.Set("meshCenter", mesh.Bounds.Center);
        shader.Set("meshExtents", mesh.Bounds.Extents);
        shader.SetSlot("fullness", OcclusionSlot);
        // The last component is the inverse of the cell size, so cells of 0.5 give 2.
        shader.Set("fullnessCorner", new Vector4(occlusion.Corner, 1 / occlusion.CellSize));
        shader.Set("fullnessCount", (Vector3)occlusion.Count);
        shader.Set("fogColor", SceneLighting.FogColor);
        // Zero in the first component means no fog, so the modes are shifted up by one.
        shader.Set("fog", new Vector4(
            view.HasFog ? 1 + (int)SceneLighting.FogMode : 0, SceneLighting.FogDensity, SceneLighting.FogStart, SceneLighting.FogEnd));
        // Set last, so a material's number takes the place of a value above with the same name.
        foreach (var (name, value) in material.Numbers) shader.Set(name, value);
    }

    WindowShader ShaderOf(string surface) =>
        surfaces.TryGetValue(surface, out var shader) ? shader : surfaces[surface] = WindowShader.LoadSurface(surface);

    void DrawBackdrop(Camera camera)
    {
        backdrop.Use();
        backdrop.Set("top", camera.BackgroundTop);
        backdrop.Set("bottom", camera.BackgroundBottom);
        backdrop.Set("grain", new Vector3(grain));
        Rlgl.EnableVertexArray(wholeWindow);
        Rlgl.DrawVertexArray(0, 3);
    }

    void DrawInterface()
    {
        Interface.Draw(quads);
        if (quads.Count == 0) return;
        ObjectPhotographer.Film(this);
        var window = Screen.Window;
        foreach (var quad in quads)
        {
            var color = FlatDrawing.Premultiplied(quad.Color);
            var (min, max) = (quad.Source.Min, quad.Source.Max);
            // WindowFlats counts clips from the window's lower left corner, the quads from the
            // portrait screen's. With the window beginning at X = -200, a clip at 10 moves to 210.
            var clip = quad.Clip is { } rect ? rect with { X = rect.X - window.X, Y = rect.Y - window.Y } : (Rect?)null;
            flats.Add(WindowTexture.Of(quad.Texture), clip, true,
                new(new(quad.A, 0), new(min.X, max.Y), color), new(new(quad.B, 0), min, color),
                new(new(quad.C, 0), new(max.X, min.Y), color), new(new(quad.D, 0), max, color));
        }
        Rlgl.EnableColorBlend();
        // Moves the window's centre to zero and its edges to -1 and 1: with a width of 800 around
        // 270, X = 670 becomes 1.
        flats.Draw(Matrix4x4.CreateTranslation(-window.Center.X, -window.Center.Y, 0)
            * Matrix4x4.CreateScale(2 / window.Width, 2 / window.Height, 1));
    }

    /// <summary>Puts the portrait screen's picture at its place in the window, so that the scene goes on beside it.</summary>
    static Matrix4x4 PortraitInWindow
    {
        get
        {
            // Applied after the projection. A screen 540 wide in a window of 1080 is scaled by
            // 0.5. The shift stands in the last row, where it is multiplied by w and so survives
            // the perspective division.
            var (window, middle) = (Screen.Window, Screen.Size / 2);
            var shift = (middle - window.Center) * 2 / window.Size;
            return new(
                Screen.Width / window.Width, 0, 0, 0,
                0, Screen.Height / window.Height, 0, 0,
                0, 0, 1, 0,
                shift.X, shift.Y, 0, 1);
        }
    }
}
