using System.Globalization;
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>The skins of one type. Those that are sold blindly are drawn for coins, and a video brings some.</summary>
public sealed partial class SkinPageView : Component, IAnySkinCostListener, IDragBegin, IDrag
{
    /// <summary>A swipe that turns the page, in canvas units in a sixtieth of a second.</summary>
    const float SwipeSpeed = 20;

    static readonly AdCallParameters coinsForVideo = new("skin", "skin_get_money");

    public string Type;
    public IReadOnlyList<SkinSelectionBase> Cells = [];

    /// <summary>They are missing on pages where nothing is drawn.</summary>
    public UiButton? UnlockRandomMoneyButton, GetMoneyThroughAdsButton;
    public UiLabel? SkinCostText;

    Contexts contexts;
    SkinScreenView screen;
    GameEntity? listener;
    bool isSwiping;

    int Cost => contexts.game.GetEntityWithSkinCost(Type)!.skinCost.Value;

    public void Setup(Contexts contexts, SkinScreenView screen)
    {
        (this.contexts, this.screen) = (contexts, screen);
        foreach (var cell in Cells) cell.Link(contexts, contexts.game.GetEntityWithSkinId(cell.SkinId)!);
        listener = contexts.game.CreateListenerEntity(this);
        listener.AddAnySkinCostListener(this);
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
        if (GetMoneyThroughAdsButton != null) GetMoneyThroughAdsButton.Text = $"+{contexts.config.skin.AdReward}";
        UpdateButtons();
    }

    public void AddListeners()
    {
        UnlockRandomMoneyButton?.AddClickListener(Draw);
        GetMoneyThroughAdsButton?.AddClickListener(WatchForCoins);
    }

    public void RemoveListeners()
    {
        UnlockRandomMoneyButton?.RemoveClickListener(Draw);
        GetMoneyThroughAdsButton?.RemoveClickListener(WatchForCoins);
        StopDraw();
    }

    /// <summary>Prices change with every skin that is won.</summary>
    public void OnAnySkinCost(GameEntity entity, string type, int value)
    {
        if (type == Type) UpdateButtons();
    }

    void IDragBegin.OnDragBegin(PointerEvent e) => isSwiping = true;

    void IDrag.OnDrag(PointerEvent e)
    {
        var speed = e.Delta.X / Transform.WorldScale.X / (Clock.UnscaledDeltaTime * 60);
        if (!isSwiping || Math.Abs(speed) <= SwipeSpeed) return;
        isSwiping = false;
        screen.Swipe(forward: speed < 0);
    }

    protected override void OnDestroyed()
    {
        StopDraw();
        foreach (var cell in Cells) cell.Unlink();
        if (listener == null) return;
        listener.DestroyListenerEntity(this);
        BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;
    }

    void OnBalanceChanged(string currency, int balance) => UpdateButtons();

    void UpdateButtons()
    {
        if (UnlockRandomMoneyButton == null) return;
        SkinCostText!.Text = Cost.ToString(CultureInfo.InvariantCulture);
        UnlockRandomMoneyButton.UiElement.IsEnabled =
            SkinService.GetLockedSkins(Type, SkinUnlockType.Money).Length > 0 && CurrencyService.GetGoldCurrencyBalance() >= Cost;
    }

    void WatchForCoins(UiButtonBase button)
    {
        var (from, reward) = (button.Transform.Position.AsVector2(), contexts.config.skin.AdReward);
        button.ShowRewardedVideo(coinsForVideo, () =>
        {
            contexts.game.CollectCurrencyAt(from, reward);
            Tracking.Instance.TrackCurrencyReceived("rewarded_ad", reward, CurrencyService.GetGoldCurrencyBalance(), "");
        });
    }
}
