using Dravik.App.Audio;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Meta.Currency;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Jigsaws;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Tests.Meta.Gifts;

/// <summary>What the tests of boxes and pieces share.</summary>
static class GiftSteps
{
    public static GameContext Game => GameHost.Contexts.game;
    public static int Coins => CurrencyService.GetGoldCurrencyBalance();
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

    /// <summary>Clicks a button as soon as it answers.</summary>
    public static void Push(this GameHost game, string button)
    {
        game.Until(() => GameHost.Find(button)?.Get<UiButtonBase>() is { RespondsToInteraction: true } found
            && found.SceneObject.GetInParents<Entrance>() is null or { Group.Alpha: 1 }, 15);
        game.Click(button);
    }

    public static void SeeVideo(this GameHost game, string button)
    {
        game.Push(button);
        game.Until(() => GameHost.Contexts.app.isShowingAd);
        game.Until(() => !GameHost.Contexts.app.isShowingAd, 15);
        game.Seconds(1);
    }

    public static void OpenEarnedBox(this GameHost game)
    {
        while (Game.giftBoxToCollectEntity is { isOpenable: true, isOpened: false }) game.Push("BoxButton");
        game.Push("BoxButton");
        game.Frames(2);
    }
}
