using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;

namespace Dravik.Meta.Skins.Catalogue;

static class WinEffectSkins
{
    static readonly AudioClip fireworks = new("win/Fireworks"), bubbles = new("win/Bubbles"), stars = new("win/Stars");

    public static IReadOnlyList<WinEffectSkinData> All { get; } =
    [
        new() { Id = "Win.Confetti", Icon = Find("WinConfetti"), UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
        new() { Id = "Win.Bubbles", WinEffectName = "WinBubbles", OverwriteSfx = true, Sfx = bubbles, Icon = Find("WinBubbles"), UnlockType = SkinUnlockType.Money, UnlockOrder = 1 },
        new() { Id = "Win.Hearts", WinEffectName = "WinHearts", OverwriteSfx = true, Sfx = bubbles, Icon = Find("WinHearts"), UnlockType = SkinUnlockType.Money, UnlockOrder = 2 },
        new() { Id = "Win.Lasers", WinEffectName = "WinFireworks", OverwriteSfx = true, Sfx = fireworks, Icon = Find("WinFireworks"), UnlockType = SkinUnlockType.Buy, UnlockOrder = 800 },
        new() { Id = "Win.Stars", WinEffectName = "WinStars", OverwriteSfx = true, Sfx = stars, Icon = Find("WinStars"), UnlockType = SkinUnlockType.Level, UnlockOrder = 25 },
        new() { Id = "Win.Snow", WinEffectName = "WinSnow", OverwriteSfx = true, Sfx = stars, Icon = Find("WinSnow"), UnlockType = SkinUnlockType.Rewarded, UnlockOrder = 1 },
    ];

    static Picture Find(string name) => Picture.Find(name)!;
}
