/*
 * Lets callers await a director's playback, hurry it to its end, and find the scene object that a
 * track is bound to. Both Play overloads start the director first and then wait through
 * AwaitCompletion.
 */
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;

namespace Dravik.Util.Playback;

public static class DirectorExtensions
{
    public static Task Play(this Director director, CancellationToken cancellation)
    {
        director.Play();
        // Has to follow Play, since the wait returns at once for a director that isn't playing.
        return director.AwaitCompletion(cancellation);
    }

    public static Task Play(this Director director, Timeline timeline, CancellationToken cancellation)
    {
        director.Play(timeline);
        return director.AwaitCompletion(cancellation);
    }

    /// <summary>Ends when the director stops. Cancelled, the wait ends normally and the director plays on.</summary>
    public static async Task AwaitCompletion(this Director director, CancellationToken cancellation = default)
    {
        // An idle director would raise no Stopped for this wait to end on.
        if (!director.IsPlaying) return;
        var stopped = new TaskCompletionSource();
        // A token that is already cancelled runs End right here, so the await below finishes
        // immediately.
        using var registration = cancellation.Register(End);
        director.Stopped += End;
        await stopped.Task;
        director.Stopped -= End;

        // Stopping and cancelling can both arrive; the second is ignored where SetResult would
        // throw.
        void End() => stopped.TrySetResult();
    }

    /// <summary>A playing director reaches its end in its next frame.</summary>
    public static void Complete(this Director director)
    {
        if (director.IsPlaying) director.Speed = double.MaxValue;
    }

    /// <summary>
    /// Null for an unbound track or a binding of another kind.
    /// </summary>
    public static SceneObject? GetSceneObjectBinding(this Track track, Director director) => director.BindingOf(track) switch
    {
        SceneObject sceneObject => sceneObject,
        Component component => component.SceneObject,
        Transform transform => transform.SceneObject,
        _ => null,
    };
}
