/*
 * Poses the battle pass popups, the track screens and the token effects in a level, in the season
 * each date falls in. In builds the common start: it grants tokens, lets time run, claims the
 * earlier rewards and ties the view's entity to the pass. RankUp, Blocks, Level and some single
 * samples copy that record, and a member they set replaces the one from In as a whole, while In's
 * Before still runs. The steps share the active pass through the Pass property.
 */
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.Rewards;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Util.Time;

namespace Dravik.Tools.Gallery;

static class BattlePassSamples
{
    /// <summary>
    /// The date sets the season but not the view: each sample names its view too, and the two must
    /// fit. Some seasons share a view, as vad and xmas do for the coin multiplier.
    /// </summary>
    static readonly DateTime vad = new(2026, 10, 15), easter = new(2026, 4, 5), valentine = new(2026, 2, 14), xmas = new(2026, 1, 1);

    /// <summary>
    /// Looked up anew at each access, and null where no pass is active. The samples therefore read
    /// it only inside their callbacks, which run once the date is set and the level stands; read
    /// while a Sample is being built, it would be too early.
    /// </summary>
    static BattlePassEntity Pass => Contexts.sharedInstance.battlePass.GetFirstActiveBattlePass()!;

    static Sample PassVadIntro => In(vad, "VadPassIntroPopup");
    static Sample PassVadTrack => In(vad, "VadPassMainScreen");
    static Sample PassVadOffer => In(vad, "VadPassOfferPopup", sellsAll: true);
    static Sample PassVadBooster => In(vad, "VadPassTokensBoosterPopup");
    static Sample PassVadSuccess => In(vad, "VadBattlePassIapSuccessPopup");
    static Sample PassVadBlocks => Blocks(vad, "XmasInteractiveCoinMultiplierPopup");
    static Sample PassVadLevel => Level(vad);

    static Sample PassEasterIntro => In(easter, "EasterPassIntroPopup");
    static Sample PassEasterTrack => In(easter, "EasterPassMainScreen");
    static Sample PassEasterOffer => In(easter, "EasterPassOfferPopup", sellsAll: true);
    static Sample PassEasterBooster => In(easter, "EasterPassTokensBoosterPopup");
    static Sample PassEasterSuccess => In(easter, "EasterBattlePassIapSuccessPopup");
    static Sample PassEasterBlocks => Blocks(easter, "EasterInteractiveCoinMultiplierPopup");
    static Sample PassEasterLevel => Level(easter);

    static Sample PassValentineIntro => In(valentine, "ValentinePassIntroPopup");
    static Sample PassValentineTrack => In(valentine, "ValentinePassMainScreen");
    static Sample PassValentineOffer => In(valentine, "ValentinePassOfferPopup", sellsAll: true);
    static Sample PassValentineBooster => In(valentine, "BattlePassTokensBoosterPopup");
    static Sample PassValentineSuccess => In(valentine, "ValentineBattlePassIapSuccessPopup");
    static Sample PassValentineBlocks => Blocks(valentine, "ValentineInteractiveCoinMultiplierPopup");
    static Sample PassValentineLevel => Level(valentine);

    static Sample PassXmasIntro => In(xmas, "XmasPassIntroPopup");
    static Sample PassXmasTrack => In(xmas, "XmasPassMainScreen");
    static Sample PassXmasOffer => In(xmas, "XmasPassOfferPopup", sellsAll: true);
    static Sample PassXmasBooster => In(xmas, "BattlePassTokensBoosterPopup");
    static Sample PassXmasSuccess => In(xmas, "BattlePassIapSuccessPopup");
    static Sample PassXmasBlocks => Blocks(xmas, "XmasInteractiveCoinMultiplierPopup");
    static Sample PassXmasLevel => Level(xmas);

    static Sample PassIntro => In(xmas, "BattlePassIntroPopup");
    /// <summary>
    /// The flag is set in Then, so it changes while the popup is already open.
    /// </summary>
    static Sample PassLastChance => In(xmas, "BattlePassOfferPopup", sellsAll: true) with { Then = _ => Pass.isBattlePassLastChance = true };

    /// <summary>
    /// Grants 14 tokens in place of the usual 148. The booster starts once the screen rests, and
    /// the picture follows 2 seconds later.
    /// </summary>
    static Sample PassFirstStepWithBooster => In(xmas, "BattlePassMainScreen", sellsAll: true, tokens: 14) with
    {
        Then = _ => BattlePassTokensBoosterSystem.Start(Pass, TimeService.Instance.UtcNow),
        Seconds = 2,
    };

