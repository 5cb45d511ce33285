/*
 * Finds game entities by challenge level, puzzle or objective colour through unique indices, each
 * fed by a group that leaves out destroyed entities. The lookups work only after both methods that
 * add the indices have run, which the constructor of Contexts sees to.
 */
using Dravik.Meta.Challenges;

namespace Dravik.Ecs;

// The indices that a mark on one field can't describe. They let go of an entity as soon as it is flagged as destroyed.
public sealed partial class GameContext
{
    /// <summary>
    /// Null until AddIndices has run, as is the next; the third waits for
    /// InitializeColorObjectiveEntityIndices.
    /// </summary>
    UniqueIndex<GameEntity, (int, ChallengeDifficulty)> challenges = null!;
    UniqueIndex<GameEntity, (int, int)> puzzles = null!;
    UniqueIndex<GameEntity, Color> objectives = null!;

    public GameEntity? GetEntityWithChallengeLevel(int level, ChallengeDifficulty difficulty) => challenges.Find((level, difficulty));

    public GameEntity? GetEntityWithPuzzleIndex(int packIndex, int puzzleIndex) => puzzles.Find((packIndex, puzzleIndex));

    public GameEntity? GetEntityWithColorObjective(Color color) => objectives.Find(color);

    partial void AddIndices()
    {
        // As flagged entities leave the group, a successor with the same pack and puzzle numbers
        // can be made before the cleanup.
        puzzles = AddEntityIndex(Contexts.PuzzlePrimaryEntityIndex, new UniqueIndex<GameEntity, (int, int)>(
            GetGroup(GameMatcher.PuzzleIndex.NoneOf(GameMatcher.Destroyed)), static entity => (entity.puzzleIndex.PackIndex, entity.puzzleIndex.PuzzleIndex)));
        challenges = AddEntityIndex(Contexts.ChallengeLevelPrimaryEntityIndex, new UniqueIndex<GameEntity, (int, ChallengeDifficulty)>(
            GetGroup(GameMatcher.ChallengeLevel.NoneOf(GameMatcher.Destroyed)),
            static entity => (entity.challengeLevel.Value, entity.challengeLevel.Difficulty)));
    }

    internal void InitializeColorObjectiveEntityIndices() => objectives = AddEntityIndex(Contexts.ColorObjective, new UniqueIndex<GameEntity, Color>(
        GetGroup(Contexts.ColorObjectivesMatcher), static entity => entity.colorObjective.Color));
}
