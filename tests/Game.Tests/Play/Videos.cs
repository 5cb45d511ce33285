using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>
/// What a video buys is stored in the step in which it ends: where nothing else in the progress has changed, a closed window
/// takes it away. Only what helps with the running try of a challenge or mode ends with that try.
/// </summary>
sealed class Videos
{
    const string OwnCounters = "Rovudez.Ads.";

    Dictionary<string, object> before = [];
    int seen;

    /// <summary>One was seen to its end in this frame.</summary>
    public bool IsOneOver { get; private set; }

    static int Seen => GameHost.Contexts.app.totalRewardedVideos.Value;

    static bool IsForATry => LevelService.IsStarting || !LevelService.IsOnMainTrack && !EndlessService.IsPlayed;

    public void Open() => seen = Seen;

    public void CheckFrame()
    {
        IsOneOver = Seen > seen;
        if (IsOneOver && !IsForATry && Stored.SequenceEqual(before)) throw new XunitException("A video was seen, and nothing is stored that it has bought");
        seen = Seen;
        if (GameHost.Contexts.app.isShowingAd) before = Stored;
    }

    static Dictionary<string, object> Stored =>
        PreferenceStore.Current.All.Where(value => !value.Key.StartsWith(OwnCounters, StringComparison.Ordinal)).ToDictionary();
}
