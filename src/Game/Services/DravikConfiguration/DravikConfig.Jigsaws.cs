using System.ComponentModel.DataAnnotations;
using Dravik.Meta.Jigsaws;

namespace Dravik.Services.DravikConfiguration;

// The collection of picture puzzles.
public sealed partial class DravikConfig
{
    public required bool PuzzleFeatureEnabled { get; init; }

    /// <summary>The first level with a piece, from 1.</summary>
    [Range(1, 1_000_000)]
    public required int PieceCollectStart { get; init; }

    /// <summary>With 0 only the first has one, with -1 every level from there on.</summary>
    [Range(-1, 1_000_000)]
    public required int PieceCollectStartInterval { get; init; }

    /// <summary>The share of the pieces that go to the first unfinished puzzle, so that pictures and packs get done. The others spread over all.</summary>
    [Range(0.0, 1.0)]
    public required float PieceFocus { get; init; }

    /// <summary>For a puzzle that is finished in its popup.</summary>
    [Range(0, 1_000_000)]
    public required int PuzzleUnlockCoinReward { get; init; }

    public required ShineMaterial ShineMaterial { get; init; }

    /// <summary>Pieces are stored by the places of pack and puzzle: add new ones at the end.</summary>
    public required PuzzlePack[] PuzzlePacks { get; init; }

    /// <summary>The collection has the pictures of skins.</summary>
    public required bool SkinImagePuzzles { get; init; }

    public required PuzzlePack[] SkinImagePuzzlePacks { get; init; }
}
