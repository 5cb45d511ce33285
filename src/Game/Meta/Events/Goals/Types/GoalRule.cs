using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Events.Goals.Types;

/// <summary>A goal asks for more each time that one of its type was reached.</summary>
public readonly record struct GoalAmounts(int Min, int Max, int Increase)
{
    public int After(int timesCompleted) => (int)Math.Min(Min + (long)timesCompleted * Increase, Max);
}

/// <summary>How the goals of one type begin, and what they count.</summary>
public abstract class GoalRule
{
    public abstract GoalType Type { get; }
    public abstract Type RecordClass { get; }
    public abstract GoalAmounts Amounts { get; }

    /// <summary>Only then is it drawn.</summary>
    public virtual bool IsPossible => true;

    protected static Contexts Contexts => Contexts.sharedInstance;
    protected static GameContext Game => Contexts.game;
    protected static DravikConfig Config => Contexts.config.dravik;

    /// <summary>Gives the slot its three records.</summary>
    public abstract void Start(GameEntity slot, int timesCompleted);

    public abstract ISystem CreateUpdateSystem(Contexts contexts);
}

public abstract class GoalRule<T> : GoalRule where T : AbstractGoalState<T>, new()
{
    public sealed override Type RecordClass => typeof(T);

    public sealed override void Start(GameEntity slot, int timesCompleted)
    {
        var start = GetStart();
        slot.ReplaceCurrentGoalState(start with { });
        slot.ReplaceCurrentGoal(start, GetEnd(start, Amounts.After(timesCompleted)));
    }

    public sealed override ISystem CreateUpdateSystem(Contexts contexts) => new UpdateGoalStateSystem<T>(contexts, this);

    public abstract Collector<GameEntity> GetTrigger(Context<GameEntity> context);

    public virtual bool Filter(GameEntity entity) => true;

    /// <param name="entities">Those that passed the filter; none at the start of the program.</param>
    public void Update(GameEntity slot, List<GameEntity> entities)
    {
        var (current, start, end) = (slot.currentGoalState.Value, slot.currentGoal.Start, slot.currentGoal.End);
        try
        {
            ((T)current).Count = Advance(((T)current).Count, ((T)end).Count, entities);
            slot.ReplaceCurrentGoalState(current);
        }
        catch (Exception error)
        {
            Log.Error($"TGoal: {RecordClass}\ngoalState: {current}\nstart: {start}\nend: {end}\nexc: {error}");
            throw;
        }
    }

    /// <summary>A figure that the game keeps anyway, for the goal to follow. Without one it counts what triggers it, from 0.</summary>
    protected virtual int? Total => null;

    protected virtual T GetStart() => new() { Count = Total ?? 0 };

    protected virtual T GetEnd(T start, int amount) => new() { Count = start.Count + amount };

    protected virtual int Advance(int count, int end, List<GameEntity> entities) => Total ?? count + entities.Count;
}
