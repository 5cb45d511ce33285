using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Playback;

/// <summary>A film of pictures of content/pictures, by their names.</summary>
public sealed record VideoClip(float FramesPerSecond, params string[] Frames);

/// <summary>Shows a clip in the image of its object.</summary>
public sealed class VideoPlayer : Component, IUpdated
{
    Picture[]? frames;
    double time;

    public event Action? Prepared;
    public event Action<string>? Failed;

    /// <summary>The clip has played to its end.</summary>
    public event Action? Ended;

    public VideoClip? Clip
    {
        get;
        set
        {
            Stop();
            (field, frames) = (value, null);
        }
    }

    public bool IsLooping { get; set; }
    public bool IsPrepared => frames != null;
    public bool IsPlaying { get; private set; }

    /// <summary>Loads the pictures and answers in the next frame.</summary>
    public void Prepare() => MainThread.Post(Load);

    public void Play()
    {
        if (!IsPrepared) Load();
        IsPlaying = IsPrepared;
        if (IsPlaying) Show();
    }

    public void Pause() => IsPlaying = false;
    public void Stop() => (IsPlaying, time) = (false, 0);

    protected override void OnDisabled() => Stop();

    void IUpdated.Update()
    {
        if (!IsPlaying) return;
        time += Clock.UnscaledDeltaTime;
        if (time * Clip!.FramesPerSecond < frames!.Length)
        {
            Show();
            return;
        }
        (IsPlaying, time) = (IsLooping, 0);
        Ended?.Invoke();
    }

    void Show() => SceneObject.GetOrAdd<Image>().Picture = frames![(int)(time * Clip!.FramesPerSecond)];

    void Load()
    {
        if (Clip is not { FramesPerSecond: > 0, Frames.Length: > 0 })
        {
            Failed?.Invoke("There is nothing to play.");
        }
        else if (Array.Find(Clip.Frames, name => Picture.Find(name) == null) is { } missing)
        {
            Failed?.Invoke($"The picture \"{missing}\" is missing.");
        }
        else
        {
            frames = Array.ConvertAll(Clip.Frames, name => Picture.Find(name)!);
            Prepared?.Invoke();
        }
    }
}
