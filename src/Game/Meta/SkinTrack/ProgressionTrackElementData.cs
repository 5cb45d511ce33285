using Dravik.Engine.Drawing;
using Dravik.Meta.Skins;

namespace Dravik.Meta.SkinTrack;

public enum ProgressionTrackElementType
{
    Skin = 0,
    Coins = 1,
}

public enum SkinsProgressionTrackMode
{
    /// <summary>The track moves along, so that only the last prize stays in sight.</summary>
    Continuous = 0,

    /// <summary>The whole set stands still while the player walks through it.</summary>
    Sets = 1,
}

/// <summary>A kind of stop on the track.</summary>
public sealed record ProgressionTrackElementData
{
    public required ProgressionTrackElementType Type { get; init; }

    /// <summary>The view that shows it.</summary>
    public string Asset { get; init; } = "ProgressionTrackElement";

    /// <summary>A box hides it until it is obtained, and fills with the progress.</summary>
    public bool MysteryUntilUnlocked { get; init; }

    public required Picture DefaultTrackItemIcon { get; init; }
    public required Picture DefaultInfoBoxIcon { get; init; }

    /// <summary>A key of the text table.</summary>
    public required string DefaultInfoBoxLabelText { get; init; }
}

/// <summary>A stop as it lies before the player now.</summary>
/// <param name="Skin">None for coins, and for a stop that no skin is left for.</param>
public sealed record ProgressionTrackStop(ProgressionTrackElementData Data, SkinData? Skin)
{
    public bool IsCoins => Data.Type == ProgressionTrackElementType.Coins;

    public Picture GetTrackItemIcon() => Skin?.Icon ?? Data.DefaultTrackItemIcon;
    public Picture GetInfoBoxIcon() => Skin?.Icon ?? Data.DefaultInfoBoxIcon;
    public string GetInfoBoxLabelText() => Skin?.LocalizedName ?? Data.DefaultInfoBoxLabelText;
}
