namespace Dravik.Meta.Challenges.Memory;

public static partial class MemoryService
{
    /// <summary>Takes the block that was tapped out of turn away, and has a new sequence numbered.</summary>
    public static void Revive()
    {
        var game = Contexts.sharedInstance.game;
        game.isLevelFailed = false;
        if (game.wrongMemoryGuessEntity is { } wrong)
        {
            wrong.isWrongMemoryGuess = false;
            wrong.Close();
        }
        foreach (var block in game.GetGroup(GameMatcher.MemoryStep).ToArray()) block.ReplaceMemoryStep(-1);
        game.isMemoryOrderHidden = true;
        game.ReplaceNextMemoryStep(-1);
    }
}
