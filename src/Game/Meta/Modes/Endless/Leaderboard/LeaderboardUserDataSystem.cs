/*
 * Brings the stored leaderboard entry into the game context at the start, and writes it back when
 * the player or the rank changes. Initialize compares ranks by the current score, so
 * endlessClearedBlocks has to be there first.
 */
namespace Dravik.Meta.Modes.Endless.Leaderboard;

public sealed class EndlessLeaderboardFeature : Feature
{
    public EndlessLeaderboardFeature(Contexts contexts) => Add(new LeaderboardUserDataSystem(contexts));
}

/// <summary>Keeps the player's name, score and rank. Each start of the game costs some places.</summary>
public sealed class LeaderboardUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public const string Key = "Game.Endless.Leaderboard.User";

    static readonly Stored<LeaderBoardUserData?> stored = new(Key);

    /// <param name="Rank">-1 for none.</param>
    sealed record LeaderBoardUserData(LeaderboardPlayerData Player, int Rank);

    public void Initialize()
    {
        if (stored.Value is not var (player, rank)) return;
        // An entry without a name or a score is passed over. The icon isn't stored, so the player
        // comes back without one.
        if (player is { Score: >= 1, Name: not null }) contexts.game.ReplaceLeaderboardPlayer(player);
        if (rank < 1) return;
        // With a default of 5000, a stored 4000 is ahead and only loses some places, while 6000 is
        // replaced by a fresh draw near the default.
        var isAhead = rank <= EndlessLeaderboardService.GetDefaultRank(randomize: false);
        contexts.game.ReplaceLeaderboardRank(
            isAhead ? EndlessLeaderboardService.DecreaseRank(rank) : EndlessLeaderboardService.GetDefaultRank(randomize: true));
        Log.Debug($"LeaderBoard rank set: {rank} --> {contexts.game.leaderboardRank.Value}");
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LeaderboardPlayer, GameMatcher.LeaderboardRank);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // A rank alone isn't stored; it waits until there is a player.
        if (game.hasLeaderboardPlayer) stored.Value = new(game.leaderboardPlayer.Value, game.hasLeaderboardRank ? game.leaderboardRank.Value : -1);
    }
}
