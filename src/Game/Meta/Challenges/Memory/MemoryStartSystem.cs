/*
 * Resets the memory state whenever the level kind is set, whatever the kind, and then gives a
 * memory level its counter, its background and a plate on each block.
 */
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges.Memory;

/// <summary>Forgets the sequence of the level before. A memory level gets its plates, its dark place and its counter.</summary>
public sealed class MemoryStartSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        MemoryService.ForgetGuess();
        game.nextMemoryStepEntity?.Destroy();
        game.clearedMemoryStepsEntity?.Destroy();
        game.challengeMemoryViewEntity?.isChallengeMemoryView = false;
        // A memory level starts with its numbers hidden; for other kinds this takes the flag away.
        game.isMemoryOrderHidden = MemoryService.IsMemoryChallenge(game);
        if (!MemoryService.IsMemoryChallenge(game)) return;

        var counter = game.CreateGameCanvasView("Dravik ChallengeGameUiMemoryView");
        counter.isChallengeMemoryView = counter.isCleanUpWithLevel = true;
        game.ReplaceCameraBackgroundColorOverwrite(contexts.config.dravik.MemoryBackgroundColor);
        game.ReplaceSkinEnvironmentOverride(null);
        // The two Replace calls above have to come first, as they make sure that these entities
        // exist.
        game.cameraBackgroundColorOverwriteEntity!.isCleanUpWithLevel = game.skinEnvironmentOverrideEntity!.isCleanUpWithLevel = true;
        foreach (var block in game.GetGroup(BlockService.BlockMatcher).ToArray()) block.ReplaceBlockOverlay(Assets.Find("MemoryVisuals")!);
        game.ReplaceNextMemoryStep(MemoryService.None);
    }
}
