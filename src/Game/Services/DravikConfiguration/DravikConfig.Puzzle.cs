using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Assets;

namespace Dravik.Services.DravikConfiguration;

// The special blocks, the fog, and how the camera answers to fingers, wheel and keys.
public sealed partial class DravikConfig
{
    /// <summary>The keys that the player holds are shown. Each of the three switches also brings the lesson of level 11.</summary>
    public required bool KeyLockedBlocksEnabled { get; init; }

    public required bool LinkedBlocksEnabled { get; init; }

    /// <summary>That lesson points at the sides of a block that has to be turned.</summary>
    public required bool RotateBlockEnabled { get; init; }

    /// <summary>For skins without a coin block of their own. The next two likewise.</summary>
    public required Blueprint DefaultCoinBlockModel { get; init; }

    public required Blueprint KeyBlockModel { get; init; }

    public required Blueprint KeylockedBlockModel { get; init; }

    /// <summary>What joins the ends of a linked block.</summary>
    public required Blueprint BlockLinkAsset { get; init; }

    /// <summary>What goes around a block that turns.</summary>
    public required Blueprint RotateBlockModel { get; init; }

    /// <summary>Cells behind the level at which the fog begins.</summary>
    [Range(-1000, 1000)]
    public required float FogOffset { get; init; }

    /// <summary>Cells from there until nothing is seen.</summary>
    [Range(0, 10_000)]
    public required float FogSize { get; init; }

    /// <summary>Degrees of zoom for each pixel of a pinch.</summary>
    [Range(0, 10)]
    public required float CameraZoomSmoothness { get; init; }

    /// <summary>Fingers whose distance changes by no more pixels in a frame don't zoom.</summary>
    [Range(0, 1000)]
    public required float CameraZoomMinInputThreshold { get; init; }

    /// <summary>Cells that the lens drifts towards the pinch for each degree of zoom.</summary>
    [Range(0, 100)]
    public required float CameraZoomFocusSmoothness { get; init; }

    /// <summary>Seconds of its way back to the middle.</summary>
    [Range(0, 10)]
    public required float CameraZoomFocusResetAnimationLength { get; init; }

    /// <summary>Cells that two fingers move the lens across the screen's width.</summary>
    [Range(0, 1000)]
    public required float CameraPanSpeed { get; init; }

    /// <summary>How fast the lens follows them, a second.</summary>
    [Range(0.1, 1000)]
    public required float CameraPanSmoothing { get; init; }

    /// <summary>Fingers whose ways differ by so many degrees pinch, and don't pan.</summary>
    [Range(0, 180)]
    public required float CameraPanAngleThreshold { get; init; }

    /// <summary>The share of a pan that counts, from unzoomed at 0 to the full zoom at 1.</summary>
    public required Curve CameraPanToZoomDynamic { get; init; }

    /// <summary>Cells that two fingers can move the lens to the side and up, at the full zoom.</summary>
    public required Vector2 CameraPanBoundsExtents { get; init; }

    /// <summary>How many times larger a notch of the wheel makes things.</summary>
    [Range(1, 10)]
    public required float EditorScrollZoomSensitivity { get; init; }

    /// <summary>The same for a second on the key +.</summary>
    [Range(1, 100)]
    public required float EditorKeyZoomSensitivity { get; init; }
}
