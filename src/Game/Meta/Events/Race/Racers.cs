namespace Dravik.Meta.Events.Race;

/// <summary>The player and the rivals. A rival's way is a curve over the race's time; it is read when the player moves or looks at the standings.</summary>
public static class Racers
{
    public const int Count = 5, Podium = 3;

    public static GameEntity Self => Game.dailyRaceSelfEntity!;

    /// <summary>In the order of their ids, the player first.</summary>
    public static IEnumerable<GameEntity> All => Enumerable.Range(0, Count).Select(id => Game.GetEntityWithDailyRacePlayerId(id)!);

    public static IEnumerable<GameEntity> Rivals => All.Skip(1);

    public static GameEntity[] Standings => [.. All.OrderBy(racer => racer.dailyRaceRank.Value)];

    static GameContext Game => Contexts.sharedInstance.game;

    static Curve[] Curves => DailyRaceService.Config.DailyRaceNpcProgress;

    /// <summary>The milestones that a rival has at a moment.</summary>
    public static int GetPosition(GameEntity rival, DateTime utc)
    {
        var share = Math.Clamp((float)((utc - DailyRaceService.StartUtc) / DailyRaceService.Duration), 0, 1);
        var speed = DailyRaceService.GetNpcSpeeds().GetAtIndexWrapped(rival.dailyRacePlayerId.Value - 1);
        var curve = Curves.GetAtIndexWrapped(rival.dailyRaceNpcIndex.Value)!;
        return (int)MathF.Round(curve.Evaluate(share * speed) * (DailyRaceService.GetGoalLevels() - 1));
    }

    internal static void Create()
    {
        for (var id = 0; id < Count; id++)
        {
            var racer = Game.CreateEntity();
            racer.isDailyRaceSelf = id == 0;
            racer.AddDailyRacePlayerId(id);
            racer.AddDailyRaceRank(id);
        }
    }

    internal static void Reset()
    {
        foreach (var racer in All) racer.ReplaceDailyRaceMilestone(0);
        foreach (var rival in Rivals)
        {
            rival.ReplaceDailyRaceNpcIndex(RandomService.Game.Int(0, Curves.Length));
            rival.ReplaceDailyRacePlayerName(NameGenerator.GetName());
        }
        Rank();
    }

    internal static void MoveRivals()
    {
        foreach (var rival in Rivals) rival.ReplaceDailyRaceMilestone(GetPosition(rival, TimeService.Instance.UtcNow));
        Rank();
    }

    /// <summary>A tie goes to the lower id, and so to the player.</summary>
    internal static void Rank()
    {
        foreach (var (rank, racer) in All.OrderByDescending(racer => racer.dailyRaceMilestone.Value).Index()) racer.ReplaceDailyRaceRank(rank);
    }
}
