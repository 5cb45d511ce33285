using Dravik.App.Audio;
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Powerups.Buttons;

/// <summary>What all buttons of power-ups show: the lock, the recharge, the mark of something new, and a refusal.</summary>
public abstract class PowerUpButtonBase : Component
{
    const float FlashTime = 1.5f, RechargingAlpha = 0.3f;

    public TileButton Button;
    public Tag CostLabel;
    public Tag RvObject;
    public Image RechargeFillImage;
    public SceneObject LevelUnlockObject;
    public UiLabel ReachLevelXText;

    Look? shown;
    Tween? flash;

    public Powerup Powerup { get; set; } = null!;

    /// <summary>The coins are remembered, since asking the wallet in every frame would allocate.</summary>
    protected int Balance { get; private set; }

    protected IPowerupOffer Offer => Powerup.Offer;

    protected abstract Cooldown Cooldown { get; }

    protected abstract Price CurrentPrice { get; }

    /// <summary>How the next one is had.</summary>
    /// <param name="Stock">Is used first.</param>
    /// <param name="Coins">None: it isn't sold for coins now.</param>
    /// <param name="ForVideo">So many come for a video; 0 offers none.</param>
    protected readonly record struct Price(int Stock = 0, int? Coins = null, int ForVideo = 0);

    readonly record struct Look(bool IsInteractable, bool IsLocked, bool IsRecharging, bool IsNew, bool CanPay, int MinLevel, Price Price);

    /// <summary>Is called in every frame, and draws only what has changed.</summary>
    public void UpdateButton()
    {
        SceneObject.SetActive(Powerup.Exists);
        if (!Powerup.Exists) return;

        var (cooldown, isLocked) = (Cooldown, Powerup.IsLocked);
        var price = isLocked ? default : CurrentPrice;
        var (isRecharging, isNew, canPay) = (!isLocked && cooldown.IsRunning, cooldown.LastTimeUsed == null, Balance >= price.Coins);
        var look = new Look(Powerup.IsInteractable, isLocked, isRecharging, isNew, canPay, Offer.MinLevel, price);
        if (look.IsRecharging) RechargeFillImage.FillAmount = cooldown.RemainingFactor;
        if (look != shown) Show(look);

        // The mark stops whenever the interface is hidden.
        Button.Mark.Toggle(look is { IsNew: true, IsInteractable: true, IsLocked: false });
        shown = look;
    }

    /// <summary>The button is open and charged. False when the player can't have one.</summary>
    protected abstract bool TryUse();

    protected abstract string DescribeLock(Localization texts);

    protected override void OnCreated()
    {
        Balance = CurrencyService.GetGoldCurrencyBalance();
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
        Button.AddClickListener(OnClick);
    }

    protected override void OnDestroyed() => BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;

    void OnBalanceChanged(string currency, int balance)
    {
        if (currency == Wallet.GoldCurrencyId) Balance = balance;
    }

    void OnClick(UiButtonBase button)
    {
        if (Powerup.IsLocked) CommonSounds.Refusal();
        else if (Powerup.IsInteractable && (Cooldown.IsRunning || !TryUse())) PlayInvalidAnimation();
    }

    void Show(Look look)
    {
        var (stock, coins, forVideo) = look.Price;
        Button.UiElement.IsEnabled = look.IsInteractable;
        Button.Icon.SceneObject.SetActive(!look.IsLocked);
        Button.Icon.Alpha = look.IsRecharging ? RechargingAlpha : 1;
        RechargeFillImage.SceneObject.SetActive(look.IsRecharging);
        LevelUnlockObject.SetActive(look.IsLocked);
        ReachLevelXText.Localize(DescribeLock);

        Button.Caption.SceneObject.SetActive(stock > 0);
        Button.Caption.Label.Localize(texts => texts.PowerUpAmountLeftLabel(stock.ToText()));
        CostLabel.Show(coins is { } cost ? cost.ToText() : null);
        CostLabel.Label.Tint = look.CanPay ? Palette.White : Palette.Red;
        RvObject.Show(forVideo > 0 ? "+" + forVideo.ToText() : null);
    }

    void PlayInvalidAnimation()
    {
        CommonSounds.Refusal();
        flash?.Complete();
        var (frame, usual) = (Button.Plate.Image, Button.Plate.Color);
        frame.Color = Palette.Red;
        flash = frame.ColorTo(usual, FlashTime).Ease(Ease.OutCubic);
    }
}
