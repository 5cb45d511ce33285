using Dravik.Engine.Drawing;
using Dravik.Meta.Skins.Catalogue;
using Dravik.Services.RemoteConfig;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Skins;

/// <summary>The catalogue of all skins, and the pages on which the player finds them.</summary>
public sealed class DravikSkinsConfig
{
    /// <summary>Of the block skins that everybody has from the start, this one is in the game.</summary>
    [RemoteConfigValue] public string DefaultBlockSkinId { get; init; } = "Default";

    public IReadOnlyList<BlockSkinData> BlockSkins { get; init; } = Catalogue.BlockSkins.All;
    public IReadOnlyList<TrailSkinData> TrailSkins { get; init; } = Catalogue.TrailSkins.All;
    public IReadOnlyList<TapSkinData> TapSkins { get; init; } = Catalogue.TapSkins.All;
    public IReadOnlyList<WinEffectSkinData> WinEffects { get; init; } = WinEffectSkins.All;
    public IReadOnlyList<SkinPage> SkinPages { get; set; } = Catalogue.SkinPages.All;

    public IEnumerable<SkinData> GetSkins() => [.. BlockSkins, .. TrailSkins, .. TapSkins, .. WinEffects];
}

/// <param name="LocalizedName">The key of its title.</param>
/// <param name="Type">The skin type that it shows.</param>
/// <param name="Sections">One for each way to come by a skin, from top to bottom.</param>
public sealed record SkinPage([property: Localized] string LocalizedName, string Type, Picture PageIcon, IReadOnlyList<SkinUnlockType> Sections);
