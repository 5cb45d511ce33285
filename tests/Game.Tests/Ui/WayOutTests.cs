/*
 * Plays the game with an automatic player and answers popups with Escape alone, to prove that no
 * popup traps the player. Without a modal the player moves on; with one, Escape is pressed, until
 * 30 levels are completed.
 */
using Dravik.Composition;
using Dravik.Levels.Flow;
using Dravik.Monetization.Vip;
using Dravik.Tests.Meta.Challenges;
using Dravik.Tests.Play;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class WayOutTests
{
    [Fact]
    public void Escape_alone_leads_through_every_popup_of_the_first_thirty_levels()
    {
        using var game = GameHost.Start(new() { Level = 9, With = FeatureSwitches.All });
        var player = new AutoPlayer(game, new(SeededAttribute.NextSeed()));
        // Counts the presses since the screen was last free of modals. The 59th still passes and
        // the 60th fails, so a popup that ignores Escape ends the test instead of looping forever.
        for (var presses = 0; LevelService.CompletedLevels < 30;)
        {
            if (!ModalService.HasAnyModalUi)
            {
                presses = 0;
                player.Hurry();
            }
            // Keys that were found are spent on chests.
            else if (GameHost.Contexts.game is { hasChestGameCollectedKeys: true, chestGameCollectedKeys.Value: > 0 } && GameHost.Find("Chest1") != null) player.Hurry();
            else
            {
                Assert.True(++presses < 60, $"Escape doesn't lead on in level {LevelService.CompletedLevels + 1}.");
                game.Escape();
            }
        }
        // Asking for a made choice as well as its value means that a popup type without a recorded
        // choice fails, whatever GetChoice returns for it.
        Assert.All(Enum.GetValues<VIPService.PopupType>(),
            popup => Assert.Equal((true, VIPService.Choice.Keep), (VIPService.HasPlayerMadeAnyChoice(popup), VIPService.GetChoice(popup))));
    }
}
