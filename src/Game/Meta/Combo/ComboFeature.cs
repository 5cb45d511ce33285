/*
 * Turns requests for more or less combo into changes of the bar. Other code creates entities with
 * AwardCombo or DecrementCombo, and the reactive systems here sum them and pass the total to the
 * game context. The grace timer never changes the bar itself: once the grace is used up, it
 * creates DecrementCombo requests like any other code. Initialization has to run first, since the
 * other systems read the config that it loads.
 */
using Dravik.App.Config;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Combo;

/// <summary>A bar that awards fill, and that time and withdrawals drain. What earns or costs is the game's to say.</summary>
public sealed class ComboFeature : Feature
{
    /// <summary>
    /// The order counts. An award renews the grace before the timer looks at it, and the timer's
    /// request is applied by the system after it.
    /// </summary>
    public ComboFeature(Contexts contexts, string configName)
    {
        Add(new InitializeComboSystem(contexts, configName));
        Add(new AwardComboSystem(contexts));
        Add(new GraceTimerComboSystem(contexts));
        Add(new DecrementComboSystem(contexts));
    }
}

public sealed class InitializeComboSystem(Contexts contexts, string configName) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceComboConfig(ConfigFile.Load<ComboConfig>(configName));
        // Until isActiveCombo is set, awards are dropped and the timer stands still.
        contexts.game.InitializeCombo(0, isActiveCombo: false);
    }
}

/// <summary>The awards of a frame count as one, with one bonus for following quickly on the last.</summary>
public sealed class AwardComboSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.AwardCombo);

    protected override bool Filter(GameEntity entity) => entity.hasAwardCombo;

    protected override void Execute(List<GameEntity> awards)
    {
        var (game, config) = (contexts.game, contexts.config.combo);
        // Has to be read before the grace is renewed below, or each award would earn it. Awards of
        // 0.2 and 0.3 with a bonus of 0.1 add 0.6, not 0.7.
        var bonus = game.remainingGraceComboPreiod.Value > 0 ? config.BonusFillIncrementWhileOnComboGracePeriod : 0;
        if (game.isActiveCombo && config.FeatureEnabled) game.AwardCombo(awards.Sum(award => award.awardCombo.Value) + bonus);
        game.ReplaceRemainingGraceComboPreiod(config.GracePeriodSeconds);
    }
}

/// <summary>Once the grace after the last award is over, the bar drains for as long as the player could play.</summary>
public sealed class GraceTimerComboSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>
    /// When this is false the grace stands still too, not just the drain.
    /// </summary>
    bool ShouldRun =>
        contexts.game is { isActiveCombo: true, isLevelComplete: false } game
        && !game.IsComboPaused()
        && !ModalService.HasAnyModalUi
        && contexts.config.combo.FeatureEnabled;

    public void Execute()
    {
        if (!ShouldRun) return;
        var (game, seconds) = (contexts.game, TimeService.Instance.DeltaTime);
        if (game.remainingGraceComboPreiod.Value is > 0 and var grace) game.ReplaceRemainingGraceComboPreiod(MathF.Max(0, grace - seconds));
        // The frame that uses up the grace drains for its full time: with 0.01 s of grace and a
        // frame of 0.03 s, 0.03 s are charged. An empty bar at level 0 makes no requests.
        if (game is { remainingGraceComboPreiod.Value: > 0 } or { currentComboLevel.Value: 0, statusOfCurrentComboLevel.Value: 0 }) return;
        // Scaled by the cost of the current bar, so a full one takes equally long at any level: at
        // a speed of 0.1, a cost of 2 loses 0.2 a second and is gone in 10 s.
        game.CreateEntity().AddDecrementCombo(game.GetFillComboCostForCurrentComboLevel() * contexts.config.combo.DecrementSpeed * seconds, false);
    }
}

public sealed class DecrementComboSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DecrementCombo);

    protected override bool Filter(GameEntity entity) => entity.hasDecrementCombo;

    /// <summary>
    /// A single request that wants animation animates the whole sum.
    /// </summary>
    protected override void Execute(List<GameEntity> requests) => contexts.game.DecrementCombo(
        requests.Sum(request => request.decrementCombo.DecrementAmount), requests.Exists(request => request.decrementCombo.AnimateFill));
}
