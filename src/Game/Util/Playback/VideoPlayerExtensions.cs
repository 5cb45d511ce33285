/*
 * Turns a video player's Prepared and Failed events into one awaitable answer; a player that is
 * already prepared answers true at once.
 */
using Dravik.Engine.Playback;

namespace Dravik.Util.Playback;

public static class VideoPlayerExtensions
{
    /// <summary>False when it failed or was cancelled.</summary>
    public static async Task<bool> PrepareAsync(this VideoPlayer player, CancellationToken cancellation = default)
    {
        if (player.IsPrepared) return true;
        var outcome = new TaskCompletionSource<bool>();
        // Cancelling ends only the wait; the player isn't told to stop preparing.
        using var registration = cancellation.Register(() => outcome.TrySetResult(false));
        player.Prepared += OnPrepared;
        player.Failed += OnFailed;
        // Called after subscribing, so an event raised within the call isn't missed. The first
        // outcome wins.
        player.Prepare();
        var isPrepared = await outcome.Task;
        player.Prepared -= OnPrepared;
        player.Failed -= OnFailed;
        return isPrepared;

        void OnPrepared() => outcome.TrySetResult(true);

        void OnFailed(string error)
        {
            Log.Error($"There was an error preparing video player {error}");
            outcome.TrySetResult(false);
        }
    }
}
