/*
 * Poses the chest game popup untouched, with chests opened and in another mode, and a key being
 * taken in a level. The popup samples copy ChestGame and so start with its three stored keys; Open
 * clicks the chests by their names in the scene.
 */
using Dravik.Meta.MiniGames.Chests;

namespace Dravik.Tools.Gallery;

static class ChestGameSamples
{
    static Sample ChestGame => new(ChestGameService.Popup) { Stored = { ["ChestGame.CollectedKeys"] = 3 } };

    static Sample ChestGameLidOpens => ChestGame with { Then = visit => Open(visit, 5), Seconds = 0.45f };

    static Sample ChestGameKeysSpent => ChestGame with { Then = visit => Open(visit, 1, 5, 6), Seconds = 5 };

    static Sample ChestGameOfThree => ChestGame with { Config = new() { ["ChestGame.ChestGameMode"] = 3, ["ChestGame.SkinUnlockType"] = "Vad" } };

    static Sample ChestKeyTaken => new()
    {
        Level = 24,
        Stored = { ["ChestGame.CollectedKeys"] = 2 },
        Then = visit => visit.Game.CreateEntity().AddChestGameKeyCollectedEvent(visit.Game.levelBounds.Value.Center),
        Seconds = 2.2f,
    };

    static void Open(Visit visit, params int[] chests)
    {
        // The popup gets a second before the first click; further clicks follow without a wait.
        visit.Seconds(1);
        foreach (var chest in chests) visit.Click($"Chest{chest}");
    }
}
