/*
 * Builds one side button for each season theme and keeps it in step with that season's pass. A
 * button starts hidden and unbound; its visibility condition looks for the pass and binds it once
 * there is one. From then on the binding's Follow steps keep the icon, booster tag and news mark
 * current, and a click opens the offer or the main screen.
 */
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>The way to the running pass at the edge of a level. In the last chance it leads to the offer.</summary>
public static class BattlePassButton
{
    /// <summary>One for each season; each is there while its pass runs and has been seen.</summary>
    public static void BattlePassButtons(this Box box)
    {
        foreach (var theme in SeasonThemes.All) box.Button(new BattlePassConfigReference(theme));
    }

    static void Button(this Box box, BattlePassConfigReference reference)
    {
        var theme = reference.Theme;
        var tile = box.SideButton("Crown", Color.Lerp(theme.Color.Deep(), theme.Color, 0.3f)).Named("BattlePassButton");
        var season = tile.SceneObject.Add<BattlePassBinding>();
        tile.Icon.Size(84, 84);
        // A booster can start or end while the button is on screen, so this is a Follow step and
        // not a Dress step.
        season.Follow(pass => tile.Icon.Sprite = pass.hasBattlePassTokensBooster ? theme.TokenBoosterActiveSprite : theme.ThemeCurrencySprite);
        tile.Caption.CountingPass(season).Show("");

        var booster = Box.On(tile.Face).Tag(Palette.Orange, height: 44).Hanging(0, 1, 2, -8).Named("BoosterTag");
        booster.Label.ShowBoosterFactor(season);
        season.ShowWhile(booster, pass => pass.hasBattlePassTokensBooster);
        season.Follow(pass => tile.Mark.Toggle(HasNews(pass)));

        // The condition has a side effect: it binds the pass when none is bound. Since Pass reads
        // as null once its entity is disabled, a later pass of the same theme can be picked up
        // here too.
        tile.Clicking(() => Open(season.Pass)).ShownWhile(() =>
        {
            if (season.Pass == null && reference.Pass is { } pass) season.Bind(pass);
            return BattlePassService.IsBattlePassActiveAndSeen(season.Pass);
        });
        tile.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Shared by the news mark and the click, so that the mark refers to what the click will open.
    /// </summary>
    static bool IsLastOffer(BattlePassEntity pass) => pass.isBattlePassLastChance && BattlePassService.OffersAllRewards(pass);

    /// <summary>
    /// During the last offer only the unseen last chance counts as news; waiting rewards don't
    /// light the mark then.
    /// </summary>
    static bool HasNews(BattlePassEntity pass) =>
        IsLastOffer(pass) ? !pass.isBattlePassLastChanceSeen : Contexts.sharedInstance.battlePass.HasAvailableRewards(pass.Config.Id);

    static void Open(BattlePassEntity? pass)
    {
        if (pass == null || ModalService.HasAnyModalUi) return;
        if (IsLastOffer(pass)) BattlePassService.ShowOfferPopup(pass);
        else BattlePassService.ShowMainScreen(pass);
    }
}
