/*
 * Asks for the tutorials of several mechanics in one running game and checks when the popup
 * appears and when it counts as seen.
 */
using Dravik.Puzzle.Mechanics;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Puzzle;

public sealed class MechanicsTutorialTests
{
    [Fact]
    public void Each_mechanic_is_explained_once_and_counts_when_its_popup_is_closed()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        Assert.False(Start("linked_blocks"));
        // The request above is still pending: its popup comes up in the second after the pause
        // flag is cleared.
        GameHost.Contexts.gameState.isPause = false;
        game.Seconds(1);
        Assert.True(ModalService.HasPopup<GameMechanicsTutorialPopup>());
        // An open popup isn't counted yet; closing it is what marks the mechanic.
        Assert.False(ShowGameMechanicsTutorialPopupSystem.TutorialSeen("linked_blocks"));
        game.Seconds(1);
        game.Click("ContinueButton");
        game.Seconds(1);
        Assert.False(ModalService.HasPopup<GameMechanicsTutorialPopup>());
        Assert.False(Start("linked_blocks"));
        Assert.False(Start("default"));
        Assert.True(Start("rotate_blocks"));
        // Closing without ContinueButton counts as well, so rotate_blocks doesn't come up again.
        ModalService.CloseAllPopups();
        game.Seconds(1);
        Assert.False(Start("rotate_blocks"));

        bool Start(string mechanics)
        {
            GameHost.Contexts.game.ReplaceLevelMechanicsTrackingData(mechanics);
            game.Frames(2);
            return ModalService.HasPopup<GameMechanicsTutorialPopup>();
        }
    }
}
