using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;
using SkiaSharp;

namespace Dravik.Engine.Text;

/// <summary>
/// The files of the program's own font. They come inside of an assembly, which is only read, never loaded: its resource
/// holds the length of an index, the index, then the files.
/// </summary>
static class InterFont
{
    const string Container = "fonts/Inter", Archive = "!AvaloniaResources";

    public static unsafe SKData File(string weight)
    {
        // The stream lies over the program's own file in memory: nothing is copied.
        using var stream = (UnmanagedMemoryStream?)typeof(InterFont).Assembly.GetManifestResourceStream(Container)
            ?? throw new InvalidOperationException($"The program was built without its font ({Container}).");
        using var image = new PEReader(stream.PositionPointer, (int)stream.Length);
        var archive = FindArchive(image);
        using var reader = new BinaryReader(new UnmanagedMemoryStream(archive.CurrentPointer, archive.RemainingBytes), Encoding.UTF8);
        var files = 4 + reader.ReadInt32();
        reader.ReadInt32();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (name, start, length) = (reader.ReadString(), files + reader.ReadInt32(), reader.ReadInt32());
            if (name == $"/Assets/Inter-{weight}.ttf") return SKData.Create((nint)archive.CurrentPointer + start, length);
        }
        throw new ArgumentException($"The font has no weight {weight}.", nameof(weight));
    }

    static BlobReader FindArchive(PEReader image)
    {
        var metadata = image.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (metadata.GetString(resource.Name) != Archive) continue;
            var section = image.GetSectionData(image.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
            var reader = section.GetReader((int)resource.Offset, section.Length - (int)resource.Offset);
            var length = reader.ReadInt32();
            return section.GetReader((int)resource.Offset + reader.Offset, length);
        }
        throw new InvalidOperationException($"No '{Archive}' in {Container}.");
    }
}
