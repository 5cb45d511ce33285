using Dravik.Engine.Drawing;

namespace Dravik.Meta.Skins.Catalogue;

static class WinEffectSkins
{
    public static IReadOnlyList<WinEffectSkinData> All =>
    [
        new() { Id = "Win.Confetti", Icon = Picture.Find("Star")!, UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
    ];
}
