/*
 * Drives LifeService from the frame loop: loads on start, collects due lives each frame, saves on
 * the frame in which the app becomes paused and at tear-down, and keeps the timer component
 * current.
 */
namespace Dravik.Meta.Challenges.Lives;

/// <summary>Counts down to the next life, and stores where it stands when the player leaves.</summary>
public sealed class LifeSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem, ITearDownSystem
{
    readonly int timerIndex = contexts.game.IndexOf(typeof(LifeTimerComponent));
    bool wasAway;

    public void Initialize() => LifeService.Load();

    public void TearDown() => LifeService.Save();

    public void Execute()
    {
        LifeService.Earn();
        if (contexts.app.isAppPaused && !wasAway) LifeService.Save();
        wasAway = contexts.app.isAppPaused;

        if (contexts.game.lifeTimerEntity is not { lifeTimer: var timer } holder) return;
        var shown = MathF.Ceiling(timer.Value);
#pragma warning disable DRV002 // Listeners hear of whole seconds only: the next line tells them.
        timer.Value = (float)LifeService.UntilNext.TotalSeconds;
#pragma warning restore DRV002
        // From 42.3 to 41.9 the ceiling drops from 43 to 42 and listeners hear of it; from 41.9 to
        // 41.2 they don't.
        if (MathF.Ceiling(timer.Value) != shown) holder.ReplaceComponent(timerIndex, timer);
    }
}
