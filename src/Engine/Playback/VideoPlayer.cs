using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Playback;

/// <summary>An authored view that moves by itself, and the seconds after which it has shown all it has.</summary>
public sealed record VideoClip(string Blueprint, [property: Range(0.1, 600)] float Length);

/// <summary>Shows a clip below its object. Every run begins with a new copy of it.</summary>
public sealed class VideoPlayer : Component, IUpdated
{
    SceneObject? shown;
    float time;

    public event Action? Prepared;
    public event Action<string>? Failed;

    /// <summary>The clip has played to its end. It stays in sight until the next run.</summary>
    public event Action? Ended;

    public VideoClip? Clip
    {
        get;
        set
        {
            Stop();
            field = value;
        }
    }

    /// <summary>A copy waits for its run, or is in it.</summary>
    public bool IsPrepared { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>Builds the clip and answers in the next frame.</summary>
    public void Prepare() => MainThread.Post(Build);

    /// <summary>A clip that plays goes on.</summary>
    public void Play()
    {
        if (!IsPrepared) Build();
        IsPlaying = IsPrepared;
        shown?.SetActive(true);
    }

    public void Stop()
    {
        shown?.Destroy();
        shown = null;
        IsPrepared = false;
        IsPlaying = false;
        time = 0;
    }

    protected override void OnDisabled() => Stop();

    void IUpdated.Update()
    {
        if (!IsPlaying || (time += Clock.DeltaTime) < Clip!.Length) return;
        IsPlaying = IsPrepared = false;
        Ended?.Invoke();
    }

    void Build()
    {
        if (!IsPrepared)
        {
            Stop();
            if (Clip == null || Blueprints.Find(Clip.Blueprint) is not { } blueprint)
            {
                Failed?.Invoke($"There is no clip \"{Clip?.Blueprint}\".");
                return;
            }
            (shown, IsPrepared) = (blueprint.Instantiate(Transform, active: false), true);
        }
        Prepared?.Invoke();
    }
}
