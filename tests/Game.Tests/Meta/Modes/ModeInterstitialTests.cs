/*
 * Plays through the ads that stand between two rounds and checks what the player comes back to, in
 * the match mode and in a colour level. WithAds has to change the setup before GameHost.Start
 * reads it. After that a button press leads to the ad, SitThroughAd waits until it is over, and
 * only then is the state compared.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Tests.Meta.Challenges;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.Modes;

public sealed class ModeInterstitialTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void A_match_game_goes_on_after_the_ad_of_a_rank_can_begin_anew_and_ends_with_another()
    {
        using var game = GameHost.Start(WithAds(MatchPlay.MatchSetup())).EnterMatch();
        game.SendOffPlain(40);
        game.PressAtRest("ContinueButton");
        SitThroughAd(game);
        Assert.Equal((false, false, 1), (ModalService.HasAnyModalUi, MatchModeService.HasPauseRequest, MatchModeService.Rank));
        Assert.Equal("1", MatchPlay.Overlay.LevelUpBar.LevelLeftLabel.Text);

        MatchModeService.RestartMatchMode();
        game.Seconds(3);
        // The new round starts from rank 0 with 45 left, and wears the Default skin although
        // MatchSetup stored Wooden as the player's own.
        Assert.Equal((0, 45, "Default", true), (MatchModeService.Rank, MatchPlay.Left, MatchPlay.WornSkin, MatchModeService.IsMatchModeOngoing()));
        Assert.Contains("result=retry", Assert.Single(game.Reports("level_end")));

        Game.ReplaceMatchModeMovesOrSecondsLeft(0);
        game.Await(MatchPopups.NoRecord);
        game.PressAtRest("DeclineButton");
        SitThroughAd(game);
        Assert.Equal((true, false), (LevelService.IsOnMainTrack, ModalService.HasAnyModalUi));
    }

    [Fact]
    public void A_lost_colour_level_begins_again_after_its_ad()
    {
        using var game = GameHost.Start(WithAds(ColorPlay.Setup())).EnterColors();
        // Read before any move is wasted, as it serves both as the number to waste and as the
        // value expected after the restart.
        var limit = ColorPlay.MovesLeft;
        game.Waste(limit);
        game.PressAtRest("ContinueButton");
        SitThroughAd(game);
        game.AwaitColors();
        Assert.Equal(limit, ColorPlay.MovesLeft);
    }

    static GameSetup WithAds(GameSetup setup)
    {
        (setup.Config["Service.AndroidInterstitialAdUnitId"], setup.Config["App.AdFreeSeconds"], setup.Config["App.FirstAdFreeSeconds"]) = ("x", 0, 0);
        // With an interval of 0 the second ad of the match test may follow soon after the first.
        setup.Config["Match Mode Config.MinIntervalInSecondsBetweenInterstitials"] = 0;
        return setup;
    }

    static void SitThroughAd(GameHost game)
    {
        // Waiting only for the flag to be down would end at once if the ad had not begun yet, so
        // its start is awaited first.
        game.Until(() => GameHost.Contexts.app.isShowingAd);
        game.Until(() => !GameHost.Contexts.app.isShowingAd);
        game.Seconds(2);
    }
}
