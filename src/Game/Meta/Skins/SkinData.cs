using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Texts;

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

    /// <summary>The key of its name in the text table; it follows from the id where none is given.</summary>
    [Localized]
    public string LocalizedName { get => field ?? "DravikSkins." + Id; init; }

    /// <summary>
    /// Completed levels for level skins, seconds since the first start for time skins, coins for skins that are bought
    /// one by one. All others are offered in this order.
    /// </summary>
    public int UnlockOrder { get => ConfiguredOrder ?? field; init; }

    /// <summary>Its place in <see cref="SkinConfig.SkinUnlockOrder"/>, which beats the authored order.</summary>
    internal int? ConfiguredOrder { get; set; }

    public bool UnlockedByDefault { get; init; }
    public SkinUnlockType UnlockType { get; init; }

    /// <summary>What lists and buttons show.</summary>
    public abstract Picture Icon { get; init; }

    /// <summary>Stands for the icon where the skin is won.</summary>
    public Picture? ProgressIconOverride { get; init; }

    public int DisplayOrder { get; init; }

    /// <summary>What it would cost in a store. Coins are asked for by <see cref="UnlockOrder"/>.</summary>
    public float Price { get; init; }

    /// <summary>How reports name the way it was come by, in place of the unlock type.</summary>
    public string? PurchaseTypeTrackingOverride { get; init; }
}

public sealed class BlockSkinData : SkinData
{
    public override string Type => SkinType.Blocks;
    public required BlockModelContainer BlockModels { get; init; }

    /// <summary>The skin's own block, if nothing else is given.</summary>
    public override Picture Icon { get => field ??= BlockSkinIcon.Of(this); init; }
}

public sealed class TrailSkinData : SkinData
{
    public override string Type => SkinType.Trails;
    public required override Picture Icon { get; init; }
    public required Blueprint TrailAsset { get; init; }
}

public sealed class TapSkinData : SkinData
{
    public override string Type => SkinType.Tap;
    public required override Picture Icon { get; init; }

    /// <summary>Has a <see cref="TapEffect"/> on its root.</summary>
    public required Blueprint Effect { get; init; }
}

public sealed class WinEffectSkinData : SkinData
{
    public override string Type => SkinType.WinEffect;
    public required override Picture Icon { get; init; }

    /// <summary>The view to show; blank is the usual one.</summary>
    public string WinEffectName { get; init; } = "";

    /// <summary>The usual sound isn't played.</summary>
    public bool OverwriteSfx { get; init; }

    public AudioClip? Sfx { get; init; }
    public float SfxVolume { get; init; } = 1;

    /// <summary>Seconds until the level-complete popup, in place of the usual ones.</summary>
    public float? Duration { get; init; }
}
