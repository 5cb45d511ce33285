/*
 * Gives the tests one way to read the running game and to bring it to a playable level. The
 * properties query the current contexts on each read, so what they return follows a restart.
 */
using Dravik.Ecs;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Jigsaws;
using Dravik.Ui.Modals;

namespace Dravik.Tests.Meta.Gifts;

/// <summary>What the tests of boxes and pieces share.</summary>
static class GiftSteps
{
    public static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// SingleOrDefault throws on two, so a read also checks that the level has at most one.
    /// </summary>
    public static GameEntity? GiftInLevel => GiftBoxService.GetGiftBoxes(Game).SingleOrDefault();
    public static GameEntity? PieceInLevel => Game.GetGroup(GameMatcher.DravikPuzzlePiece).SingleOrDefault();
    public static int FoundPieces => PuzzleService.Puzzles.Sum(puzzle => puzzle.puzzleState.Value.Length);

    public static bool Owns(string skin) => Game.GetEntityWithSkinId(skin)!.isSkinUnlocked;

    /// <summary>Past the lesson that the level may begin with.</summary>
    public static GameHost Begin(GameSetup setup)
    {
        var game = GameHost.Start(setup).Play();
        game.Seconds(1);
        ModalService.CloseAllPopups();
        return game.Play();
    }

    public static void OpenEarnedBox(this GameHost game)
    {
        while (Game.giftBoxToCollectEntity is { isOpenable: true, isOpened: false }) game.Press("BoxButton");
        // The loop stops once the box is opened, cannot be opened or is absent; this press then
        // follows in each case.
        game.Press("BoxButton");
        game.Frames(2);
    }
}
