using System.ComponentModel.DataAnnotations;
using Dravik.Levels.Sets;

namespace Dravik.Services.DravikConfiguration;

/// <summary>The game's main configuration.</summary>
public sealed partial class DravikConfig : IValidatableObject
{
    [MinLength(1)]
    public required ILevelSet[] LevelSets { get; init; }

    /// <summary>A half-played level goes on with the moves that were left.</summary>
    public required bool LevelStateSaveEnabled { get; init; }

    /// <summary>Levels of the main track have a limited number of moves.</summary>
    public required bool MainMovesEnabled { get; init; }

    /// <summary>Levels end with a step on the track of skins.</summary>
    public required bool SkinsProgressionTrackEnabled { get; init; }

    /// <summary>A level's end offers the challenge that has just opened.</summary>
    public required bool ChallengeOfferOnLevelComplete { get; set; }

    /// <summary>A locked challenge can be opened with a video.</summary>
    public required bool ChallengeRvUnlock { get; set; }

    /// <summary>Which of the three popups of the endless leaderboard opens.</summary>
    public required int LeaderboardUiVariant { get; set; }

    /// <summary>The main menu has buttons beside Play.</summary>
    public required bool MainMenuButtonsEnabled { get; init; }

    /// <summary>Degrees between the view and a light that follows it.</summary>
    public required Vector3 lightDirection { get; init; }

    /// <summary>Seconds after which a press on a block turns the camera.</summary>
    [Range(0.05, 10)]
    public required float MaxTapDuration { get; init; }

    /// <summary>Pixels that the pointer may stray in a tap. Blocks that go both ways move by longer drags only; 0 or less turns those off.</summary>
    [Range(-1000, 1000)]
    public required float DragThreshold { get; init; }

    public required bool EnableSwipeForOneDirectionalBlocks { get; init; }

    /// <summary>A block with a free way moves, also if it is boxed in across that way. Levels can be cleared with and without.</summary>
    public required bool DisableBlockSurroundedCheck { get; init; }

    /// <summary>Seconds that a block takes to fly into its place when a level begins.</summary>
    [Range(0.01, 10)]
    public required float FadeInDuration { get; init; }

    /// <summary>Seconds that the outermost blocks set off after the innermost, up to twice as many.</summary>
    [Range(0, 10)]
    public required float FadeInOffset { get; init; }

    /// <summary>How far outside of its place a block sets off.</summary>
    [Range(0, 100)]
    public required float FadeInDistance { get; init; }

    /// <summary>Blocks that move while so many others do leave no trail.</summary>
    [Range(2, 1000)]
    public required int MaxActiveEffects { get; init; }

    /// <summary>Which sounds the blocks make: the number of their configuration.</summary>
    public required int BlockSfx { get; init; }

    /// <summary>The fewest coins that a coin block pays.</summary>
    [Range(0, 1_000_000)]
    public required int CoinBlockMinValue { get; init; }

    /// <summary>It always pays less than this, unless both values are the same.</summary>
    [Range(0, 1_000_000)]
    public required int CoinBlockMaxValue { get; init; }

    /// <summary>Cells that the camera shows at least. It moves the nearer to a shape, the more the shape exceeds them.</summary>
    [Range(0, 100)]
    public required float CameraMinBounds { get; init; }

    /// <summary>Free cells around the framed shape.</summary>
    [Range(0, 100)]
    public required float CameraBoundsMargin { get; init; }

    /// <summary>Degrees by which the camera stands to the side of a new level, and above it.</summary>
    public required Vector2 CameraDefaultRotation { get; init; }

    /// <summary>Degrees that a drag across the screen's width turns the shape, sideways and up.</summary>
    public required Vector2 CameraRotationSpeed { get; init; }

    /// <summary>The level that teaches to turn the shape, from 0. Before it the camera stands still.</summary>
    [Range(0, 1_000_000)]
    public required int CameraTutorialLevel { get; init; }

    /// <summary>The levels in which a pointer shows which block to tap, from 0.</summary>
    public required int[] TutorialLevels { get; init; }

    /// <summary>Pixels that the shape has to be dragged to end the lesson about it. Keys count as the drag that they save.</summary>
    [Range(0, 100_000)]
    public required float CameraTutorialMinDistance { get; init; }

    public required bool CameraZoomEnabled { get; init; }

    /// <summary>Vertical degrees that the camera sees when it isn't zoomed in.</summary>
    [Range(1, 120)]
    public required float CameraZoomMin { get; init; }

    /// <summary>The degrees that are left when it is zoomed in all the way.</summary>
    [Range(1, 120)]
    public required float CameraZoomMax { get; init; }

    /// <summary>Behind the blocks, where no skin says otherwise.</summary>
    public required Color DefaultBackgroundColor { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (CoinBlockMinValue > CoinBlockMaxValue)
            yield return new($"{nameof(CoinBlockMinValue)} is above {nameof(CoinBlockMaxValue)}.");
        if (CameraZoomMax > CameraZoomMin)
            yield return new($"{nameof(CameraZoomMax)} is above {nameof(CameraZoomMin)}.");
        if (!AreSoundCategories(LevelCategories))
            yield return new($"{nameof(LevelCategories)} needs three or more rising values above 0.");
        foreach (var fault in ValidateLeaderboard()) yield return fault;
    }
}

[Config, SingleInstance]
public sealed class DravikConfigComponent : IComponent { public DravikConfig value; }
