using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;

namespace Dravik.Engine.Text;

/// <summary>
/// The files of the program's own font. They come inside of an assembly, which is only read, never loaded: its resource
/// holds the length of an index, the index, then the files.
/// </summary>
static class InterFont
{
    const string Container = "fonts/Inter", Archive = "!AvaloniaResources";

    static readonly Lazy<Dictionary<string, byte[]>> files = new(Read);

    public static byte[] File(string weight) => files.Value[$"/Assets/Inter-{weight}.ttf"];

    static Dictionary<string, byte[]> Read()
    {
        using var stream = typeof(InterFont).Assembly.GetManifestResourceStream(Container)
            ?? throw new InvalidOperationException($"The program was built without its font ({Container}).");
        using var image = new PEReader(stream);
        var archive = FindArchive(image);
        var reader = new BinaryReader(new MemoryStream(archive), Encoding.UTF8);
        var files = 4 + reader.ReadInt32();
        reader.ReadInt32();
        var count = reader.ReadInt32();
        var result = new Dictionary<string, byte[]>(count);
        for (var i = 0; i < count; i++)
        {
            var name = reader.ReadString();
            var start = files + reader.ReadInt32();
            var length = reader.ReadInt32();
            if (name.EndsWith(".ttf", StringComparison.Ordinal)) result[name] = archive[start..(start + length)];
        }
        return result;
    }

    static byte[] FindArchive(PEReader image)
    {
        var metadata = image.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (metadata.GetString(resource.Name) != Archive) continue;
            var section = image.GetSectionData(image.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
            var reader = section.GetReader((int)resource.Offset, section.Length - (int)resource.Offset);
            return reader.ReadBytes(reader.ReadInt32());
        }
        throw new InvalidOperationException($"No '{Archive}' in {Container}.");
    }
}
