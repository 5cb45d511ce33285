using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>
/// The multiplier within a popup, which calls <see cref="Setup"/> when it is linked and <see cref="ShowCancelButton"/> when
/// the multiplier has come in. It pays by itself, and once.
/// </summary>
public sealed class InteractiveCoinMultiplierView : Component, IInteractiveCoinMultiplierStateListener, IUpdated
{
    /// <summary>Seconds for which a popup shows the outcome before it goes on.</summary>
    public const float Linger = 1.5f;
    const float VideoDelay = 0.5f, CancelFade = 1;

    enum Phase { Running, Pending, Done }

    public MultiplierGauge Gauge;
    public MultiplierChoice Multiply;
    public MultiplierChoice Cancel;
    public CanvasGroup CancelGroup;

    CoinMultiplierOffer offer;
    Action<int> onFinished;
    GameEntity? needle;
    Phase phase = Phase.Done;
    Tween? videoDelay, cancelFade;

    /// <param name="onFinished">Hears the multiplier, or 0 for a decline, when all is paid.</param>
    public void Setup(CoinMultiplierOffer offer, Action<int> onFinished)
    {
        (this.offer, this.onFinished) = (offer, onFinished);
        var game = Contexts.sharedInstance.game;
        if (needle is not { isEnabled: true })
        {
            needle = game.CreateListenerEntity(this);
            needle.AddInteractiveCoinMultiplierStateListener(this);
        }
        InteractiveCoinMultiplierService.ConfigureInteractiveCoinMultiplierEntity(needle);
        Gauge.Setup(game.interactiveCoinMultiplierMultipliers.Value, needle);
        Multiply.Button.RemoveAllClickListeners();
        Multiply.Button.AddClickListener(OnRvButtonClick);
        Cancel.Button.RemoveAllClickListeners();
        Cancel.Button.AddClickListener(OnCancelButtonClick);
        Cancel.Show(offer, 1);
        videoDelay?.Kill();
        cancelFade?.Kill();
        (CancelGroup.Alpha, CancelGroup.BlocksRaycasts) = (0, false);
        Enter(Phase.Running);
    }

    /// <summary>The way to decline fades in once the offer's delay is over.</summary>
    public void ShowCancelButton()
    {
        cancelFade?.Kill();
        cancelFade = Tweens.Sequence().Unscaled().Target(this)
            .InsertCallback(offer.CancelDelay, () => CancelGroup.BlocksRaycasts = true)
            .Insert(offer.CancelDelay, CancelGroup.FadeTo(1, CancelFade));
    }

    /// <summary>The needle rests while its button is held, so that a click pays what was lit when it began.</summary>
    public void Update()
    {
        if (phase == Phase.Running && needle is { isEnabled: true }) needle.isInteractiveCoinMultiplierMoving = !Multiply.Button.IsHeld;
    }

    public void OnInteractiveCoinMultiplierState(GameEntity entity, int multiplierValue, int index)
    {
        Gauge.Light(index);
        Multiply.Button.Label.Localize(texts => texts.InteractiveCoinMultiplierGetMultiplierLabel(multiplierValue.ToText()));
        Multiply.Show(offer, multiplierValue);
    }

    protected override void OnDestroyed() => needle?.DestroyListenerEntity(this);

    void Enter(Phase next)
    {
        phase = next;
        Multiply.Button.IsInteractable = Cancel.Button.IsInteractable = next == Phase.Running;
        if (needle is { isEnabled: true }) needle.isInteractiveCoinMultiplierMoving = next == Phase.Running;
    }

    void OnRvButtonClick(UiButtonBase button)
    {
        if (phase != Phase.Running) return;
        Enter(Phase.Pending);
        Gauge.Stop();
        videoDelay = Tweens.After(VideoDelay, ShowVideo).Unscaled().Target(this);
    }

    void ShowVideo()
    {
        if (needle is not { isEnabled: true } || !offer.Coins.IsOwed()) return;
        var (asked, multiplier) = (offer, needle.interactiveCoinMultiplierState.MultiplierValue);
        AdService.Instance.ShowRewardedVideo(asked.Ad(), isRewarded =>
        {
            if (isRewarded) Finish(asked, multiplier, Multiply);
            else Restart();
        }, Restart);

        void Restart()
        {
            if (IsStillOffering(asked)) Enter(Phase.Running);
        }
    }

    void OnCancelButtonClick(UiButtonBase button)
    {
        if (phase != Phase.Running || !CancelGroup.BlocksRaycasts) return;
        cancelFade?.Complete();
        Enter(Phase.Pending);
        var asked = offer;
        if (asked.ShowsInterstitialOnCancel && Contexts.sharedInstance.config.interactiveCoinMultiplier.ShowInterstitialOnMultiplierPopupClose)
            AdService.Instance.ShowInterstitial(asked.Ad("_exit"), _ => Finish(asked, 0, Cancel));
        else Finish(asked, 0, Cancel);
    }

    void Finish(CoinMultiplierOffer asked, int multiplier, MultiplierChoice choice)
    {
        var isShown = IsStillOffering(asked);
        asked.Pay(multiplier, isShown ? choice.Position : null);
        if (!isShown) return;
        Enter(Phase.Done);
        onFinished(multiplier);
    }

    /// <summary>An ad may answer when the popup is gone, or has been opened anew.</summary>
    bool IsStillOffering(CoinMultiplierOffer asked) => IsAlive && ReferenceEquals(asked, offer);
}
