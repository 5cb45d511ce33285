/*
 * Turns what blocks do into progress and spent moves in the colour mode. The first system lowers
 * the objective of each painted block that has left and marks the level won; the second passes the
 * number of moved or bumped blocks to the running ColorKind, which may fail it. The feature runs
 * them in that order.
 */
using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Levels.Flow;

namespace Dravik.Meta.Modes.Colors;

/// <summary>Counts the objectives down. A shape that is gone wins as well, whatever was asked of it.</summary>
public sealed class ColoredModeProgressSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    static readonly AudioClip metSound = new("ObjectiveMet");

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity block) => block is { isMovedOut: true, hasColorModeBlockColor: true, isDestroyed: false };

    protected override void Execute(List<GameEntity> blocks)
    {
        if (!contexts.game.isColorModeBlocksLoaded) return;

        foreach (var block in blocks)
        {
            var color = block.colorModeBlockColor.Value.Color;
            // Skips colours nobody asked for and objectives already at 0. With 2 left and three
            // such blocks leaving together, the count goes to 1, then 0 with the sound, and the
            // third changes nothing.
            if (contexts.game.GetEntityWithColorObjective(color) is not { colorObjective: { Count: > 0 } left } objective) continue;

            if (left.Count == 1) contexts.audio.CreateGameAudio(metSound);
            objective.ReplaceColorObjective(left.Color, left.Count - 1);
        }
        if (ColoredModeService.CompletedObjectiveCount == ColoredModeService.AllObjectives.Count || LevelService.IsSolved)
            contexts.game.isLevelWon = contexts.game.isLevelComplete = true;
    }
}

/// <summary>A block that slides and is stopped has both moved and bumped, but costs one move.</summary>
public sealed class ColoredModeMovementCountSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Move, GameMatcher.InvalidMove);

    protected override bool Filter(GameEntity block) => block is { hasColorModeBlockColor: true, isDestroyed: false };

    /// <summary>
    /// The collector holds a block once even if both triggers hit it, so the list's length is the
    /// number of moves.
    /// </summary>
    protected override void Execute(List<GameEntity> blocks) => ColorKind.Running?.SpendMoves(blocks.Count);
}
