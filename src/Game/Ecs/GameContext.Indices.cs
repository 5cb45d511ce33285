using Dravik.Meta.Challenges;

namespace Dravik.Ecs;

// The indices that a mark on one field can't describe.
public sealed partial class GameContext
{
    UniqueIndex<GameEntity, (int, ChallengeDifficulty)> challenges = null!;
    UniqueIndex<GameEntity, (int, int)> puzzles = null!;

    /// <summary>A challenge that is flagged as destroyed is found no more.</summary>
    public GameEntity? GetEntityWithChallengeLevel(int level, ChallengeDifficulty difficulty) => challenges.Find((level, difficulty));

    public GameEntity? GetEntityWithPuzzleIndex(int packIndex, int puzzleIndex) => puzzles.Find((packIndex, puzzleIndex));

    partial void AddIndices()
    {
        puzzles = AddEntityIndex("PuzzlePrimaryEntityIndex", new UniqueIndex<GameEntity, (int, int)>(
            GetGroup(GameMatcher.PuzzleIndex.NoneOf(GameMatcher.Destroyed)), static entity => (entity.puzzleIndex.PackIndex, entity.puzzleIndex.PuzzleIndex)));
        challenges = AddEntityIndex("ChallengeLevelPrimaryEntityIndex", new UniqueIndex<GameEntity, (int, ChallengeDifficulty)>(
            GetGroup(GameMatcher.ChallengeLevel.NoneOf(GameMatcher.Destroyed)), static entity => (entity.challengeLevel.Value, entity.challengeLevel.Difficulty)));
    }
}
