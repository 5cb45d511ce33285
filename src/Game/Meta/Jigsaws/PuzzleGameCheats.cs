namespace Dravik.Meta.Jigsaws;

[Category("Puzzles")]
public sealed class PuzzleGameCheats : IRovudezDebugOption
{
    public void UnlockAllPuzzles() => Fill(9, 9);

    public void LockAllPuzzles() => Fill(0, 0);

    public void AlmostUnlockAllPuzzles() => Fill(8, 9);

    public void AlmostUnlockAllPuzzlesForRV() => Fill(7, 9);

    /// <summary>So many pieces for the first puzzle of each pack, and for the others.</summary>
    static void Fill(int first, int others)
    {
        foreach (var puzzle in PuzzleService.Puzzles)
            PuzzleUserData.SetState(puzzle, [.. Enumerable.Range(0, puzzle.puzzleIndex.PuzzleIndex == 0 ? first : others)]);
    }
}
