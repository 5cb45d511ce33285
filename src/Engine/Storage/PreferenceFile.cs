using System.Text.Json;
using System.Text.Json.Serialization;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Storage;

/// <summary>The file of a store, a copy of what it held before the last write, and what others put in its place meanwhile.</summary>
sealed class PreferenceFile(string path)
{
    readonly string path = Path.GetFullPath(path), previous = Path.GetFullPath(path) + ".previous", replaced = Path.GetFullPath(path) + ".replaced";
    byte[]? lastContent;
    bool lacksPrevious;

    /// <summary>
    /// The values of the newest copy that is sound, and the copies that were read and aren't. One that can't be read is an
    /// error, for an older one would be written over it. Nothing is changed.
    /// </summary>
    public (Dictionary<string, object>? Values, List<string> Damaged) Read()
    {
        List<string> damaged = [];
        foreach (var copy in (string[])[path, previous])
        {
            if (SafeFile.Read(copy) is not { } content) continue;
            try
            {
                var values = Parse(content);
                lastContent = content;
                return (values, damaged);
            }
            catch (Exception error)
            {
                Log.Error($"{copy} is damaged", error);
                damaged.Add(copy);
            }
        }
        return (null, damaged);
    }

    public void Write(Dictionary<string, object> values)
    {
        var content = new Content(Of<int>(), Of<float>(), Of<string>());
        var bytes = JsonSerializer.SerializeToUtf8Bytes(content, json);
        SafeFile.Write(path, bytes, beforeSwap: KeepOld);
        lastContent = bytes;

        Dictionary<string, T> Of<T>() => values.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value);
    }

    /// <summary>What the game wrote is there under a name that it reads, before what others put in its place is renamed.</summary>
    void KeepOld()
    {
        KeepPrevious();
        if (!HoldsOurs()) SafeFile.Rename(path, replaced);
    }

    /// <summary>Progress is saved without it, too. While the file itself is missing it is the only copy, and stays.</summary>
    void KeepPrevious()
    {
        try
        {
            if (lastContent != null && File.Exists(path)) SafeFile.Write(previous, lastContent);
            lacksPrevious = false;
        }
        catch (Exception error) when (error.IsRefusal())
        {
            if (!lacksPrevious) Log.Warn($"{path} is saved without a copy of what it held before: {error.Message}");
            lacksPrevious = true;
        }
    }

    /// <summary>False when another file was copied here, maybe from another computer, or is on its way.</summary>
    bool HoldsOurs()
    {
        try
        {
            return SafeFile.Read(path) is not { } content || (lastContent != null && content.AsSpan().SequenceEqual(lastContent));
        }
        catch (Exception error) when (error.IsRefusal())
        {
            return false;
        }
    }

    public override string ToString() => path;

    // The kind of a value shows in its list: in JSON alone, 1 and 1.0 are the same number.
    sealed record Content(Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Strings);

    static readonly JsonSerializerOptions json = new()
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    static Dictionary<string, object> Parse(byte[] bytes)
    {
        var content = JsonSerializer.Deserialize<Content>(bytes, json) ?? throw new JsonException("The file holds no record.");
        var values = new Dictionary<string, object>();
        foreach (var (key, value) in content.Ints) values[key] = value;
        foreach (var (key, value) in content.Floats) values[key] = value;
        foreach (var (key, value) in content.Strings) values[key] = value ?? "";
        return values;
    }
}
