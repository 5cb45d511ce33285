using System.ComponentModel.DataAnnotations;
using Dravik.Meta.SkinTrack;

namespace Dravik.Services.DravikConfiguration;

// The track of skins and coins at a level's end.
public sealed partial class DravikConfig
{
    public required SkinsProgressionTrackMode SkinsProgressionTrackMode { get; init; }

    /// <summary>The track goes round and round these.</summary>
    [MinLength(1)]
    public required ProgressionTrackElementData[] SkinProgressionTrackSet { get; init; }

    /// <summary>Stands for every skin of the track once none is left to win.</summary>
    public required ProgressionTrackElementData SkinProgressionSkinReplacement { get; init; }
}
