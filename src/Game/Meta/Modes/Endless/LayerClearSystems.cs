/*
 * Charges the free layer clear and carries out a requested one, each in a reactive system of its
 * own. The first adds to endlessLayerClearProgress when the count of cleared blocks changes. The
 * second picks the blocks, sends them off one after another within 0.7 seconds, and at 0.77 lowers
 * the request flag and zeroes the progress. The flag stays up in between, and the buttons of the
 * HUD refuse clicks by it.
 */
using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Meta.Powerups;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Modes.Endless;

/// <summary>A frame in which blocks are cleared is one step to the free layer clear, however many they are.</summary>
public sealed class EndlessLayerClearProgressSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessClearedBlocks);

    protected override bool Filter(GameEntity entity) => EndlessService.GetLayerClearType(contexts.config.dravikEndless) == EndlessLayerClearType.Progress;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // There is no cap: at a speed of 0.25 the fourth step reaches 1 and the fifth 1.25.
        var progress = (game.hasEndlessLayerClearProgress ? game.endlessLayerClearProgress.Value : 0) + contexts.config.dravikEndless.PowerUpProgressSpeed;
        game.ReplaceEndlessLayerClearProgress(progress);
        // Holds the time of the first step that went past 1. Further steps leave it alone, and a
        // step that ends at 1 or below removes it.
        if (progress <= 1) game.powerUpAvailableTimeEntity?.Destroy();
        else if (!game.hasPowerUpAvailableTime) game.ReplacePowerUpAvailableTime(TimeService.Instance.Now);
    }
}

/// <summary>Sweeps the outermost layer off, from its corners inwards; the next one too, if little is left of it.</summary>
public sealed class EndlessLayerClearSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    const float SweepTime = 0.7f, Duration = 0.77f;

    static readonly AudioClip sweepSound = new("LayerClear");

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(EndlessService.LayeredBlocksMatcher);

    GameContext Game => contexts.game;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessLayerClearRequested);

    protected override bool Filter(GameEntity entity) => entity.isEndlessLayerClearRequested;

    protected override void Execute(List<GameEntity> requests)
    {
        // An array and not the live group, because rewarding or moving blocks can change the group
        // while the sweep is still under way.
        var swept = ChooseBlocks();
        var sweep = Tweens.Sequence().Unscaled();
        foreach (var (place, block) in swept.Index())
        {
            // Coin blocks pay out at once, the others wait for their turn: of 10 blocks, the one
            // at place 3 goes after 0.21 seconds. A coin block still takes up a place, so its turn
            // passes empty.
            if (block.IsCoinBlock()) BlockService.RewardCoinBlock(block, contexts, rumble: true);
            else sweep.InsertCallback(place * SweepTime / swept.Length, () => MoveOut(block));
        }
        // Taken now, so that the callback asks about the level that was swept. Once that is over,
        // the reset must not touch the state of the next one.
        var life = LevelService.LevelLife;
        sweep.InsertCallback(Duration, () =>
        {
            if (!life.IsCancellationRequested) Reset();
        });
        contexts.audio.CreateGameAudio(sweepSound);

        PowerupService.CountUse();
        Tracking.Instance.TrackEndlessPowerUpUsed(swept.Length);
        Tracking.Instance.TrackPowerUpReceived("Endless", "Booster", 1);
    }

    GameEntity[] ChooseBlocks()
    {
        // Layer 0 is the outermost. With a threshold of 5, six blocks in it are swept alone, while
        // five take layer 1 with them.
        var deepest = blocks.Count(block => block.endlessLayer.Value == 0) > contexts.config.dravikEndless.DoubleLayerClearThreshold ? 0 : 1;
        var center = Game.levelBounds.Value.Center;
        return [.. blocks
            .Where(block => block.endlessLayer.Value <= deepest)
            .OrderByDescending(block => Vector3.DistanceSquared(block.orientation.Position, center))];
    }

    /// <summary>The player may have been quicker, or have left.</summary>
    void MoveOut(GameEntity block)
    {
        if (!blocks.Contains(block)) return;
        block.isFadingIn = false;
        if (block.IsGoldenBlock()) block.Close();
        else if (!block.hasMoveDirections) BlockService.Collect(block);
        else
        {
            block.isMovedOut = true;
            block.ReplaceMove(block.orientation.Position + block.GetWorldMoveDirections().First());
        }
    }

    void Reset()
    {
        // The flag has to fall before the progress is written, since the bar ignores changes while
        // it is up.
        Game.isEndlessLayerClearRequested = false;
        Game.ReplaceEndlessLayerClearProgress(0);
    }
}
