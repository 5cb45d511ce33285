using Dravik.Monetization.Ads;
using Xunit;

namespace Dravik.Tests.Monetization;

public class AdTests
{
    static readonly AdCallParameters reason = new("test", null);

    [Fact]
    public void An_interstitial_answers_in_a_later_frame_that_none_was_shown()
    {
        using var game = Start();
        AdInterstitialResult? answer = null;
        AdService.Instance.ShowInterstitial(reason, result => answer = result);
        Assert.Null(answer);
        game.Frames(2);
        Assert.False(answer!.Value.Success);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_sits_through_the_break_is_rewarded_once(bool givesUp)
    {
        using var game = Start();
        var answers = new List<string>();
        Ask();
        Ask();
        game.Seconds(2);
        Assert.Equal(["none"], answers);
        if (givesUp) game.Click("GiveUpButton");
        game.Seconds(RewardedBreakView.Duration);
        Assert.Equal(["none", givesUp ? "False" : "True"], answers);
        Assert.False(GameHost.Contexts.app.isShowingAd);

        void Ask() => AdService.Instance.ShowRewardedVideo(reason, isRewarded => answers.Add($"{isRewarded}"), () => answers.Add("none"));
    }

    static GameHost Start()
    {
        var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isGameReady);
        game.Seconds(1);
        return game;
    }
}
