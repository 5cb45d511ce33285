namespace Dravik.Meta.Events.Goals;

[Category("Events")]
public sealed class GoalCheats : IRovudezDebugOption
{
    static IEnumerable<GameEntity> Open => Contexts.sharedInstance.game.GetGoalSlots().Where(GoalSlots.HasOpenGoal);

    /// <summary>They are judged where the level ends.</summary>
    public void ReachGoals()
    {
        foreach (var slot in Open) slot.ReplaceCurrentGoalState(slot.currentGoal.End.Copy());
    }

    public void DrawNewGoals()
    {
        foreach (var slot in Open) slot.isGoalStart = true;
    }
}
