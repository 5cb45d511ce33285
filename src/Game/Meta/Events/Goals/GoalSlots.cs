namespace Dravik.Meta.Events.Goals;

public static class GoalSlots
{
    public const int Count = 3;

    public static GameEntity[] GetGoalSlots(this GameContext game) => game.GetGroup(GameMatcher.GoalIndex).OrderBy(slot => slot.goalIndex.Value).ToArray();

    public static bool HasGoal(this GameEntity slot) => slot is { hasGoalType: true, hasCurrentGoal: true, hasCurrentGoalState: true };

    /// <summary>It has a goal that is neither reached nor skipped.</summary>
    public static bool HasOpenGoal(this GameEntity slot) => slot.HasGoal() && !slot.isGoalComplete;

    /// <summary>Puts a new goal of this type in place of whatever the slot holds.</summary>
    public static void BeginGoal(this GameEntity slot, GoalType type)
    {
        slot.isGoalComplete = slot.isGoalStart = false;
        if (slot.hasCurrentGoal) slot.RemoveCurrentGoal();
        if (slot.hasCurrentGoalState) slot.RemoveCurrentGoalState();
        slot.ReplaceGoalProgress(0);
        slot.ReplaceGoalType(type);
    }
}
