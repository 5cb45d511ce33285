/*
 * Writes one picture as an .ico file with eight sizes. The images are encoded before anything is
 * written, because the list at the front states the length and place of each. List and images must
 * keep the same order.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>An icon as Windows reads it: a list of sizes, then a PNG file for each.</summary>
static class IconFile
{
    const int HeaderLength = 6, EntryLength = 16;

    static readonly int[] edges = [16, 20, 24, 32, 40, 48, 64, 256];

    public static void Write(string file, Picture picture)
    {
        var images = edges.Select(edge => Encode(picture, edge)).ToArray();
        using var writer = new BinaryWriter(File.Create(file));
        Write(0, 1, edges.Length);
        // The first image follows the header and eight entries: 6 + 16 * 8 = 134. Each next one
        // starts where the last ends.
        var place = HeaderLength + EntryLength * edges.Length;
        foreach (var (edge, image) in edges.Zip(images))
        {
            // An edge of 256 pixels is written as 0.
            Write((byte)edge | (byte)edge << 8, 0, 1, 32);
            writer.Write(image.Length);
            writer.Write(place);
            place += image.Length;
        }
        foreach (var image in images) writer.Write(image);

        // Writes 16-bit words, low byte first. Length and place are 32-bit fields and go to the
        // writer directly.
        void Write(params ReadOnlySpan<int> words)
        {
            foreach (var word in words) writer.Write((ushort)word);
        }
    }

    static byte[] Encode(Picture picture, int edge)
    {
        using var pixels = picture.ToIcon(edge);
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
