/*
 * Sends the pending start report of a main track level once no UI blocker is left. A change of the
 * flag or the blockers triggers it; while something blocks, the flag stays set for the next try.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>Reports a start that was put off until the player can see the level.</summary>
public sealed class TrackLevelStartedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.TrackLevelStart, GameMatcher.GameUiBlockers);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game is not { isTrackLevelStart: true, gameUiBlockers.Value.Count: 0 } || LevelService.Kind is not MainTrackLevel level) return;
        Tracking.Instance.TrackLevelStart(level.Report);
        // Without this, the next change of the blockers would report the same start again.
        contexts.game.isTrackLevelStart = false;
    }
}
