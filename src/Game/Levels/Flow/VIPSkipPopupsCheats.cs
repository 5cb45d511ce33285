/*
 * Debug options that write straight into the shared contexts: one raises the flag that disables
 * ads, four set the VIP group from 0 to 3, one turns the blocks golden.
 */
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Flow;

[Category("VIP")]
public sealed class VIPSkipPopupsCheats : IRovudezDebugOption
{
    static Contexts Contexts => Contexts.sharedInstance;

    public void MakeMeVip() => Contexts.app.areAdsDisabled = true;

    public void TurnEverythingToSpecialBLocks()
    {
        // Golden ones are passed over, so they don't go through ChangeKind.
        foreach (var block in Contexts.game.GetGroup(BlockService.BlockMatcher))
            if (block.blockType.Value != BlockType.GoldenBlock1x1) block.ChangeKind(BlockType.GoldenBlock1x1);
    }

    public void VipGroupNone() => Contexts.app.ReplaceVipGroup(0);

    public void VipGroupRankUp() => Contexts.app.ReplaceVipGroup(1);

    public void VipGroupSpecialBlock() => Contexts.app.ReplaceVipGroup(2);

    public void VipGroupAll() => Contexts.app.ReplaceVipGroup(3);
}