    static Sample PassRankUp => RankUp(rank: 1);
    static Sample PassRankUpMultiplied => RankUp(rank: 8);

    /// <summary>
    /// Replacing Config loses nothing here, since In leaves it empty unless sellsAll is set. No
    /// view is opened; the end of the level is requested and 9 seconds are left for it to play out.
    /// </summary>
    static Sample PassLevelEnd => In(xmas, null) with
    {
        Config = new() { ["Dravik.SkinsProgressionTrackEnabled"] = true, ["Xmas Battle Pass Config.ReceiveTokensFromLevelComplete"] = true },
        Then = visit => visit.Game.isLevelCompleteRequested = true,
        Seconds = 9,
    };

    /// <summary>
    /// This Fill replaces the one from In, so the popup carries the coins and the owed tokens but
    /// no battle pass bridge. OweTokens runs when the entity is filled, after Before has set up the
    /// pass, and has to return a reward by then.
    /// </summary>
    static Sample RankUp(int rank) => In(xmas, NormalLevelUpPopupWithTokensView.Asset) with
    {
        Stored = new() { ["Game.LevelUpBar.Level"] = rank },
        Fill = popup => popup.Paying(RewardService.Owe(new CoinReward(32), new("gallery"))).AddExtraReward(NormalLevelUpPopupWithTokensView.OweTokens()!),
        Seconds = 2.8f,
    };

    static Sample Blocks(DateTime date, string view) => In(date, view) with
    {
        Fill = popup =>
        {
            // The bridge is added again because this Fill takes the place of the one that adds it
            // in In.
            popup.Paying(RewardService.Owe(new CoinReward(12), new("gallery"))).AddBattlePassBridge(Pass);
            popup.AddExtraReward(TokenReward.Owe(Pass, 7, TokenReward.BlockSource));
        },
    };

    static Sample Level(DateTime date) => In(date, null) with
    {
        Then = visit =>
        {
            // Turns a golden block into a token block where one is in sight; otherwise the step is
            // skipped and the rest still runs.
            GoldenBlockService.FindVisibleBlock()?.ChangeKind(BlockType.TokenBlock1x1);
            BattlePassTokensBoosterSystem.Start(Pass, TimeService.Instance.UtcNow);
            visit.Seconds(2);
            // The booster has been running for 2 seconds when these 9 tokens are granted, and the
            // picture is taken 0.9 seconds after that.
            visit.Contexts.battlePass.CreateGrantTokensEntity(Pass.Config.Id, 9);
        },
        Seconds = 0.9f,
    };

    /// <summary>A pass that is under way, with its first rewards claimed.</summary>
    static Sample In(DateTime date, string? view, bool sellsAll = false, int tokens = 148) => new(view)
    {
        Level = 26,
        Date = date,
        With = ["Pass"],
        Config = sellsAll ? new() { ["App.ScriptableProducts"] = SeasonThemes.All.SelectMany(Products).ToArray() } : [],
        Before = visit =>
        {
            // Marks the pass screen as seen and closes what opened unasked, so that only the
            // sample's own view stands over the level.
            Pass.isBattlePassScreenSeen = true;
            ModalService.CloseAllPopups();
            visit.Contexts.battlePass.CreateGrantTokensEntity(Pass.Config.Id, tokens);
            // The grant is an entity for the game's systems to work off, so time must pass before
            // the rewards it reaches can be asked for below.
            visit.Seconds(14);
            // Claims the available rewards except the last three, which stay open to claim; with
            // three or fewer, none is claimed. ToList fixes the selection before the first state
            // changes.
            foreach (var reward in visit.Contexts.battlePass.GetAvailableRewards(Pass.Config.Id).SkipLast(3).ToList()) BattlePassService.SetState(reward, RewardState.Claimed);
        },
        Fill = entity => entity.AddBattlePassBridge(Pass),
        Seconds = 2.5f,
    };

    /// <summary>
    /// The member names are the keys of the config entry, so they must stay Kind, ProductName and
    /// StoreId; the last is taken over from the property it reads. Each theme gives two products,
    /// and In joins those of all themes into one array.
    /// </summary>
    static object[] Products(BattlePassThemeConfiguration theme) =>
    [
        new { Kind = "BattlePassGetAllRewards", ProductName = theme.GetAllRewardsIapProduct.Name, theme.GetAllRewardsIapProduct.StoreId },
        new { Kind = "BattlePassTokensBooster", ProductName = theme.TokensBoosterIapProduct.Name, theme.TokensBoosterIapProduct.StoreId },
    ];
}
