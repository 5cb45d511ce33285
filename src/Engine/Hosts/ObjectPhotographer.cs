/*
 * Draws scene objects into textures for the interface. TakeNext serves the waiting pictures: it
 * builds the object on a stage aside, draws it enlarged and shrinks the result into the texture
 * that the picture keeps. Film keeps the shown models up to date and redraws one only when its
 * size, its projection or its stage has changed. Both draw through the window's renderer into a
 * WindowCanvas.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Logging;
using Dravik.Engine.Ui;
using Raylib_cs;
using Color = Dravik.Engine.Maths.Color;

namespace Dravik.Engine.Hosts;

/// <summary>Makes the textures of pictures that show scene objects by themselves.</summary>
static class ObjectPhotographer
{
    /// <summary>
    /// A picture of 100 pixels is drawn with 400 a side, 16 drawn pixels for each final one.
    /// </summary>
    const int Finer = 4;
    const float Filled = 0.94f;
    /// <summary>
    /// Given in the camera's axes and turned along with it, so the light comes from the same side
    /// of the picture at any camera angle.
    /// </summary>
    static readonly Vector3 towardsLight = Vector3.Normalize(new(-0.42f, 0.85f, -0.62f));

    /// <summary>One a frame, so that a page full of them opens at once.</summary>
    public static void TakeNext(WindowRenderer renderer)
    {
        if (ObjectPicture.Wanted is not [var picture, ..] wanted) return;
        // Taken off the list before drawing, so a picture that throws isn't tried again in each
        // frame.
        wanted.RemoveAt(0);
        using var large = new WindowCanvas(picture.Pixels * Finer, picture.Pixels * Finer);
        large.Open();
        try
        {
            Stage.Aside(stage => Draw(picture, stage, renderer));
        }
        catch (Exception error)
        {
            Log.Error($"The picture \"{picture.Key}\" can't be drawn", error);
        }
        // Reached after an error too: the picture then gets whatever was drawn until then.
        large.Close();
        var small = new WindowCanvas(picture.Pixels, picture.Pixels);
        small.Open();
        renderer.Fill(large.Texture);
        small.Close();
        picture.Take(new(null) { Handle = small.Release() });
    }

    /// <summary>Draws the models in the interface that have changed.</summary>
    public static void Film(WindowRenderer renderer)
    {
        foreach (var image in ModelImage.Shown)
        {
            if (image.Pixels == default) continue;
            var canvas = image.Texture.Handle as WindowCanvas;
            var toClip = image.ToClip;
            // True also where there is no canvas yet. A new canvas is empty, so it is drawn
            // whether or not the stage has changed.
            if (canvas?.Size != image.Pixels)
            {
                canvas?.Dispose();
                image.Texture.Handle = canvas = new(image.Pixels.X, image.Pixels.Y);
            }
            else if (toClip == image.DrawnWith && !image.Stage.HasChanged)
            {
                continue;
            }
            image.DrawnWith = toClip;
            var rotation = image.CameraRotation;
            canvas.Open();
            renderer.DrawStage(image.Stage, new(image.Eye, rotation, toClip, float.PositiveInfinity, rotation.Rotate(towardsLight), Color.White, false));
            WindowCanvas.Leave();
            WindowTexture.Smooth(canvas.Texture);
        }
    }

    static void Draw(ObjectPicture picture, Stage stage, WindowRenderer renderer)
    {
        var made = new Blueprint(picture.Key, picture.Author).Instantiate();
        try
        {
            var rotation = Rotations.Euler(picture.CameraAngles);
            var (center, half) = Frame(stage, Quaternion.Conjugate(rotation));
            // The eye stands 8 halves before the middle. The matrix divides depth by 8 halves and
            // takes off 1, so the middle lands at 0 and the visible depth ends 16 halves from the
            // eye.
            var eye = rotation.Rotate(center - new Vector3(0, 0, half * 8));
            // Textures begin at the top, the canvas begins at the bottom: the picture is drawn upside down.
            var toClip = Camera.ViewFrom(eye, rotation) * new Matrix4x4(
                1 / half, 0, 0, 0,
                0, -1 / half, 0, 0,
                0, 0, 1 / (half * 8), 0,
                0, 0, -1, 1);
            // Drawing upside down reverses the winding of the triangles, so the other side is
            // culled. The finally block sets it back for whatever is drawn next.
            Rlgl.SetCullFace(0);
            renderer.DrawStageOnce(stage, new(
                eye, rotation, toClip, float.PositiveInfinity, rotation.Rotate(towardsLight), Color.White, false));
        }
        finally
        {
            Rlgl.SetCullFace(1);
            made.DestroyNow();
        }
    }

    /// <summary>The middle of what there is, in the camera's turn, and half the height that shows all of it.</summary>
    static (Vector3 Center, float Half) Frame(Stage stage, Quaternion turn)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var batch in stage.Solid.Concat(stage.Transparent))
        {
            batch.Refresh();
            foreach (var instance in batch.Instances)
                foreach (var vertex in batch.Mesh.Vertices)
                {
                    var point = turn.Rotate(instance.Place(vertex));
                    (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
                }
        }
        // Without a vertex the box is still inside out, and its size would be useless; a half of 1
        // keeps the divisions in Draw valid.
        if (min.X > max.X) return (default, 1);
        var size = max - min;
        // A size of 2 × 1 × 1 gives 2 / 2 / 0.94 = 1.06, so the object fills 94% of the width.
        // Depth counts an eighth because the view reaches 8 halves to either side of the middle.
        return ((min + max) / 2, MathF.Max(MathF.Max(size.X, size.Y), size.Z / 8) / 2 / Filled);
    }
}
