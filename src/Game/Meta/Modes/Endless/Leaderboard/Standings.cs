using Dravik.Services.DravikConfiguration;

using static Dravik.Meta.Modes.Endless.Leaderboard.EndlessLeaderboardService;

namespace Dravik.Meta.Modes.Endless.Leaderboard;

public sealed class Standing(LeaderboardPlayerData player, int rank = 0)
{
    public LeaderboardPlayerData Player => player;

    public int Rank { get; set; } = rank;

    public override string ToString() => $"{player.Name}: Rank={Rank}, Score={player.Score}pts";
}

/// <summary>One showing of the leaderboard: the neighbours of the player's last place and of the new one.</summary>
public sealed class Standings
{
    const int PlayerCountDown = 3, PlayerCountUp = 2;

    readonly List<Standing> others = [];

    Standings()
    {
        var (now, rank) = (GenerateCurrentLeaderboardPlayer(), GetCurrentLeaderboardRank());
        var before = Game.hasLeaderboardPlayer ? now with { Score = Game.leaderboardPlayer.Value.Score } : now;
        AddNeighbours(before, PlayerCountDown, upwards: false);
        Old = now.Score - before.Score < 2 ? null : new(before, rank);
        New = new(now, Old == null ? rank : Math.Max(1, rank - Climb(before, now, rank)));
        AddNeighbours(now, PlayerCountUp, upwards: true);
        Rows = SortAndSetRanks();
    }

    /// <summary>None when there is no way to climb.</summary>
    public Standing? Old { get; }

    public Standing New { get; }

    /// <summary>From the top.</summary>
    public IReadOnlyList<Standing> Rows { get; }

    static GameContext Game => Contexts.sharedInstance.game;

    static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    /// <summary>Draws the board, and makes its new place the player's. Nobody stays near the top for long.</summary>
    public static Standings Advance()
    {
        var standings = new Standings();
        var rank = standings.New.Rank;
        Log.Debug($"Leaderboard Progress: {standings.Old ?? standings.New} --> {standings.New}");
        Game.ReplaceLeaderboardPlayer(standings.New.Player);
        Game.ReplaceLeaderboardRank(rank < Config.LeaderboardRankDecreaseMax ? DecreaseRank(rank) : rank);
        return standings;
    }

    /// <summary>Tells how many ranks were passed. Of a long way only the two ends are drawn.</summary>
    int Climb(LeaderboardPlayerData from, LeaderboardPlayerData to, int rank)
    {
        var climbed = 0;
        for (var passed = from; passed.Score < to.Score; climbed++)
        {
            if (climbed >= rank || climbed >= Config.LeaderboardRankSkipThreshold - PlayerCountDown)
            {
                if (rank > Config.LeaderboardRankDecreaseMax) climbed += Skip();
                AddNeighbours(to, PlayerCountDown, upwards: false);
                break;
            }
            others.Add(new(passed = GetNextPlayer(passed, upwards: true, minDelta1: climbed == 0)));
        }
        return climbed;
    }

    static int Skip()
    {
        var skipped = RandomService.Game.Int(Config.LeaderboardMinRankSkip, Config.LeaderboardMaxRankSkip);
        Log.Debug($"{skipped} ranks skipped");
        return skipped;
    }

    void AddNeighbours(LeaderboardPlayerData player, int count, bool upwards)
    {
        for (var i = 0; i < count; i++) others.Add(new(player = GetNextPlayer(player, upwards, minDelta1: upwards && i == 0)));
    }

    /// <summary>Each row counts from the nearer of the player's two places. Between them only those stay for whom a rank is left.</summary>
    List<Standing> SortAndSetRanks()
    {
        var old = Old ?? New;
        var rows = new[] { New, old }.Distinct().Concat(others).OrderByDescending(row => row.Player.Score).ToList();
        var (newPlace, oldPlace) = (rows.IndexOf(New), rows.IndexOf(old));
        var (fromNew, fromOld) = (New.Rank - newPlace, old.Rank - oldPlace);
        foreach (var (place, row) in rows.Index()) row.Rank = place + (2 * place < newPlace + oldPlace ? fromNew : fromOld);

        var shown = new List<Standing>();
        foreach (var (place, row) in rows.Index())
        {
            var isPassed = place > newPlace && place < oldPlace;
            if (isPassed ? row.Rank > shown[^1].Rank && row.Rank < old.Rank : row.Rank >= 1) shown.Add(row);
        }
        return shown;
    }
}
