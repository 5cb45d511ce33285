/*
 * Works out how long a sound lasts from its header bytes, without decoding it. LengthOf reads a
 * name once, picks the parser by the first bytes and keeps the answer, the 0 of a missing sound
 * included. Data that is neither OGG nor RIFF has length 0.
 */
using System.Buffers.Binary;
using Dravik.Engine.Assets;

namespace Dravik.Engine.Sound;

/// <summary>The shipped sounds and how long they are, read from WAV and OGG files without playing them.</summary>
static class SoundFiles
{
    static readonly Dictionary<string, float> lengths = [];

    public static byte[]? Read(string name) => Content.Bytes($"sounds/{name}");

    public static float LengthOf(string name)
    {
        if (lengths.TryGetValue(name, out var length)) return length;
        var data = Read(name);
        return lengths[name] = data == null ? 0 : IsOgg(data) ? LengthOfOgg(data) : LengthOfWav(data);
    }

    public static bool IsOgg(ReadOnlySpan<byte> data) => data.StartsWith("OggS"u8);

    /// <summary>
    /// Walks the chunks behind the 12 header bytes. The format has to come before the data: 352800
    /// bytes at 176400 a second are 2 seconds.
    /// </summary>
    internal static float LengthOfWav(ReadOnlySpan<byte> data)
    {
        if (!data.StartsWith("RIFF"u8)) return 0;
        var bytesPerSecond = 0;
        for (var place = 12; place + 8 <= data.Length;)
        {
            var kind = data.Slice(place, 4);
            var size = BinaryPrimitives.ReadInt32LittleEndian(data[(place + 4)..]);
            if (kind.SequenceEqual("fmt "u8) && place + 20 <= data.Length)
                bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(data[(place + 16)..]);
            if (kind.SequenceEqual("data"u8))
                return bytesPerSecond <= 0 ? 0 : (float)Math.Clamp(size, 0, data.Length - place - 8) / bytesPerSecond;
            if (size < 0) break;
            // Chunks are padded to an even length: after a size of 5 the next one starts 14 bytes
            // on.
            place += 8 + size + size % 2;
        }
        return 0;
    }

    /// <summary>The last page says how many samples there are, the first one how many a second has.</summary>
    internal static float LengthOfOgg(ReadOnlySpan<byte> data)
    {
        var (start, last) = (data.IndexOf("\u0001vorbis"u8), data.LastIndexOf("OggS"u8));
        if (start < 0 || start + 16 > data.Length || last < 0 || last + 14 > data.Length) return 0;
        // The rate follows 7 bytes of marker, 4 of version and 1 of channels.
        var rate = BinaryPrimitives.ReadInt32LittleEndian(data[(start + 12)..]);
        return rate <= 0 ? 0 : (float)((double)BinaryPrimitives.ReadInt64LittleEndian(data[(last + 6)..]) / rate);
    }
}
