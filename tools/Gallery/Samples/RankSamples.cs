using Dravik.Meta.Currency;
using Dravik.Meta.Rank;

namespace Dravik.Tools.Gallery;

static class RankSamples
{
    static Sample RankBar => new() { Level = 50, With = ["Rank"], Stored = { ["Game.LevelUpBar.Level"] = 14, ["Game.LevelUpBar.CurrentProgress"] = 0.6f } };

    static Sample RankUpBox => RankUp(14) with { Seconds = 0.6f };
    static Sample RankUpBurst => RankUp(14) with { Seconds = 1.2f };
    static Sample RankUpCoins => RankUp(14);
    static Sample RankUpSkin => RankUp(5);

    static Sample MysteryBox => new(MysteryBoxService.Popup) { Fill = popup => popup.AddMysteryBoxPopup(new CoinReward(120)) };

    static Sample RankUp(int rank) => new() { With = ["Rank"], Stored = { ["Game.LevelUpBar.Level"] = rank - 1 }, Then = _ => new LevelUpBarCheats().LevelUp() };
}
