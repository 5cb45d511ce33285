/*
 * Puts a cage around each taken cell, anew in every late update. Cages are reused in order: the
 * list grows to the highest number needed so far, and those beyond this frame's count are only
 * disabled.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>For debugging: marks every cell that the rules count as taken, wherever the views are.</summary>
public sealed class CellCages : Component, ILateUpdated
{
    /// <summary>
    /// Makes a cage 3 percent larger than the block's scale.
    /// </summary>
    const float Margin = 1.03f;

    readonly List<MeshRenderer> cages = [];

    public void LateUpdate()
    {
        var game = Contexts.sharedInstance.game;
        var used = 0;
        foreach (var block in game.GetGroup(BlockService.BlockMatcher))
            foreach (var cell in block.GetWorldVolume())
            {
                if (used == cages.Count) cages.Add(SpecialBlocks.Cage("Cell", Color.Black, Transform));
                var cage = cages[used++].Transform;
                cage.LocalPosition = BlockService.ToWorldPosition(game, block, cell);
                cage.LocalScale = new(BlockService.GetWorldScale(game, block) * Margin);
            }
        for (var i = 0; i < cages.Count; i++) cages[i].Enabled = i < used;
    }
}
