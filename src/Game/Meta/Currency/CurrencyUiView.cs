using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Currency;

/// <summary>Shows how many coins the player has, counts up and down to each new balance, and is where coins fly to.</summary>
public sealed class CurrencyUiView : Component
{
    public UiImage Icon;
    public UiLabel MoneyText;

    /// <summary>Without it the counter always shows.</summary>
    public CanvasGroup? CanvasGroup;

    Tween? count, pulse, fade;
    int shown;
    bool isVisible;

    /// <summary>Off: it fades out again once it has counted.</summary>
    public bool StayVisibleAfterGain { get; set; } = true;

    /// <summary>It fades in just before the first coins arrive.</summary>
    public bool Visible
    {
        set
        {
            if (value == isVisible) return;
            if (value) Show(0.3f, Math.Max(0, UntilFirstCoin - 0.3f));
            else Hide(0.3f, 0.5f);
        }
    }

    static CurrencyConfig Config => Contexts.sharedInstance.config.currency;
    static float UntilFirstCoin => Config.FlyingMoneyDuration - 2 * Config.FlyingMoneyDelay;

    public void Show(float duration, float delay) => Fade(visible: true, duration, delay);
    public void Hide(float duration, float delay) => Fade(visible: false, duration, delay);

    protected override void OnCreated()
    {
        BackendService.Instance.GetWallet().OnBalanceChanged += CountTo;
        if (CanvasGroup != null) CanvasGroup.Alpha = 0;
    }

    protected override void OnEnabled() => Write(CurrencyService.GetGoldCurrencyBalance());

    /// <summary>What moves now would never arrive.</summary>
    protected override void OnDisabled()
    {
        count?.Kill();
        pulse?.Kill();
        fade?.Kill();
        Icon.Transform.LocalScale = Vector3.One;
        if (CanvasGroup != null) CanvasGroup.Alpha = isVisible ? 1 : 0;
    }

    protected override void OnDestroyed() => BackendService.Instance.GetWallet().OnBalanceChanged -= CountTo;

    void CountTo(string currency, int balance)
    {
        if (currency != Wallet.GoldCurrencyId || !IsActiveAndEnabled) return;
        count?.Kill();
        Visible = true;
        var duration = balance == shown + 1 ? UntilFirstCoin : Config.FlyingMoneyDuration;
        var (start, way) = (shown, (double)balance - shown);
        count = Tweens.Run(0, 1, duration, share => Turn(share < 1 ? start + (int)(way * share) : balance)).Target(this)
            .OnComplete(() => Visible = StayVisibleAfterGain);
    }

    void Turn(int amount)
    {
        if (amount == shown) return;
        if (amount > shown) Pulse();
        Write(amount);
    }

    void Write(int amount)
    {
        shown = amount;

        // The pill must end before the title that stands beside it.
        MoneyText.Size = MoneyText.Label.FontSize = amount switch { < 10_000 => 48, < 100_000 => 39, _ => 33 };
        MoneyText.Localize(texts => texts.Grouped(amount));
    }

    void Pulse()
    {
        pulse?.Kill();
        pulse = Tweens.Sequence().Append(Icon.Transform.ScaleTo(1.1f, 0.2f)).Append(Icon.Transform.ScaleTo(1, 0.1f));
    }

    void Fade(bool visible, float duration, float delay)
    {
        isVisible = visible;
        fade?.Kill();
        fade = CanvasGroup?.FadeTo(visible ? 1 : 0, duration).Delay(delay);
    }
}

public static class CoinCounterLayout
{
    /// <summary>The player's coins, in a pill. One that hides shows up with the first coins it gets, or when it is told to.</summary>
    public static CurrencyUiView CoinCounter(this Box box, bool hides = false)
    {
        var counter = box.Amount<CurrencyUiView>("Coin", out var icon, out var amount);
        (counter.Icon, counter.MoneyText) = (icon.Catching(FlyingParticleTypeCollection.Currency), amount);
        if (hides) counter.CanvasGroup = counter.SceneObject.Add<CanvasGroup>();
        return counter;
    }

    /// <summary>The counter in the header of the whole view: at the right on a screen, else at the left, where a level has its own.</summary>
    public static CurrencyUiView HeaderCoins(this Box box, bool hides = false)
    {
        const float Top = -Build.Top - 12;
        var counter = box.Whole.CoinCounter(hides);
        if (box.Whole.SceneObject.Get<UiScreen>() is not { BackButton: not null } screen) return counter.At(0, 1, Build.Margin, Top);
        screen.Title?.Size(470, 120).At(0.5f, 1, -44, -Build.Top);
        return counter.At(1, 1, -Build.Margin, Top);
    }
}
