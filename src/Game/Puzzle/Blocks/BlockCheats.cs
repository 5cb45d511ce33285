/*
 * Debug switches for the running level: tap mode is kept in the shared game context, the cages
 * only as the scene object held here.
 */
using Dravik.Engine.Scene;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Puzzle.Blocks;

public sealed class BlockCheats : IRovudezDebugOption
{
    SceneObject? cages;

    static GameContext Game => Contexts.sharedInstance.game;

    public bool DebugTapMode { get => Game.isDebugTapMode; set => Game.isDebugTapMode = value; }

    public bool ShowCells
    {
        get => cages is { IsAlive: true };
        set
        {
            // Destroying the old object first keeps a repeated true from leaving two sets of
            // cages.
            cages?.Destroy();
            cages = value ? new SceneObject("Cell cages").Add<CellCages>().SceneObject : null;
        }
    }

    /// <summary>The block keeps its cells.</summary>
    public void SpawnCoinBlock()
    {
        // Coin blocks are left out, so a call never picks one again.
        var others = Game.GetGroup(BlockService.BlockMatcher).Where(block => !block.IsCoinBlock()).ToList();
        if (others.Count > 0) RandomService.Game.Element(others).ReplaceBlockType(BlockType.CoinBlock1x1);
    }
}
