using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;

namespace Dravik.Meta.Jigsaws;

/// <param name="Name">As reports name it.</param>
/// <param name="Title">The key of its name in the text table.</param>
/// <param name="RewardSkinName">The skin that is won with its last piece.</param>
public sealed record PuzzlePack(string Name, string Title, string RewardSkinName, [property: MinLength(1)] PuzzleData[] Puzzles);

/// <param name="Name">As reports name it.</param>
/// <param name="Title">The key of its name in the text table.</param>
/// <param name="Icon">The whole picture, a square.</param>
/// <param name="PatternId">Decides which way the knobs of its pieces point.</param>
public sealed record PuzzleData(string Name, string Title, Picture Icon, [property: Range(1, 4)] int PatternId)
{
    public const int Columns = 3, PieceCount = Columns * Columns;

    /// <summary>Row by row from the upper left.</summary>
    public IReadOnlyList<Picture> Pieces => field ??= [.. Enumerable.Range(0, PieceCount).Select(piece => new JigsawPiecePicture(Icon, PatternId, piece))];

    /// <summary>What is seen where pieces are missing.</summary>
    public Picture Pattern => field ??= new JigsawBoardPicture(Icon, PatternId, isFinished: false);

    public Picture Finished => field ??= new JigsawBoardPicture(Icon, PatternId, isFinished: true);
}

public readonly record struct PuzzleIndexData(int PackIndex, int PuzzleIndex);

/// <summary>One piece of one puzzle.</summary>
public readonly record struct JigsawPiece(PuzzleIndexData Puzzle, int Piece);
