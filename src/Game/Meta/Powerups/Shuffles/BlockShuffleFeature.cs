/*
 * Runs the shuffle power-up in two systems that share one shuffle entity. BlockShuffleSystem
 * answers the request: it spawns the entity, plans when and how each block comes home, and sends
 * the blocks outwards over the next frames. PlaceShuffledBlocksSystem takes the due blocks off the
 * entity's queue, sends them to their old cells, and destroys the entity when all rest. Times in
 * the plan count from the entity's spawn.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Powerups.Shuffles;

/// <summary>Once a level the shape fans out and is drawn home from the bottom up, with all its blocks facing upwards.</summary>
public sealed class BlockShuffleFeature : Feature
{
    public BlockShuffleFeature(Contexts contexts)
    {
        Add(new BlockShuffleSystem(contexts));
        Add(new PlaceShuffledBlocksSystem(contexts));
    }
}

public sealed class BlockShuffleSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>A block that is due sooner has no time to fly out, and is turned where it is.</summary>
    const float ShortestTrip = 0.3f;

    const float FanTime = 0.5f, Spread = 2;

    const int BlocksPerFrame = 256;

    static readonly AudioClip sound = new("powerups/Shuffle");

    /// <summary>
    /// A copy of the plan, used up by the flight outwards. The entity's own queue must stay whole
    /// for the way home.
    /// </summary>
    Queue<ShufflePlacement> fanning = [];

    public void Execute()
    {
        if (contexts.game.isBlockShuffleRequested) Begin();
        if (fanning.Count > 0) FanOut();
    }

    void Begin()
    {
        var game = contexts.game;
        game.isBlockShuffleRequested = false;
        // A request during a running shuffle is dropped, as its flag is already cleared.
        if (game.isShufflingBlocks) return;

        PowerupService.TrackPowerupUsed(PowerupType.Shuffle, 0, isUsed: true);
        game.ReplaceLastBlockShuffleTime(TimeService.Instance.UtcNow);
        var shuffle = PowerupService.Spawn(PowerupType.Shuffle);
        shuffle.isShufflingBlocks = shuffle.isFadingIn = true;
        shuffle.AddShufflePlacements(Plan());
        fanning = new(shuffle.shufflePlacements.Values);
        contexts.audio.CreatePooledAudio(sound, out var source);
        // The same queue that PlaceShuffledBlocksSystem empties. If any block is left in it when
        // the entity goes, the shuffle was cut short and its sound is stopped; otherwise the sound
        // plays out.
        var waiting = shuffle.shufflePlacements.Values;
        shuffle.OnDestroyEntity += _ =>
        {
            if (waiting.Count > 0) source.Stop();
        };
        contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    }

    Queue<ShufflePlacement> Plan()
    {
        var config = contexts.config.dravik;
        var blocks = contexts.game.GetGroup(BlockService.BlockMatcher).OrderBy(block => block.orientation.Position.Y).ToArray();
        var plan = new Queue<ShufflePlacement>(blocks.Length);
        // Due times rise with height, which the queue needs, as only its head is checked. With a
        // delay of 1, a duration of 2 and 4 blocks they are 1, 1.5, 2 and 2.5.
        foreach (var block in blocks)
            plan.Enqueue(new(config.ShuffleDelay + (float)plan.Count / blocks.Length * config.ShuffleDuration,
                block, block.orientation.Position, ShuffleService.FaceUp(block.blockVolume.Values, block.orientation.Rotation)));
        return plan;
    }

    void FanOut()
    {
        // The shuffle has ended or gone with its level, so the rest of the copy must not move any
        // more.
        if (contexts.game.shufflingBlocksEntity is not { } shuffle)
        {
            fanning.Clear();
            return;
        }
        var (center, soonest) = (contexts.game.levelBounds.Value.Center, PowerupService.GetAge(shuffle) + ShortestTrip);
        // Skipped blocks count too: 600 blocks take three frames, with 256, 256 and 88. A cell 3
        // away from the center flies to 6 away, and keeps its rotation until it is sent home.
        for (var count = 0; count < BlocksPerFrame && fanning.TryDequeue(out var next); count++)
            if (next.Time > soonest && next.Block.hasOrientation)
                next.Block.GlideTo(Vector3Int.Round(center + (next.Cell - center) * Spread), next.Block.orientation.Rotation, FanTime, Ease.OutQuad);
    }
}

/// <summary>Sends each block home when it is due. The shuffle is over when the last one rests.</summary>
public sealed class PlaceShuffledBlocksSystem(Contexts contexts) : IExecuteSystem
{
    const float HomeTime = 0.4f;

    readonly Group<GameEntity> gliding = contexts.game.GetGroup(BlockService.BlockMatcher.AllOf(GameMatcher.Glide));

    public void Execute()
    {
        if (contexts.game.shufflingBlocksEntity is not { hasShufflePlacements: true } shuffle) return;
        var waiting = shuffle.shufflePlacements.Values;
        while (waiting.TryPeek(out var next) && next.Time <= PowerupService.GetAge(shuffle))
            waiting.Dequeue().Block.GlideTo(next.Cell, next.Rotation, HomeTime);
        // An empty queue isn't enough: the last blocks sent are still gliding.
        if (waiting.Count > 0 || gliding.Count > 0) return;

        shuffle.Destroy();
        contexts.game.isBlocksShuffled = true;
        // The flag's entity exists only once the flag is set, so this comes second. It goes with
        // the level, and until then Powerup.IsInteractable refuses another shuffle.
        contexts.game.blocksShuffledEntity!.isCleanUpWithLevel = true;
        Log.Info("Shuffle Completed");
    }
}
