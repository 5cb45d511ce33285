/*
 * Pictures the golden block, the chest key and the multiplier at the end of a level. The popup
 * samples are filled with a reward by hand, while the others bring their state about in a running
 * level.
 */
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.Rewards;

namespace Dravik.Tools.Gallery;

static class MultiplierSamples
{
    static Sample GoldenBlockAndChestKey => new()
    {
        Level = 24,
        Then = _ =>
        {
            GoldenBlockService.TrySpawn();
            ChestGameService.SpawnBlock();
        },
    };

    static Sample GoldenBlockPopup => new(GoldenBlockService.Popup)
    {
        Fill = popup => popup.Paying(RewardService.Owe(new CoinReward(27), new("gallery"))).AddCurrencyRewardSourceCount(2),
    };

    static Sample GoldenBlockVip => GoldenBlockPopup with
    {
        Level = 24,
        With = ["PopupChoice"],
        Then = visit =>
        {
            // Two seconds pass before the click, which gives the popup time to come in.
            visit.Seconds(2);
            visit.Click("DeclineButton");
        },
    };

    public static Sample MultiplierAtLevelEnd => new()
    {
        Level = 12,
        With = ["Multiplier"],
        Config = { ["Dravik.SkinsProgressionTrackEnabled"] = true },
        Stored = { ["Dravik.ProgressionTrack.Index"] = 2, ["Dravik.Skin.Progress"] = 95 },
        Before = visit => visit.Game.isLevelCompleteRequested = true,
        Seconds = 9,
    };
}
