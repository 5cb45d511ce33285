/*
 * Keeps each puzzle's stored pieces and first claim level in step with its entity. Load and
 * SetState both end in Apply, which derives the components from the piece list.
 */
using Dravik.Levels.Flow;

namespace Dravik.Meta.Jigsaws;

/// <summary>What is stored of each puzzle. It is written with the change, so it reaches the file with the coins that go with it.</summary>
public static class PuzzleUserData
{
    sealed record Pieces(int[]? items);

    public static void Load(GameEntity puzzle)
    {
        // Set before Apply, which reads it to tell whether a first claim is already stored.
        puzzle.ReplacePuzzlePackFirstClaimLevel(FirstClaimLevel(puzzle).Value);
        // Stored numbers are filtered: [3, 3, 9] becomes [3], since 9 is out of range.
        Apply(puzzle, [.. (State(puzzle).Value.items ?? []).Where(piece => piece is >= 0 and < PuzzleData.PieceCount).Distinct()]);
    }

    public static void SetState(GameEntity puzzle, int[] pieces)
    {
        State(puzzle).Value = new(pieces);
        Apply(puzzle, pieces);
    }

    static void Apply(GameEntity puzzle, int[] pieces)
    {
        puzzle.ReplacePuzzleState(pieces);
        // Completion goes by the count alone, so callers of SetState must pass distinct numbers
        // from 0 to 8.
        puzzle.isPuzzleCompleted = pieces.Length == PuzzleData.PieceCount;
        if (pieces.Length > 0 && puzzle.puzzlePackFirstClaimLevel.Level < 0)
            puzzle.ReplacePuzzlePackFirstClaimLevel(FirstClaimLevel(puzzle).Value = LevelService.CompletedLevels);
    }

    /// <summary>
    /// The key holds positions, so reordering packs or puzzles would hand progress to another
    /// picture.
    /// </summary>
    static Stored<Pieces> State(GameEntity puzzle) =>
        new(LevelService.GetUserDataKey($"Puzzle.Pack{puzzle.puzzleIndex.PackIndex}.Puzzle{puzzle.puzzleIndex.PuzzleIndex}.State"), new([]));

    static Stored<int> FirstClaimLevel(GameEntity puzzle) =>
        new(LevelService.GetUserDataKey($"Puzzle.Claimed.Last.Puzzle.{puzzle.puzzleIndex.PackIndex}.{puzzle.puzzleIndex.PuzzleIndex}"), -1);
}
