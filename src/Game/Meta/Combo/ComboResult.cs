using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;

namespace Dravik.Meta.Combo;

/// <summary>Between a level's last block and its last card stands what the combo came to.</summary>
public static class ComboResult
{
    public const string Popup = "DravikComboResultPopup";

    /// <summary>Seconds that the popup takes to stand, with the counter that the coins fly to.</summary>
    const float PayDelay = 0.2f;

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Record and coins are the player's from this moment, whether the popup is ever seen or not.</summary>
    public static void Present(LevelEndPresentation end)
    {
        var (game, config, winTime) = (Contexts.game, Contexts.config.dravikCombo, Contexts.config.level.WinAnimationDuration);
        var extraTime = config.EndLevelComboPopupActiveTime - winTime;
        if (!game.isActiveCombo)
        {
            Later(end.OpenCompletePopup);
            return;
        }

        var (isRecord, best) = (game.SaveCurrentMaxComboForLevel(LevelService.CurrentLevel), game.maxComboLevelReached.Value);
        var coins = best * config.CoinsAwardedForMaxComboLevel;
        var owed = coins < 1 ? null : RewardService.Owe(new ComboReward(coins), new(InteractiveCoinMultiplierTrackingParameters.MaxComboEnd))
            .DueWith(game.levelCompleteEntity!);
        end.After(winTime, () =>
        {
            var popup = game.CreateGamePopup(Popup, isPooled: true);
            popup.isCleanUpWithLevel = true;
            popup.AddComboResultState(isRecord, best);
            if (owed != null)
            {
                popup.Paying(owed).AddDravikComboPopupCoins(coins);
                end.After(PayDelay, () => Pay(owed));
            }
            Later(() =>
            {
                end.After(winTime, popup.Close);
                end.OpenCompletePopup();
            });
        });

        void Later(Action goOn)
        {
            if (extraTime > 0) end.After(extraTime, goOn);
            else goOn();
        }
    }

    static void Pay(OwedReward owed)
    {
        if (owed.Pay(Screen.Size / 2)) Contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    }
}

/// <summary>Coins that are reported as those of the multiplier are.</summary>
public sealed record ComboReward(int Amount) : Reward
{
    public override Picture Icon => Picture.Find("Coin")!;

    public override (FlyingParticleType, int)? Flight => (FlyingParticleTypeCollection.Currency, Amount);

    public override string Describe(Localization texts) => Plus(Amount);

    protected internal override void Grant(RewardSource source, RewardBonus? bonus)
    {
        Contexts.sharedInstance.game.CollectCurrency(Amount);
        InteractiveCoinMultiplierService.TrackCurrencyReceived(Amount, CurrencyService.GetGoldCurrencyBalance(), 0, source.Location, 0);
    }
}
