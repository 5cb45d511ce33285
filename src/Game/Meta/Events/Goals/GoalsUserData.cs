using System.Text.Json;
using Dravik.Util.Persistence;

namespace Dravik.Meta.Events.Goals;

/// <summary>The slots as they are stored. What can't be read costs no more than that one goal.</summary>
static class GoalsUserData
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    public static Stored<int> Completed(GoalType type) => new($"Game.Goals.Completed.{type}", 0, count => count >= 0);

    public static void Read(GameEntity slot)
    {
        var type = (GoalType)PlayerPrefs.GetInt(Key(slot, "Type"), -1);
        if (!GoalTypeHelper.TypeMap.TryGetValue(type, out var recordClass)) return;
        slot.AddGoalType(type);
        if (Record("Start") is not { } start || Record("End") is not { } end || Record("State") is not { } state) return;
        var amount = end.GetAmount(start);
        if (amount <= 0 || amount > GoalTypeHelper.Rules[(int)type].Amounts.Max) return;
        slot.AddCurrentGoal(start, end);
        slot.AddCurrentGoalState(state);

        IGoalState? Record(string name) => JsonUtils.ReadOrNull(PlayerPrefs.GetString(Key(slot, name), "null"), recordClass, json) as IGoalState;
    }

    /// <summary>A goal that is paid leaves only its type, so that no later start pays it again.</summary>
    public static void Write(GameEntity slot)
    {
        if (slot.hasGoalType) PlayerPrefs.SetInt(Key(slot, "Type"), (int)slot.goalType.Value);
        else PlayerPrefs.DeleteKey(Key(slot, "Type"));
        var isOpen = slot.HasOpenGoal();
        Write(Key(slot, "Start"), isOpen ? slot.currentGoal.Start.Copy() : null);
        Write(Key(slot, "End"), isOpen ? slot.currentGoal.End.Copy() : null);
        Write(Key(slot, "State"), isOpen ? slot.currentGoalState.Value.Copy() : null);
    }

    static void Write(string key, IGoalState? record)
    {
        if (record == null) PlayerPrefs.DeleteKey(key);
        else PlayerPrefs.SetStringLater(key, () => JsonSerializer.Serialize(record, record.GetType(), json));
    }

    static string Key(GameEntity slot, string name) => $"Game.Goals.{slot.goalIndex.Value}.{name}";
}

public sealed class GoalsUserDataSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(
        GameMatcher.GoalType.AddedOrRemoved(), GameMatcher.CurrentGoal.AddedOrRemoved(), GameMatcher.CurrentGoalState.AddedOrRemoved(),
        GameMatcher.GoalComplete.Added(), GameMatcher.GoalsCompleted.Added());

    protected override bool Filter(GameEntity entity) => entity.hasGoalIndex || entity.hasGoalsCompleted;

    protected override void ExecuteForEach(GameEntity entity)
    {
        if (entity.hasGoalIndex) GoalsUserData.Write(entity);
        else GoalsUserData.Completed(entity.goalsCompleted.Type).Value = entity.goalsCompleted.Value;
    }
}
