using Dravik.Engine.Input;

namespace Dravik.Puzzle.Blocks;

// The debug tap mode: a held pointer taps on and on, Space takes out a block a frame, and S all of them.
public sealed partial class MoveBlocksSystem
{
    void TapOnAndOn()
    {
        if (contexts.game.blockPressedEntity is { } pressed)
        {
            if (Pointer.IsHeld() && blocks.Contains(pressed)) Release(pressed);
            pressed.isBlockPressed = false;
        }
        else if (Pointer.IsHeld()) Press();
        else if (Keyboard.IsHeld(Key.Space)) MoveAnyBlockOut();
        else if (Keyboard.IsHeld(Key.S)) MoveAllBlocksOut();
    }

    void MoveAnyBlockOut()
    {
        var order = blocks.Where(block => block.hasMoveDirections).ToList();
        order.Shuffle(RandomService.Game);
        foreach (var block in order)
            if (BlockService.TryMove(contexts, block, RandomService.Game.Element([.. block.GetWorldMoveDirections()]), bumpOnFail: false)) return;
    }

    void MoveAllBlocksOut()
    {
        foreach (var block in blocks.ToArray())
        {
            block.isMovedOut = true;
            block.ReplaceMove(Vector3.Zero);
        }
    }
}
