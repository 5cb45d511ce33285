using Dravik.Levels.Flow;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Challenges.Memory;

public static class MemoryService
{
    /// <summary>A block that takes no part in the sequence, and the step between two sequences.</summary>
    public const int None = -1;

    static readonly Matcher<GameEntity> numbered = GameMatcher.MemoryStep.NoneOf(GameMatcher.Destroyed);

    public static int ClearedMemorySteps => Game.hasClearedMemorySteps ? Game.clearedMemorySteps.Value : 0;

    /// <summary>How long the running sequence is.</summary>
    public static int HighestStep => Game.GetGroup(numbered).Select(block => block.memoryStep.Value).DefaultIfEmpty(None).Max();

    /// <summary>A block of the running sequence is still in the shape.</summary>
    public static bool IsSequenceOpen => Game.GetGroup(numbered).Any(block => !block.isMovedOut && block.memoryStep.Value > 0);

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool IsMemoryChallenge(GameContext game) =>
        game is { hasLevelKind: true, levelKind.Value: ChallengeKind { Difficulty: ChallengeDifficulty.Memory } };

    /// <summary>The colours shift with the level and with each sequence, so that none of them stands for a number.</summary>
    public static Color GetMemoryColor(DravikConfig config, int position) =>
        config.MemoryColors.GetAtIndexWrapped(position + LevelService.CurrentLevel + ClearedMemorySteps);

    /// <summary>The lost level goes on without the wrong block, and with a new sequence.</summary>
    public static void Revive()
    {
        Game.isLevelFailed = false;
        var wrong = Game.wrongMemoryGuessEntity;
        ForgetGuess();
        wrong.Close();
        Game.ReplaceCurrentLevelMaximumNumberOfBlocks(Game.currentLevelMaximumNumberOfBlocks.Value - 1);
        foreach (var block in Game.GetGroup(numbered).ToArray()) block.ReplaceMemoryStep(None);
        Game.isMemoryOrderHidden = true;
        Game.ReplaceNextMemoryStep(None);
    }

    internal static void ForgetGuess()
    {
        Game.wrongMemoryGuessEntity?.isWrongMemoryGuess = false;
        Game.correctMemoryGuessEntity?.isCorrectMemoryGuess = false;
    }
}
