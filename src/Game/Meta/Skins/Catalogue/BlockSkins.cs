using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins.Catalogue;

static class BlockSkins
{
    public static IReadOnlyList<BlockSkinData> All =>
    [
        new() { Id = "Default", BlockModels = PlainBlocks.Models, UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
    ];
}
