/*
 * Keeps the endless mode supplied with layers as blocks leave them. Each batch of removed blocks
 * first shifts the layers until the outermost has blocks again, then may add a layer below the
 * deepest, and last counts the cleared blocks. Layer 0 is the outermost, and numbers rise towards
 * the middle.
 */
using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Modes.Endless;

/// <summary>When the outermost layer is empty all move outwards. Who reaches into the deepest one finds another below it.</summary>
public sealed class EndlessSpawnLayersSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    const float FlightTime = 2;

    static readonly AudioClip shiftSound = new("LayerShift");

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(EndlessService.LayeredBlocksMatcher);
    /// <summary>
    /// Takes in everything that has a layer, not just blocks, so that all of it shifts together.
    /// Blocks that have moved out are excluded and keep the number of the layer they left.
    /// </summary>
    readonly Group<GameEntity> layered = contexts.game.GetGroup(GameMatcher.EndlessLayer.NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed));
    readonly Group<GameEntity> gone = contexts.game.GetGroup(GameMatcher.MovedOut);

    GameContext Game => contexts.game;

    DravikEndlessConfig Config => contexts.config.dravikEndless;

    int Deepest => blocks.Count == 0 ? 0 : blocks.Max(LayerOf);

    // Not only what moves out leaves a layer: a block may be destroyed in its place.
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(EndlessService.LayeredBlocksMatcher.Removed());

    protected override void Execute(List<GameEntity> changed)
    {
        if (!Game.isChallengeEndless) return;
        while (!blocks.Any(block => LayerOf(block) <= 0)) Shift();

        // Blocks destroyed in their place can empty a layer, but they earn the player no count.
        var cleared = changed.FindAll(block => block is { isMovedOut: true, isDestroyed: false, hasEndlessLayer: true });
        if (cleared.Count == 0) return;
        var reached = cleared.Max(LayerOf);
        // With a depth of 5, a block cleared from the deepest layer 4 brings layer 5, while one
        // from layer 5 brings nothing. Deepest looks at the remaining blocks only, so reached may
        // lie beyond it.
        if (reached >= Deepest && reached < Config.EndlessLayerDepth) EndlessService.CreateEndlessLayer(contexts, reached + 1, createCoinBlocks: true);
        if (EndlessService.IsPlayed) Game.ReplaceEndlessClearedBlocks(Game.endlessClearedBlocks.Value + cleared.Count);
    }

    static int LayerOf(GameEntity entity) => entity.endlessLayer.Value;

    void Shift()
    {
        // Read before the shift, the old deepest number is the first free one afterwards. With
        // layers 1 to 3 left and a minimum of 5, the shift makes them 0 to 2 and layers 3 and 4
        // are built. With no blocks it is 0, so building starts from the outside.
        var firstMissing = Deepest;
        // Works on a copy, since replacing components may change the group during the loop.
        foreach (var entity in layered.ToArray()) entity.ReplaceEndlessLayer(LayerOf(entity) - 1);
        Game.ReplaceEndlessClearedLayers(Game.endlessClearedLayers.Value + 1);
        for (var layer = firstMissing; layer < Config.EndlessMinLayers; layer++) EndlessService.CreateEndlessLayer(contexts, layer, createCoinBlocks: true);
        contexts.audio.CreateGameAudio(shiftSound);

        // No level's end ever clears them away.
        var flying = gone.ToArray();
        // The array is taken now, so blocks that move out during the two seconds are left to a
        // later shift.
        Tweens.After(FlightTime, () => Array.ForEach(flying, block => block.Close())).Unscaled();
    }
}
