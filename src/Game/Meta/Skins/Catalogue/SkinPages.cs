using Dravik.Engine.Drawing;

namespace Dravik.Meta.Skins.Catalogue;

static class SkinPages
{
    static readonly SkinUnlockType[] sections =
    [
        SkinUnlockType.Money, SkinUnlockType.Buy, SkinUnlockType.Progress, SkinUnlockType.Level, SkinUnlockType.Rewarded, SkinUnlockType.Time,
        SkinUnlockType.EndlessMilestone, SkinUnlockType.Chest, SkinUnlockType.GiftBox, SkinUnlockType.Puzzle, SkinUnlockType.ChestGame,
    ];

    public static IReadOnlyList<SkinPage> All =>
    [
        new("DravikSkins.SkinHeader", SkinType.Blocks, Picture.Find("Block")!, sections),
        new("DravikSkins.Trails.SkinHeader", SkinType.Trails, Picture.Find("Bolt")!, sections),
        new("DravikSkins.Tap.SkinHeader", SkinType.Tap, Picture.Find("Pointer")!, sections),
        new("DravikSkins.Win.SkinHeader", SkinType.WinEffect, Picture.Find("Star")!, sections),
    ];
}
