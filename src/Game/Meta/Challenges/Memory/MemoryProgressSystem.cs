using Dravik.App.Audio;
using Dravik.Levels.Flow;

namespace Dravik.Meta.Challenges.Memory;

/// <summary>Judges the tap of this frame. A bump counts on the block that the player lets go of, not on those it is handed on to.</summary>
public sealed class MemoryProgressSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    GameContext Game => contexts.game;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Move, GameMatcher.InvalidMove, GameMatcher.BlockPressed.Removed());

    protected override bool Filter(GameEntity block) =>
        block is { hasMemoryStep: true, isDestroyed: false } && (block.hasMove || block.hasInvalidMove || block.hasBump);

    protected override void Execute(List<GameEntity> blocks)
    {
        if (!Game.hasNextMemoryStep || LevelService.IsOver) return;
        MemoryService.ForgetGuess();
        var (block, expected) = (blocks[0], Game.nextMemoryStep.Value);
        Game.isMemoryOrderHidden = true;
        if (block.memoryStep.Value == expected) Accept(block, expected);
        else Refuse(block, expected);
    }

    void Accept(GameEntity block, int step)
    {
        block.isCorrectMemoryGuess = true;
        block.RemoveMemoryStep();
        if (!MemoryService.IsSequenceOpen) Game.ReplaceClearedMemorySteps(MemoryService.ClearedMemorySteps + step);
        Game.ReplaceNextMemoryStep(MemoryService.IsSequenceOpen ? step + 1 : MemoryService.None);
    }

    /// <summary>The order was hidden just before, so that the plates hear of its return even if they still show it.</summary>
    void Refuse(GameEntity block, int expected)
    {
        Log.Info($"Memory Failed: actual/expected {block.memoryStep.Value}/{expected}");
        block.isWrongMemoryGuess = true;
        CommonSounds.Refusal();
        Game.isMemoryOrderHidden = false;
        LevelService.Fail();
    }
}
