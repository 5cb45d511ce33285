using Dravik.Engine.Drawing;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Services.Analytics;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Jigsaws;

/// <summary>The collection of picture puzzles: which piece comes next, and how it becomes the player's.</summary>
public static class PuzzleService
{
    public const string LevelLocation = "level_complete", Free = "free", ForVideo = "reward";

    static GameContext Game => Contexts.sharedInstance.game;
    static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    public static LevelPrize LevelPiece { get; } =
        new("Puzzle", level => new Stored<int>(LevelService.GetUserDataKey("Puzzle.LastLevel"), -1).Value == level);

    public static Group<GameEntity> Puzzles => Game.GetGroup(GameMatcher.PuzzleData);

    /// <summary>From the level of the first piece on, or once one has come from elsewhere.</summary>
    public static bool IsCollectionOpen()
    {
        if (!Config.PuzzleFeatureEnabled) return false;
        foreach (var puzzle in Puzzles)
            if (puzzle.puzzleState.Value.Length > 0) return true;
        return LevelService.GetCompleteNormalLevelCount() >= Config.PieceCollectStart - 1;
    }

    /// <summary>No piece is missing any more.</summary>
    public static bool IsCollectionComplete()
    {
        foreach (var puzzle in Puzzles)
            if (!puzzle.isPuzzleCompleted) return false;
        return true;
    }

    public static GameEntity? Find(PuzzleIndexData puzzle) => Game.GetEntityWithPuzzleIndex(puzzle.PackIndex, puzzle.PuzzleIndex);

    public static PuzzleIndexData IndexOf(GameEntity puzzle) => new(puzzle.puzzleIndex.PackIndex, puzzle.puzzleIndex.PuzzleIndex);

    public static PuzzlePack PackOf(GameEntity puzzle) => Game.GetEntityWithPuzzlePack(puzzle.puzzleIndex.PackIndex)!.puzzlePackData.Value;

    public static bool IsPackComplete(int pack) => Game.GetEntitiesWithPuzzleIndex(pack).All(puzzle => puzzle.isPuzzleCompleted);

    public static bool IsMissing(JigsawPiece piece) =>
        piece.Piece is >= 0 and < PuzzleData.PieceCount && Find(piece.Puzzle)?.puzzleState.Value.Contains(piece.Piece) == false;

    /// <summary>Of the first unfinished puzzle, or of another pack and place than the last one, where that can be. None when all are found.</summary>
    public static JigsawPiece? GetRandomPieceToReward()
    {
        var last = Game.lastClaimedPuzzle.Value;
        var open = Puzzles.Where(puzzle => !puzzle.isPuzzleCompleted).ToList();
        if (RandomService.Game.Bool(Config.PieceFocus))
            return DrawMissingPiece(open.MinBy(puzzle => (puzzle.puzzleIndex.PackIndex, puzzle.puzzleIndex.PuzzleIndex)));
        var others = open.FindAll(puzzle => puzzle.puzzleIndex.PackIndex != last.PackIndex && puzzle.puzzleIndex.PuzzleIndex != last.PuzzleIndex);
        return DrawMissingPiece(others.Count > 0 ? RandomService.Game.Element(others) : open.FirstOrDefault());
    }

    public static JigsawPiece? DrawMissingPiece(GameEntity? puzzle) =>
        puzzle != null && RandomExceptList(PuzzleData.PieceCount, puzzle.puzzleState.Value) is >= 0 and var piece ? new(IndexOf(puzzle), piece) : null;

    /// <summary>A number from 0 to below n that isn't in the list, or -1.</summary>
    public static int RandomExceptList(int n, IEnumerable<int> list) =>
        Enumerable.Range(0, n).Except(list).ToList() is { Count: > 0 } left ? RandomService.Game.Element(left) : -1;

    public static bool TryGetRewardFromSequence(out JigsawPiece? reward)
    {
        var name = Game.hasPuzzleUnlockSequence ? Game.puzzleUnlockSequence.Value.FirstOrDefault() : null;
        reward = DrawMissingPiece(Puzzles.FirstOrDefault(puzzle => puzzle.puzzleData.Value.Name == name));
        return reward != null;
    }

    /// <summary>Decides what the next piece in a level will be. Each start of a level decides anew.</summary>
    public static bool TryRewardRandomPuzzlePiece(string unlockLocation, string unlockMethod)
    {
        if (GetRandomPieceToReward() is not var (puzzle, piece)) return false;
        Game.ReplacePuzzlePieceReward(puzzle, piece);
        Game.ReplacePuzzlePieceUnlockTracking(unlockLocation, unlockMethod);
        Game.isPuzzlePieceReady = true;
        return true;
    }

    /// <summary>No popup.</summary>
    public static bool TryRewardRandomPuzzlePieceInstantly(string unlockLocation, string unlockMethod, out Picture? sprite)
    {
        var piece = PuzzleReward.Draw(0, unlockMethod) as PuzzleReward;
        sprite = piece == null ? null : RewardService.Give(piece, new(unlockLocation)).Icon;
        return piece != null;
    }

    /// <summary>True if it finishes its puzzle. One that the player has already changes nothing.</summary>
    public static bool UnlockPuzzlePiece(JigsawPiece piece, string unlockLocation, string unlockMethod)
    {
        if (!IsMissing(piece)) return false;
        var puzzle = Find(piece.Puzzle)!;
        var first = puzzle.puzzlePackFirstClaimLevel.Level;
        PuzzleUserData.SetState(puzzle, [.. puzzle.puzzleState.Value, piece.Piece]);
        Tracking.Instance.TrackPuzzleUnlock(PackOf(puzzle).Name, puzzle.puzzleData.Value.Name, PuzzleData.PieceCount, puzzle.puzzleState.Value.Length,
            unlockLocation, unlockMethod, first < 0 ? 0 : LevelService.CompletedLevels - first);
        return puzzle.isPuzzleCompleted;
    }

    /// <summary>The last piece of a puzzle brings coins, wherever it is from: they are owed with it. None for any other piece.</summary>
    public static OwedReward? Win(JigsawPiece piece, string unlockLocation, string unlockMethod) =>
        UnlockPuzzlePiece(piece, unlockLocation, unlockMethod)
            ? RewardService.Owe(new CoinReward(Config.PuzzleUnlockCoinReward), new("puzzle", Find(piece.Puzzle)!.puzzleData.Value.Name))
            : null;

    /// <summary>The popup shows the piece, and is handed the coins that come with it.</summary>
    public static void WinIn(GameEntity popup, JigsawPiece piece, string unlockLocation, string unlockMethod)
    {
        popup.ReplaceSelectedPuzzle(piece.Puzzle);
        popup.ReplaceWonPuzzlePiece(piece.Piece, unlockLocation);
        if (Win(piece, unlockLocation, unlockMethod) is { } coins) popup.Paying(coins);
    }
}
