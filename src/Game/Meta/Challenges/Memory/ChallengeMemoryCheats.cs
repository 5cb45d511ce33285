using Dravik.Engine.Input;
using Dravik.Levels.Flow;

namespace Dravik.Meta.Challenges.Memory;

[Category("Challenges")]
public sealed class ChallengeMemoryCheats : IRovudezDebugOption
{
    public bool MemoryValuesHidden
    {
        get => Contexts.sharedInstance.game.isMemoryOrderHidden;
        set => Contexts.sharedInstance.game.isMemoryOrderHidden = value;
    }
}

/// <summary>
/// The key M starts the next memory level, H hides and shows the numbers. It is in no list: whoever works on these levels
/// adds it to the feature.
/// </summary>
public sealed class MemoryCheatsInputSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (Keyboard.WentDown(Key.H)) contexts.game.isMemoryOrderHidden = !contexts.game.isMemoryOrderHidden;
        if (!Keyboard.WentDown(Key.M)) return;
        var next = ChallengeKind.Running is { Level: >= 0 and var level } ? level + 1 : 0;
        var exists = contexts.game.GetEntityWithChallengeLevel(next, ChallengeDifficulty.Memory) != null;
        LevelService.Enter(new ListedChallenge(exists ? next : 0, ChallengeDifficulty.Memory));
    }
}
