/*
 * Moves the gift meter at a level's end from the old progress to the new, and holds the level's
 * end back while a full gift is offered. Setup has to come before Show, because it fills the range
 * that Show runs through. Below a full meter, Show's tween calls onComplete itself; otherwise
 * control passes through Celebrate and Offer, and the end of the popup's entity leads to
 * onComplete. How the gift ended arrives separately, through the listener entity.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Ui.Views;

namespace Dravik.Meta.GiftBoxes.Progress;

/// <summary>Each level fills a gift a little more; a full one opens its popup.</summary>
public sealed class GiftProgressView : LevelEndWidget, IAnyGiftBoxResultListener
{
    const float FillDuration = 1.5f, OfferDelay = 1;

    public PrizeMeter Meter;

    int oldProgress, newProgress;
    GameEntity? listener;
    Tween? motion;

    public override Tween? Motion => motion;

    static Contexts Contexts => Contexts.sharedInstance;

    public override void Setup(Contexts contexts)
    {
        // Setup may run again on the same view, so a motion still under way is stopped before its
        // range changes.
        motion?.Kill();
        (oldProgress, newProgress) = PrizeMeter.GetStep(contexts.game.giftProgress.Value);
        Meter.Begin(Picture.Find("Gift")!, oldProgress);
        // One listener entity serves the view for its whole life; a second would handle each
        // result twice.
        if (listener != null) return;
        listener = contexts.game.CreateListenerEntity(this);
        listener.AddAnyGiftBoxResultListener(this);
    }

    /// <summary>
    /// The branch is chosen when Show is called: a step from 70 to 85 ends in onComplete, one from
    /// 85 to 100 in Celebrate.
    /// </summary>
    public override void Show(float delay, Action onComplete) =>
        motion = Tweens.Run(oldProgress, newProgress, FillDuration, Meter.Write).Delay(delay).Unscaled().Target(this)
            .OnComplete(newProgress < ProgressGift.Full ? onComplete : () => Celebrate(onComplete));

    public void OnAnyGiftBoxResult(GameEntity entity, string skinId, bool collected, GiftBoxRewardType rewardType, int rewardAmount)
    {
        Meter.End(collected, "GiftBox.LostLabel");
        // A skin id without an entity leaves the prize as it is.
        if (rewardType == GiftBoxRewardType.Skin && Contexts.game.GetEntityWithSkinId(skinId)?.skinData.Value is { } skin)
            Meter.Prize = skin.ProgressIconOverride ?? skin.Icon;
        if (rewardType != GiftBoxRewardType.Coin) return;
        var coins = new CoinReward(rewardAmount);
        Meter.Prize = coins.Icon;
        Meter.ProgressText.Localize(coins.Describe);
    }

    protected override void OnDestroyed() => listener?.DestroyListenerEntity(this);

    void Celebrate(Action onComplete)
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        Meter.Swell();
        motion = Tweens.After(OfferDelay, () => Offer(onComplete)).Unscaled().Target(this);
    }

    /// <summary>However the gift's popup ends, the level's end goes on.</summary>
    void Offer(Action onComplete)
    {
        // A view that closed during the wait gets no popup, and onComplete is not called.
        if (SceneObject.GetInParents<EngineView>() is { IsClosed: true }) return;
        var popup = Contexts.game.CreateGamePopup(ProgressGift.Popup);
        popup.isCleanUpWithLevel = true;
        popup.OnDestroyEntity += _ => motion = Tweens.After(Contexts.config.theme.PopupAnimationDuration * 2, onComplete).Unscaled().Target(this);
    }
}
