using System.ComponentModel.DataAnnotations;
using Dravik.Meta.News;

namespace Dravik.Services.DravikConfiguration;

public sealed partial class DravikConfig
{
    public required bool NewContentPopupEnabled { get; init; }

    /// <summary>None while there is nothing to tell.</summary>
    public required NewContentPopupConfig? NewContentPopupConfig { get; init; }

    public required bool NormalLevelAdBreakEnabled { get; init; }

    [Range(0, int.MaxValue)]
    public required int NormalLevelAdBreakBlocksNeeded { get; init; }

    /// <summary>Only levels whose names begin so have breaks.</summary>
    public required string NormalLevelAdBreakLevelPrefix { get; init; }
}
