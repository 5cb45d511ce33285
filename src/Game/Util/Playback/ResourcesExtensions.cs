using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Util.Values;

namespace Dravik.Util.Playback;

public static class ResourcesExtensions
{
    /// <summary>A blueprint, picture or sound by its name, or a shipped file as text or bytes. Answers in the next frame.</summary>
    public static async Task<Optional<T>> LoadAsync<T>(string resourcePath) where T : class
    {
        await Task.Yield();
        return Find(typeof(T), resourcePath) is T asset ? Optional<T>.Some(asset) : Optional<T>.None;
    }

    static object? Find(Type type, string name)
    {
        if (type == typeof(Blueprint)) return Blueprints.Find(name);
        if (type == typeof(AudioClip)) return new AudioClip(name) is { Length: > 0 } clip ? clip : null;
        if (type == typeof(string)) return Content.Text(name);
        return type == typeof(byte[]) ? Content.Bytes(name) : Picture.Find(name);
    }
}
