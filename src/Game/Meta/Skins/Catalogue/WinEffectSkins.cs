/*
 * Lists the skins for the effect that plays when a level is won. Where a WinEffectName is given,
 * it matches a Blueprint name in WinEffectsLayout, so the two have to change together. Sfx holds
 * the clip that goes with the effect, and several skins share one clip.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;

namespace Dravik.Meta.Skins.Catalogue;

static class WinEffectSkins
{
    /// <summary>
    /// Has to stay above All: static initialisers run in textual order, and All reads these clips
    /// while it is being built. Below it, each Sfx would be set to null.
    /// </summary>
    static readonly AudioClip fireworks = new("win/Fireworks"), bubbles = new("win/Bubbles"), stars = new("win/Stars");

    /// <summary>
    /// Win.Confetti sets no effect name and no sound, so it keeps the defaults of
    /// WinEffectSkinData. An id need not describe the effect: Win.Lasers shows WinFireworks with
    /// the fireworks clip.
    /// </summary>
    public static IReadOnlyList<WinEffectSkinData> All { get; } =
    [
        new() { Id = "Win.Confetti", Icon = Find("WinConfetti"), UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
        new()
        {
            Id = "Win.Bubbles", WinEffectName = "WinBubbles", OverwriteSfx = true, Sfx = bubbles,
            Icon = Find("WinBubbles"), UnlockType = SkinUnlockType.Money, UnlockOrder = 1,
        },
        new()
        {
            Id = "Win.Hearts", WinEffectName = "WinHearts", OverwriteSfx = true, Sfx = bubbles,
            Icon = Find("WinHearts"), UnlockType = SkinUnlockType.Money, UnlockOrder = 2,
        },
        new()
        {
            Id = "Win.Lasers", WinEffectName = "WinFireworks", OverwriteSfx = true, Sfx = fireworks,
            Icon = Find("WinFireworks"), UnlockType = SkinUnlockType.Buy, UnlockOrder = 800,
        },
        new()
        {
            Id = "Win.Stars", WinEffectName = "WinStars", OverwriteSfx = true, Sfx = stars,
            Icon = Find("WinStars"), UnlockType = SkinUnlockType.Level, UnlockOrder = 25,
        },
        new()
        {
            Id = "Win.Snow", WinEffectName = "WinSnow", OverwriteSfx = true, Sfx = stars,
            Icon = Find("WinSnow"), UnlockType = SkinUnlockType.Rewarded, UnlockOrder = 1,
        },
        new()
        {
            Id = "Christmas22.ChristmasGifts", LocalizedName = SkinPages.Seasonal + "Christmas22.ChristmasGifts",
            WinEffectName = "WinGifts", OverwriteSfx = true, Sfx = stars, Icon = Find("WinGifts"), UnlockType = SkinUnlockType.Xmas2022,
        },
        new()
        {
            Id = "Valentine23.Valentine", LocalizedName = SkinPages.Seasonal + "Valentine23.Valentine", WinEffectName = "WinLetters",
            OverwriteSfx = true, Sfx = bubbles, Icon = Find("WinLetters"), UnlockType = SkinUnlockType.Valentine2023,
        },
        new()
        {
            Id = "Easter23.EasterBasket", LocalizedName = SkinPages.Seasonal + "Easter23.EasterBasket", WinEffectName = "WinEggs",
            OverwriteSfx = true, Sfx = bubbles, Icon = Find("WinEggs"), UnlockType = SkinUnlockType.Easter2023,
        },
        new()
        {
            Id = "vad.white.flower", LocalizedName = SkinPages.Seasonal + "vad.white.flower", WinEffectName = "WinFlowers",
            OverwriteSfx = true, Sfx = stars, Icon = Find("WinFlowers"), UnlockType = SkinUnlockType.Vad,
        },
    ];

    /// <summary>
    /// The ! is only for the compiler and checks nothing at run time, so a name passed here has to
    /// exist as a picture.
    /// </summary>
    static Picture Find(string name) => Picture.Find(name)!;
}
