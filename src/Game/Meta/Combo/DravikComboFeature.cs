/*
 * Turns events of a level into changes of the combo. Two systems gather the blocks that moved out
 * and the invalid moves of a pass into an award or a decrement request on a new entity, and
 * ComboFeature is added after them, so those requests exist before its systems run. The first
 * system loads the amounts both use, and the last sets the combo up anew when a level kind
 * appears.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;

namespace Dravik.Meta.Combo;

/// <summary>On the main track blocks that leave fill the combo's bar, and taps in vain drain it.</summary>
public sealed class DravikComboFeature : Feature
{
    public DravikComboFeature(Contexts contexts)
    {
        Add(new InitializeDravikComboSystem(contexts));
        Add(new AddComboOnBlockMovedOutSystem(contexts));
        Add(new DecrementComboOnInvalidMoveSystem(contexts));
        Add(new ComboFeature(contexts, "Combo Config"));
        Add(new StartComboWithLevelSystem(contexts));
    }
}

public sealed class InitializeDravikComboSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceDravikComboConfig(ConfigFile.Load<DravikComboConfig>("Dravik Combo Config"));
        LevelFigures.Contribute(figures =>
        {
            // Off the main track StartComboWithLevelSystem clears only the flag, so the values
            // read here could be left from an earlier level.
            if (figures.Moment == LevelMoment.Complete && LevelService.IsOnMainTrack && contexts.config.combo.FeatureEnabled)
                figures.Extra.AddRange(("max_combo", contexts.game.maxComboLevelReached.Value), ("final_combo", contexts.game.currentComboLevel.Value));
        });
    }
}

public sealed class AddComboOnBlockMovedOutSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    /// <summary>
    /// One award covers the whole batch: three blocks in a pass ask once for three times the fill
    /// amount.
    /// </summary>
    protected override void Execute(List<GameEntity> blocks) =>
        contexts.game.CreateEntity().AddAwardCombo(contexts.config.dravikCombo.BlockComboFillAmount * blocks.Count);
}

public sealed class DecrementComboOnInvalidMoveSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.InvalidMove);

    protected override void Execute(List<GameEntity> blocks) =>
        contexts.game.CreateEntity().AddDecrementCombo(contexts.config.dravikCombo.BlockComboRemoveOnInvalidMove * blocks.Count, true);
}

/// <summary>It comes last, so that the last tap of one level earns nothing in the next.</summary>
public sealed class StartComboWithLevelSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        // The main track gets a full reset; elsewhere the flag falls, while level, fill and best
        // keep their last values.
        if (LevelService.IsOnMainTrack) contexts.game.InitializeDravikComboForLevel(LevelService.CurrentLevel);
        else contexts.game.isActiveCombo = false;
    }
}
