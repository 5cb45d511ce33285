namespace Dravik.Meta.Events.Goals;

/// <summary>Three small tasks that count all the time, and are judged and paid where a level ends.</summary>
public sealed class GoalsFeature : Feature
{
    public GoalsFeature(Contexts contexts)
    {
        Add(new InitializeGoalsSystem(contexts));
        Add(new Stored<bool>("Game.Goals.Unlocked", format: StoredFormats.OnlyOne).In<GoalsUnlockedComponent>(contexts));
        Add(new UnlockGoalsSystem(contexts));

        // In this order a complete goal stays in its slot until all have heard of it.
        Add(new StartNextGoalSystem(contexts));
        Add(new GoalStartAfterGoalCompleteSystem(contexts));
        Add(new StartGoalSystem(contexts));
        foreach (var rule in GoalTypeHelper.Rules) Add(rule.CreateUpdateSystem(contexts));
        Add(new CompleteGoalSystem(contexts));
        Add(new AddGoalRewardsSystem(contexts));

        // The coins and the end of their goal reach the file together.
        Add(new PayGoalSystem(contexts));
        Add(new GoalsUserDataSystem(contexts));
    }
}
