using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals;

/// <summary>A goal has three of these: its start, its end, and the one that runs from the first to the second.</summary>
public interface IGoalState
{
    /// <summary>Asked of the running record.</summary>
    bool IsComplete(IGoalState start, IGoalState end, out float progress);

    /// <summary>Asked of the end record.</summary>
    string GetDescription(Localization localization, IGoalState start);

    /// <summary>Asked of the end record: how much the goal wants of the player.</summary>
    int GetAmount(IGoalState start);

    IGoalState Copy();
}

/// <summary>Its public fields are what is stored.</summary>
public abstract record AbstractGoalState<T> : IGoalState where T : AbstractGoalState<T>
{
    /// <summary>The field that grows towards the end.</summary>
    internal abstract int Count { get; set; }

    bool IGoalState.IsComplete(IGoalState start, IGoalState end, out float progress) => IsComplete((T)start, (T)end, out progress);
    string IGoalState.GetDescription(Localization localization, IGoalState start) => GetDescription(localization, (T)start);
    int IGoalState.GetAmount(IGoalState start) => GetAmount((T)start);
    IGoalState IGoalState.Copy() => this with { };

    protected virtual bool IsComplete(T start, T end, out float progress)
    {
        progress = (float)(Count - start.Count) / end.GetAmount(start);
        return Count >= end.Count;
    }

    protected abstract string GetDescription(Localization texts, T start);

    protected virtual int GetAmount(T start) => Count - start.Count;
}
