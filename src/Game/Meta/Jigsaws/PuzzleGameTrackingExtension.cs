/*
 * Reports a newly won puzzle piece to the debug log and to Firebase.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.Jigsaws;

public static class PuzzleGameTrackingExtension
{
    /// <summary>
    /// PuzzleService.UnlockPuzzlePiece calls this after storing the piece, so currentPieces
    /// includes it. Its totalLevels counts from the puzzle's first piece: won at 12 completed
    /// levels and now at 20 gives 8.
    /// </summary>
    public static void TrackPuzzleUnlock(
        this Tracking tracking, string packName, string puzzleName, int totalPieces, int currentPieces,
        string unlockLocation, string unlockMethod, int totalLevels) =>
        tracking.Track(
            tracker => tracker.Logger.Debug(
                $"TrackPuzzleUnlock({packName} {puzzleName} {totalPieces} {currentPieces} {unlockLocation} {unlockMethod} {totalLevels})"),
            tracker => tracker.LogFirebaseEvent(2, "puzzle_unlock",
                ("type", packName), ("name", puzzleName), ("puzzle_pieces", totalPieces), ("puzzle_collected", currentPieces),
                ("unlock_location", unlockLocation), ("unlock_method", unlockMethod), ("total_levels", totalLevels)));
}
