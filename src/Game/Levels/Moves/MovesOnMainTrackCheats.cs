/*
 * Reads and sets the remaining moves for debugging; a negative value becomes 0, which
 * LevelFailSystem can turn into a loss.
 */
namespace Dravik.Levels.Moves;

[Category("Level")]
public sealed class MovesOnMainTrackCheats : IRovudezDebugOption
{
    public int RemainingMoves
    {
        get => MovesOnTheMainTrackService.RemainingMoves;
        set
        {
            var game = Contexts.sharedInstance.game;
            game.ReplaceChallengeRemainingMoves(Math.Max(0, value));
            game.challengeRemainingMovesEntity!.isCleanUpWithLevel = true;
        }
    }
}
