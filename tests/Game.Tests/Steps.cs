using Dravik.Engine.Input;
using Dravik.Meta.Currency;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Tests;

/// <summary>What a player does and sees in any feature. Every test knows these without a <c>using</c>.</summary>
static class Steps
{
    public static int Coins => CurrencyService.GetGoldCurrencyBalance();

    public static bool CanPress(string button) => GameHost.Find(button)?.Get<UiButtonBase>() is { RespondsToInteraction: true };

    /// <summary>It has come in and answers.</summary>
    public static bool IsReady(string button) =>
        CanPress(button) && GameHost.Find(button)!.GetInParents<Entrance>() is null or { Group.Alpha: 1 };

    /// <summary>Clicks a button as soon as it is ready.</summary>
    public static void Press(this GameHost game, string button)
    {
        game.Until(() => IsReady(button), seconds: 20);
        game.Click(button);
    }

    /// <summary>For a button on a screen that slides in or fades: two seconds pass before the click.</summary>
    public static void PressAtRest(this GameHost game, string button)
    {
        game.Until(() => CanPress(button));
        game.Seconds(2);
        game.Click(button);
    }

    public static void Press(this GameHost game, Key key)
    {
        game.Host.PressKey(key);
        game.Frames(2);
    }

    public static void SeeVideo(this GameHost game, string button)
    {
        game.Press(button);
        game.SitThroughVideo(thenWaits: 1);
    }

    public static void SitThroughVideo(this GameHost game, bool givesUp = false, double thenWaits = 0.7)
    {
        game.Until(() => GameHost.Contexts.app.isShowingAd);
        if (givesUp)
        {
            game.Await("GiveUpButton");
            game.Click("GiveUpButton");
        }
        game.Until(() => !GameHost.Contexts.app.isShowingAd, seconds: 30);
        game.Seconds(thenWaits);
    }
}
