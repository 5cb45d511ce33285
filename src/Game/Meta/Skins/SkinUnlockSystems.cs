/*
 * Unlocks skins by setting isSkinUnlocked on their entities: one system does so when the current
 * level changes, the other as soon as a skin's unlock time has come.
 */
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;

namespace Dravik.Meta.Skins;

/// <summary>Completed levels open skins.</summary>
public sealed class SkinLevelUnlockSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        // The total is compared, so skins that were passed over open too: at 12 completed levels,
        // orders 5 and 12 open and 13 doesn't.
        var completed = LevelService.GetCompleteNormalLevelCount();
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.Level))
            if (skin.skinUnlockOrder.Value <= completed) skin.isSkinUnlocked = true;
    }
}

/// <summary>Waiting opens skins, also while the game is closed.</summary>
public sealed class SkinTimeUnlockSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> waiting = contexts.game.GetGroup(GameMatcher.SkinUnlockTime.NoneOf(GameMatcher.SkinUnlocked));
    readonly List<GameEntity> due = [];

    public void Execute()
    {
        if (waiting.Count == 0) return;
        // Unlocking takes a skin out of the waiting group, so the due ones are gathered first and
        // changed after the walk through the group.
        due.Clear();
        foreach (var skin in waiting)
            if (skin.skinUnlockTime.Value <= Clock.UtcNow) due.Add(skin);
        foreach (var skin in due) skin.isSkinUnlocked = true;
    }
}
