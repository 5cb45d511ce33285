using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record SessionsInDayGoalState : AbstractGoalState<SessionsInDayGoalState>
{
    public int Day, Sessions;

    internal override int Count { get => Sessions; set => Sessions = value; }

    /// <summary>On another day of the month all three records begin anew, unless one session is enough on any day.</summary>
    protected override bool IsComplete(SessionsInDayGoalState start, SessionsInDayGoalState end, out float progress)
    {
        var today = Today.Local.Day;
        if (today != end.Day)
        {
            Log.Info($"startDay {start.Day}, endDay {end.Day}, today {today} ==> Goal reset");
            Day = start.Day = end.Day = today;
            if (end.Sessions > 1)
            {
                (Sessions, progress) = (1, -1);
                return false;
            }
        }
        progress = (float)Sessions / end.Sessions;
        return Sessions >= end.Sessions;
    }

    protected override int GetAmount(SessionsInDayGoalState start) => Sessions;

    protected override string GetDescription(Localization texts, SessionsInDayGoalState start) =>
        Sessions == 1 ? texts.GoalsSessionsInDayDescriptionSingle : texts.GoalsSessionsInDayDescription(Sessions.ToText());
}

/// <summary>A session is a run of the program.</summary>
sealed class SessionsInDayGoal : GoalRule<SessionsInDayGoalState>
{
    public override GoalType Type => GoalType.SessionsInDay;
    public override GoalAmounts Amounts => new(Config.SessionsInDayMinAmount, Config.SessionsInDayMaxAmount, Config.SessionsInDayIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    public override bool Filter(GameEntity entity) => entity.isLevelComplete;

    /// <summary>Where one session is enough, it counts with the next level, so that no goal is reached as it appears.</summary>
    protected override SessionsInDayGoalState GetStart()
    {
        Game.isSessionsInDayCounted = Amounts.Min > 1;
        return new() { Day = Today.Local.Day, Sessions = Amounts.Min > 1 ? 1 : 0 };
    }

    protected override SessionsInDayGoalState GetEnd(SessionsInDayGoalState start, int amount) => start with { Sessions = amount };

    protected override int Advance(int count, int end, List<GameEntity> levels)
    {
        if (Game.isSessionsInDayCounted || (end == 1 && levels.Count == 0)) return count;
        Game.isSessionsInDayCounted = true;
        return count + 1;
    }
}
