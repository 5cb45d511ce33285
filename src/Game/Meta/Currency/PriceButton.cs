using Dravik.App.UserData;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Currency;

/// <summary>Shows a price in coins and is enabled while the player can pay it.</summary>
public sealed class PriceButton : UiButton
{
    public UiLabel PriceLabel;

    public int Price
    {
        get;
        set
        {
            field = value;
            PriceLabel.Localize(texts => texts.Grouped(value));
            Follow();
        }
    }

    /// <summary>Off: there is nothing to buy, whatever the balance.</summary>
    public bool IsOnSale
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    } = true;

    public bool CanPay => IsOnSale && CurrencyService.GetGoldCurrencyBalance() >= Price;

    /// <summary>Takes the price and reports what it was for.</summary>
    public bool TryPay(string trigger, string details) => CanPay && CurrencyService.TrySpend(Price, trigger, details);

    protected override void OnCreated() => BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Follow();
    }

    protected override void OnDestroyed() => BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;

    void OnBalanceChanged(string currency, int balance) => Follow();

    void Follow()
    {
        if (IsActiveAndEnabled) UiElement.IsEnabled = CanPay;
    }
}

public static class PriceButtonLayout
{
    /// <summary>A coin and a price, after a text if one is named.</summary>
    public static PriceButton PriceButton(this Box box, string? key = null, UiButtonStyle style = UiButtonStyle.Accent1)
    {
        var button = box.Button<PriceButton>(key, style, "Coin");
        button.PriceLabel = button.Label;
        if (key == null) return button;
        button.Icon!.Transform.SetAsLastSibling();
        button.PriceLabel = Box.On(button.Label.Transform.Parent!).Label(null, button.Label.Style, 52);
        button.PriceLabel.Label.Wraps = false;
        return button;
    }
}
