
/*
 * Debug options that show and overwrite the leaderboard's variant and the player's rank in the
 * shared contexts.
 */
namespace Dravik.Meta.Modes.Endless.Leaderboard;

[Category("Endless")]
public sealed class EndlessLeaderboardCheats : IRovudezDebugOption
{
    static Contexts Contexts => Contexts.sharedInstance;

    public int LeaderboardUiVariant { get => Contexts.config.dravik.LeaderboardUiVariant; set => Contexts.config.dravik.SetLeaderboardUiVariant = value; }

    /// <summary>
    /// Reads -1 while there is no rank; anything set below 1 becomes 1.
    /// </summary>
    public int LeaderboardRank
    {
        get => Contexts.game.hasLeaderboardRank ? Contexts.game.leaderboardRank.Value : -1;
        set => Contexts.game.ReplaceLeaderboardRank(Math.Max(1, value));
    }
}
