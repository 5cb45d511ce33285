using System.ComponentModel.DataAnnotations;

namespace Dravik.Services.DravikConfiguration;

// Which popups a player without ads may switch off.
public sealed partial class DravikConfig
{
    /// <summary>0: none. 1: that of a new rank. 2: that of golden blocks. Any other: both.</summary>
    public required int vipSkipPopupGroup { get; init; }

    /// <summary>As the player counts.</summary>
    [Range(0, int.MaxValue)]
    public required int vipSkipPopupSpecialBlockMinLevel { get; init; }

    [Range(0, int.MaxValue)]
    public required int vipSkipPopupRankUpMinLevel { get; init; }

    /// <summary>Seconds.</summary>
    [Range(0.0, 10.0)]
    public required float vipPanelAppearDuration { get; init; }
}
