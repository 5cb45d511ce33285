using Dravik.Engine.Timing;
using Dravik.Levels.Kinds;

namespace Dravik.Levels.Flow;

// The road into challenges, modes and events. The way back is StartCurrentLevel.
public static partial class LevelService
{
    static readonly Matcher<GameEntity> mainRequests = GameMatcher.StartLevel.NoneOf(GameMatcher.Destroyed);
    static readonly Matcher<GameEntity> kindRequests = GameMatcher.StartLevelKind.NoneOf(GameMatcher.Destroyed);

    static readonly Matcher<GameEntity> goneBlocks = GameMatcher.BlockType.AllOf(GameMatcher.MovedOut).NoneOf(GameMatcher.Destroyed);

    /// <summary>What is being played; none before the first level.</summary>
    public static LevelKind? Kind => Game.hasLevelKind ? Game.levelKind.Value : null;

    /// <summary>A level of whatever kind was asked for, and hasn't started yet.</summary>
    public static bool IsStarting => IsMainLevelRequested || Game.GetGroup(kindRequests).Count > 0;

    /// <summary>The counters already stand on the level that was asked for.</summary>
    public static bool IsMainLevelRequested => Game.GetGroup(mainRequests).Count > 0;

    /// <summary>The level belongs to the main track, not to a challenge or a mode.</summary>
    public static bool IsOnMainTrack => Game is not { hasLevelType: true, levelType.Value: not LevelType.Normal };

    public static bool IsChallenge => Game is { hasLevelType: true, levelType.Value: LevelType.Challenge };

    /// <summary>The way of playing, as the reports of power-ups and mini-games name it.</summary>
    public static string CurrentProgression => Game.isChallengeEndless ? "endless" : IsChallenge ? "challenge" : "normal";

    /// <summary>The level is won or lost.</summary>
    public static bool IsOver => Game.isLevelComplete || Game.isLevelFailed;

    /// <summary>The level can't be lost any more, though its completion may still wait: clocks stand still.</summary>
    public static bool IsSolved => Game.isLevelComplete || Kind is { IsSolved: true };

    /// <summary>So many blocks have left the running level, with those that were gone before it was resumed.</summary>
    public static int BlocksGone => Game.GetGroup(goneBlocks).Count + (Game.hasBlocksGoneBefore ? Game.blocksGoneBefore.Value : 0);

    /// <summary>Is cancelled when the running level goes.</summary>
    public static CancellationToken LevelLife => Game.levelProvider.Value.LevelLife;

    /// <summary>
    /// Fades out, ends whatever runs, closes all screens and popups, lifts the pause and starts a level of this kind.
    /// False, and nothing happens, while another kind is on its way or when the level can't be played: pay after asking.
    /// </summary>
    /// <param name="location">Where it was asked for, as reports name it.</param>
    /// <param name="pay">Is asked last, and may still refuse.</param>
    public static bool Enter(LevelKind kind, string? location = null, Func<bool>? pay = null)
    {
        if (!CanStart(kind) || pay?.Invoke() == false) return false;
        Request(kind, location).AddStartAfterFade(Clock.UnscaledTime + ChallengeFadeView.Duration);
        ChallengeFadeView.Show(Game);
        return true;
    }

    /// <summary>Starts a level of this kind without the fade. For the running kind that is its next level, or the same again.</summary>
    public static bool Start(LevelKind kind, string? location = null)
    {
        if (!CanStart(kind)) return false;
        Request(kind, location);
        return true;
    }

    /// <summary>The level is lost, unless it is solved.</summary>
    public static void Fail()
    {
        if (!IsSolved) Game.isLevelFailed = true;
    }

    /// <summary>For what comes late, as after an ad: it does nothing any more once the level is over or was begun anew.</summary>
    public static Action ForThisStart(Action action)
    {
        var life = LevelLife;
        return () =>
        {
            if (!IsOver && !IsStarting && !life.IsCancellationRequested) action();
        };
    }

    static bool CanStart(LevelKind kind) => Game.GetGroup(kindRequests).Count == 0 && kind.Load();

    static GameEntity Request(LevelKind kind, string? location)
    {
        var request = Game.CreateEntity();
        request.AddStartLevelKind(kind);
        if (location != null) request.AddStartLevelLocation(location);
        return request;
    }
}
