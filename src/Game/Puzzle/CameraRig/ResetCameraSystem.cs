/*
 * Runs once isCameraReset is raised, as CameraService.Reset does, and lowers it again when blocks
 * and zoom are set.
 */
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.CameraRig;

/// <summary>Shows the whole of the new level, and lets its blocks fly in.</summary>
public sealed class ResetCameraSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CameraReset);

    protected override bool Filter(GameEntity entity) => entity.isCameraReset;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in blocks.ToArray()) block.isFadingIn = true;
        CameraService.ResetZoom(contexts);
        // DravikCameraView holds still while the flag is up, so lowering it lets the rig glide
        // again.
        contexts.game.isCameraReset = false;
    }
}
