using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals;

/// <summary>A goal has three of these: its start, its end, and the one that runs from the first to the second.</summary>
public interface IGoalState
{
    /// <summary>Asked of the running record.</summary>
    bool IsComplete(IGoalState start, IGoalState end, out float progress);

    /// <summary>Asked of the end record.</summary>
    string GetDescription(Localization localization, IGoalState start);
}
