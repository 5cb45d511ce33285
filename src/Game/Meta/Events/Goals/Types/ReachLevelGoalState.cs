namespace Dravik.Meta.Events.Goals.Types;

/// <summary>The player may stand below the start: that is no progress, but no less than none.</summary>
public abstract record ReachLevelGoalState<T> : AbstractGoalState<T> where T : ReachLevelGoalState<T>
{
    public int CurrentLevel;

    internal override int Count { get => CurrentLevel; set => CurrentLevel = value; }

    protected override bool IsComplete(T start, T end, out float progress)
    {
        var isComplete = base.IsComplete(start, end, out progress);
        progress = Math.Clamp(progress, 0, 1);
        return isComplete;
    }
}
