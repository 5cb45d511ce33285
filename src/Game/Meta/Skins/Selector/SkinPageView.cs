using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

[Flags]
public enum SkinPageButtons { None = 0, RewardedMoney = 1, UnlockRandomMoney = 2, UnlockRandomRewarded = 4 }

/// <summary>The skins of one type. Those that are given blindly are drawn, for coins or a video; a video also brings coins.</summary>
public sealed partial class SkinPageView : Component, IAnySkinCostListener, IDragBegin, IDrag
{
    /// <summary>A swipe that turns the page, in pixels a frame. Faster screens count as sixty frames a second.</summary>
    const float SwipeSpeed = 20;

    static readonly AdCallParameters coinsForVideo = new("skin", "skin_get_money");

    public string Type;
    public ScrollView List;

    // Each is missing on a page that has no skins for it.
    public PriceButton? UnlockRandomMoneyButton;
    public UiButton? UnlockRandomRewardedButton, GetMoneyThroughAdsButton;

    Contexts contexts;
    SkinScreenView screen;
    GameEntity? listener;
    bool isSwiping;

    /// <summary>By their skins.</summary>
    public Dictionary<GameEntity, SkinSelectionBase> Cells { get; } = [];

    public SkinPageButtons Buttons { get; private set; }

    public bool ShowsCurrency { get; private set; }

    /// <summary>Of the next skin that is drawn for coins.</summary>
    public int Cost => contexts.game.GetEntityWithSkinCost(Type)?.skinCost.Value ?? 0;

    /// <summary>The page has skins that are come by in this way.</summary>
    public void SetPageInfo(SkinUnlockType way)
    {
        if (way == SkinUnlockType.Money) Buttons |= SkinPageButtons.RewardedMoney | SkinPageButtons.UnlockRandomMoney;
        if (way == SkinUnlockType.RewardedRandom) Buttons |= SkinPageButtons.UnlockRandomRewarded;
        ShowsCurrency |= way is SkinUnlockType.Money or SkinUnlockType.Buy;
    }

    public void Setup(Contexts contexts, SkinScreenView screen)
    {
        (this.contexts, this.screen) = (contexts, screen);
        foreach (var (skin, cell) in Cells) cell.Link(contexts, skin);
        listener = contexts.game.CreateListenerEntity(this);
        listener.AddAnySkinCostListener(this);
        GetMoneyThroughAdsButton?.Text = $"+{contexts.config.skin.AdReward}";
        CheckButtonState();
    }

    public void AddListeners()
    {
        UnlockRandomMoneyButton?.AddClickListener(DrawForCoins);
        UnlockRandomRewardedButton?.AddClickListener(DrawForVideo);
        GetMoneyThroughAdsButton?.AddClickListener(WatchForCoins);
    }

    public void RemoveListeners()
    {
        UnlockRandomMoneyButton?.RemoveClickListener(DrawForCoins);
        UnlockRandomRewardedButton?.RemoveClickListener(DrawForVideo);
        GetMoneyThroughAdsButton?.RemoveClickListener(WatchForCoins);
        StopDraw();
    }

    /// <summary>Prices are set anew with every skin that is won.</summary>
    public void OnAnySkinCost(GameEntity entity, string type, int value)
    {
        if (type == Type) CheckButtonState();
    }

    void IDragBegin.OnDragBegin(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        isSwiping = way.X >= way.Y;
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (!isSwiping || Math.Abs(e.Delta.X) <= SwipeSpeed * Math.Min(1, Clock.UnscaledDeltaTime * 60)) return;
        isSwiping = false;
        screen.Swipe(forward: e.Delta.X < 0);
    }

    protected override void OnDestroyed()
    {
        StopDraw();
        foreach (var cell in Cells.Values) cell.Unlink();
        listener?.DestroyListenerEntity(this);
    }

    void CheckButtonState()
    {
        UnlockRandomMoneyButton?.Price = Cost;
        UnlockRandomMoneyButton?.IsOnSale = Locked(SkinUnlockType.Money).Length > 0;
        UnlockRandomRewardedButton?.UiElement.IsEnabled = Locked(SkinUnlockType.RewardedRandom).Length > 0;
    }

    GameEntity[] Locked(SkinUnlockType way) => [.. SkinReward.FindLeft(way).Where(Cells.ContainsKey)];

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
