using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins;

/// <summary>The skin types.</summary>
public static class SkinType
{
    public const string Blocks = "Blocks";
    public const string Trails = "Trails";
    public const string Tap = "Tap";
    public const string WinEffect = "WinEffect";
}

/// <summary>A skin as the catalogue describes it.</summary>
public abstract class SkinData
{
    public abstract string Type { get; }

    public required string Id { get; init; }

    /// <summary>The key of its name in the text table.</summary>
    public required string LocalizedName { get; init; }

    public int UnlockOrder { get; set; }
    public bool UnlockedByDefault { get; init; }
    public SkinUnlockType UnlockType { get; init; }
    public required Picture Icon { get; init; }

    /// <summary>Stands for the icon where the skin is won.</summary>
    public Picture? ProgressIconOverride { get; init; }

    public int DisplayOrder { get; init; }

    /// <summary>How reports name the way it was come by, in place of the unlock type.</summary>
    public string? PurchaseTypeTrackingOverride { get; init; }
}

public sealed class BlockSkinData : SkinData
{
    public override string Type => SkinType.Blocks;
    public required BlockModelContainer BlockModels { get; init; }
}

public sealed class TrailSkinData : SkinData
{
    public override string Type => SkinType.Trails;
    public required Blueprint TrailAsset { get; init; }
}

public sealed class TapSkinData : SkinData
{
    public override string Type => SkinType.Tap;
    public required Blueprint Effect { get; init; }
}

public sealed class WinEffectSkinData : SkinData
{
    public override string Type => SkinType.WinEffect;

    /// <summary>The view to show; blank is the usual one.</summary>
    public string WinEffectName { get; init; } = "";

    /// <summary>The usual sound isn't played.</summary>
    public bool OverwriteSfx { get; init; }

    public AudioClip? Sfx { get; init; }
    public float SfxVolume { get; init; } = 1;

    /// <summary>Seconds until the level-complete popup, in place of the usual ones.</summary>
    public float? Duration { get; init; }
}
