namespace Dravik.Levels.Reports;

/// <summary>The level that a report is about. Both numbers count from 0.</summary>
/// <param name="Level">Its place in its list.</param>
/// <param name="ShownLevel">The number that the player knows it by.</param>
/// <param name="Type">A level type, or a finer name such as "Endless".</param>
public readonly record struct LevelReport(int Level, int ShownLevel, bool Reused, string Type);

public enum LevelMoment
{
    Start,
    Complete,
    Fail,
}

/// <summary>What the features know about a level when it is reported. What nobody fills in is sent as 0.</summary>
public sealed class LevelFigures(LevelReport level, LevelMoment moment)
{
    public LevelReport Level => level;
    public LevelMoment Moment => moment;

    public bool HasGiftBox { get; set; }
    public string UnlockType { get; set; } = "progression";
    /// <summary>Is sent with a start, where there is one.</summary>
    public string? Difficulty { get; set; }
    /// <summary>Is sent with a start, where there is one, and with every end.</summary>
    public int? MoveGoal { get; set; }
    public int RanksComplete { get; set; }
    public int PowerUpsUsed { get; set; }
    public int MovesLeft { get; set; }
    public int MovesUsed { get; set; }
    public int ExtraMovesRequested { get; set; }
    /// <summary>Further parameters of this one report.</summary>
    public List<(string Name, object? Value)> Extra { get; } = [];

    /// <summary>From now on, and as long as the game runs, a feature fills in its figures.</summary>
    public static void Contribute(Action<LevelFigures> source) => Contexts.sharedInstance.game.CreateEntity().AddLevelFiguresSource(source);

    public static LevelFigures Collect(LevelReport level, LevelMoment moment)
    {
        var figures = new LevelFigures(level, moment);
        foreach (var source in Contexts.sharedInstance.game.GetGroup(GameMatcher.LevelFiguresSource)) source.levelFiguresSource.Value(figures);
        return figures;
    }
}
