using Dravik.Engine.Drawing;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins.Catalogue;

static class TrailSkins
{
    public static IReadOnlyList<TrailSkinData> All =>
    [
        new() { Id = "Trails.Trail1", TrailAsset = PlainBlocks.Trail, Icon = Picture.Find("Bolt")!, UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
    ];
}
