/*
 * Moves a time forward each frame and has every track of the timeline process the step from the
 * old time to the new one. Playing, paused and stopped are told apart by IsPlaying and isPaused,
 * which are never both set. Stopped is raised when a playing or paused run ends, not on a pause.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Playback;

/// <summary>Plays a timeline on the objects bound to its tracks. Switched off or destroyed, it stops.</summary>
public sealed class Director : Component, IUpdated
{
    readonly Dictionary<Track, object> bindings = [];
    bool isPaused;

    public event Action? Stopped;

    public Timeline? Timeline { get; set; }
    public double Time { get; private set; }

    /// <summary>Of this run; the next one begins at 1 again.</summary>
    public double Speed { get; set; } = 1;
    public bool IsPlaying { get; private set; }

    public void Bind(Track track, object bound) => bindings[track] = bound;

    /// <summary>What was destroyed counts as not bound.</summary>
    public object? BindingOf(Track track) => bindings.GetValueOrDefault(track) switch
    {
        SceneObject { IsAlive: false } or Component { IsAlive: false } or Transform { SceneObject.IsAlive: false } => null,
        var bound => bound,
    };

    public void Play(Timeline timeline)
    {
        // Another timeline ends the current run first; the same one goes on, or resumes if paused.
        if (timeline != Timeline) Stop();
        Timeline = timeline;
        Play();
    }

    /// <summary>Goes on after a pause, else begins.</summary>
    public void Play()
    {
        if (IsPlaying || Timeline == null || !IsActiveAndEnabled) return;
        var resumes = isPaused;
        (IsPlaying, isPaused) = (true, false);
        if (resumes) return;
        Speed = 1;
        // Starting from negative infinity includes clips that begin and end at 0.
        Show(double.NegativeInfinity, 0);
    }

    public void Pause()
    {
        if (IsPlaying) (IsPlaying, isPaused) = (false, true);
    }

    public void Stop()
    {
        if (!IsPlaying && !isPaused) return;
        // Cleared before the event, so a handler can call Play at once.
        IsPlaying = isPaused = false;
        Stopped?.Invoke();
    }

    protected override void OnDisabled() => Stop();

    void IUpdated.Update()
    {
        if (!IsPlaying) return;
        var end = Timeline?.Duration ?? 0;
        // The clamp shows the exact end before stopping: 4.9 plus 0.3 in a timeline of 5 gives 5.
        Show(Time, Math.Clamp(Time + Clock.DeltaTime * Speed, 0, end));
        if (Time >= end) Stop();
    }

    void Show(double from, double to)
    {
        Time = to;
        var tracks = Timeline?.Tracks ?? [];
        for (var i = 0; i < tracks.Count; i++) tracks[i].Process(from, to, BindingOf(tracks[i]));
    }
}
