/*
 * Pictures the jigsaw pieces in a level, the collection screens and the popups for winning a
 * piece. The samples form chains of copies: a later one keeps the Before, View or Fill of its
 * parent unless it replaces them, so JigsawWon still starts from the pieces that FindSome stores.
 */
using Dravik.Meta.Jigsaws;
using Dravik.Meta.Jigsaws.Views;

namespace Dravik.Tools.Gallery;

static class JigsawSamples
{
    static Sample JigsawInLevel => new() { Level = 14, With = ["Jigsaws"] };
    static Sample JigsawCollected => JigsawInLevel with { Then = visit => visit.Game.GetGroup(GameMatcher.DravikPuzzlePiece).First().isDravikCollected = true };
    static Sample JigsawInMenu => JigsawInLevel with { Then = visit => visit.Click("PauseButton") };
    static Sample JigsawCollection => JigsawInLevel with { View = "PuzzlesScreen", Before = FindSome };
    static Sample JigsawPictures => JigsawCollection with { Before = _ => new PuzzleGameCheats().UnlockAllPuzzles() };
    static Sample JigsawViewed => JigsawCollection with { View = PuzzleUiPopupView.Asset, Fill = popup => popup.AddSelectedPuzzle(new(1, 1)) };
    static Sample JigsawWon => JigsawViewed with { Fill = popup => Win(popup, new(1, 0)), Seconds = 5 };
    /// <summary>
    /// Only the preparation differs from JigsawWon: the same win is played after the cheat instead
    /// of after FindSome.
    /// </summary>
    static Sample JigsawFinished => JigsawWon with { Before = _ => new PuzzleGameCheats().AlmostUnlockAllPuzzles() };
    static Sample JigsawPackComplete => JigsawPictures with { View = PuzzleCollectionCompletePopupView.Asset, Seconds = 5 };

    static Sample JigsawsOfSkins => new("SkinPuzzlesScreen") { With = ["Jigsaws"], Config = { ["Dravik.SkinImagePuzzles"] = true }, Before = FindSome };

    /// <summary>
    /// The puzzle must still lack a piece, since reading Value from an empty draw throws.
    /// </summary>
    static void Win(GameEntity popup, PuzzleIndexData puzzle) =>
        PuzzleService.WinIn(popup, PuzzleService.DrawMissingPiece(PuzzleService.Find(puzzle))!.Value, PuzzleService.LevelLocation, PuzzleService.Free);

    static void FindSome(Visit visit)
    {
        // Each count takes that many pieces from the start of the order: 3 stores pieces 4, 0 and
        // 5, 9 stores all and 0 stores none. Zip stops at the shorter list, so puzzles after the
        // ninth are left as they are.
        int[] found = [9, 9, 9, 5, 6, 9, 3, 1, 0], order = [4, 0, 5, 7, 2, 3, 8, 1, 6];
        foreach (var (puzzle, count) in PuzzleService.Puzzles.Zip(found)) PuzzleUserData.SetState(puzzle, order[..count]);
    }
}
