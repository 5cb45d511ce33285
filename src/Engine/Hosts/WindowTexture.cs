/*
 * Turns pictures and occlusion grids into textures on the graphics card and returns their ids for
 * drawing. Both forms of Of keep the result in the Handle of the object they are given, so later
 * calls find it there instead of uploading again. A texture with neither handle nor pixels gets a
 * shared white pixel, which is made on first use.
 */
using Dravik.Engine.Drawing;
using Raylib_cs;
using SkiaSharp;
using Texture = Dravik.Engine.Drawing.Texture;

namespace Dravik.Engine.Hosts;

/// <summary>Pixels on the graphics card.</summary>
sealed class WindowTexture(uint id) : IDisposable
{
    /// <summary>
    /// Zero means not made yet. Forget sets it back so that the next use makes a new pixel instead
    /// of returning an id that went with the window.
    /// </summary>
    static uint white;

    (int, int) size;

    /// <summary>Uploads what is drawn for the first time and lets go of its pixels.</summary>
    public static uint Of(Texture texture)
    {
        if (texture.Handle is WindowTexture known) return known.Id;
        if (texture.Handle is WindowCanvas canvas) return canvas.Texture;
        if (texture.Pixels is not { } pixels) return White;
        var id = Upload(pixels);
        // From here on the handle answers for the texture. The bitmap is disposed and the
        // reference cleared, so the pixels can't be read back from it.
        texture.Handle = new WindowTexture(id);
        pixels.Dispose();
        texture.Pixels = null;
        return id;
    }

    public uint Id => id;

    /// <summary>The window closes, and all that it holds goes with it.</summary>
    public static void Forget() => white = 0;

    public void Dispose() => Rlgl.UnloadTexture(id);

    /// <summary>How full space is: two bytes a cell. The picture is made anew when the space has another size.</summary>
    public static unsafe uint Of(Occlusion occlusion, bool hasChanged)
    {
        // Unchanged cells need no upload, but without a texture of this class the code goes on
        // even when nothing has changed.
        if (!hasChanged && occlusion.Handle is WindowTexture same) return same.Id;
        var (width, height) = (occlusion.Width, occlusion.Height);
        fixed (byte* cells = occlusion.Cells)
        {
            // With the same size the cells are overwritten in place and the id stays valid.
            // Otherwise the old handle is disposed before a new texture takes its place.
            if (occlusion.Handle is WindowTexture known && known.size == (width, height))
            {
                Rlgl.UpdateTexture(known.Id, 0, 0, width, height, PixelFormat.UncompressedGrayAlpha, cells);
                return known.Id;
            }
            occlusion.Handle?.Dispose();
            var id = Rlgl.LoadTexture(cells, width, height, PixelFormat.UncompressedGrayAlpha, 1);
            Smooth(id);
            occlusion.Handle = new WindowTexture(id) { size = (width, height) };
            return id;
        }
    }

    static unsafe uint White
    {
        get
        {
            // All 32 bits set make four bytes of 255: opaque white.
            var pixel = uint.MaxValue;
            return white != 0 ? white : white = Rlgl.LoadTexture(&pixel, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        }
    }

    static unsafe uint Upload(SKBitmap pixels)
    {
        // Other layouts are converted to the four bytes a pixel that the upload names. The copy
        // has the right type, so the call repeats just once, and it is disposed after the upload.
        if (pixels.ColorType != SKColorType.Rgba8888)
        {
            using var copy = pixels.Copy(SKColorType.Rgba8888);
            return Upload(copy);
        }
        var id = Rlgl.LoadTexture((void*)pixels.GetPixels(), pixels.Width, pixels.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(id);
        return id;
    }

    /// <summary>
    /// Blends between neighbouring pixels when scaled, and clamps at the borders so that the
    /// opposite edge doesn't bleed in.
    /// </summary>
    public static void Smooth(uint id)
    {
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
