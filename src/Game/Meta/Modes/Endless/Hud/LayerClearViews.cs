/*
 * Gives the layer clear button its behaviour for each way of earning a clear: charging it up,
 * watching a video or paying coins. A click passes the check in the base class, then the OnClick
 * of the subclass, which calls Clear once its own condition is met. Clear only hands the request
 * to EndlessService; EndlessLayerClearSystem removes the blocks and resets the charge. While
 * isEndlessLayerClearRequested is up, the charge bar ignores new progress as well.
 */
using Dravik.App.Audio;
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless.Hud;

/// <summary>One of the ways to a layer clear. None takes a click while a clear goes on.</summary>
public abstract class LayerClearView : Component
{
    public TileButton Button;

    Tween? punch;

    protected static GameContext Game => Contexts.sharedInstance.game;

    protected abstract void OnClick();

    protected override void OnCreated() => Button.Clicking(() =>
    {
        if (!Game.isEndlessLayerClearRequested && !LevelService.IsStarting) OnClick();
    });

    protected void Clear()
    {
        EndlessService.RequestLayerClear(Game);
        Punch(0.1f, 0.5f, vibrato: 7);
    }

    protected void Punch(float strength, float duration, int vibrato)
    {
        // The last punch is brought to its end first, or the new one would start from a
        // half-changed scale and the button could keep a wrong size.
        punch?.Complete();
        punch = Transform.PunchScale(new(strength, strength, 0), duration, vibrato);
    }
}

/// <summary>Charges with each cleared block, and is free once it is full.</summary>
public sealed class LayerClearProgressBarView : LayerClearView, IAnyEndlessLayerClearProgressListener
{
    const float FillTime = 0.3f, DrainTime = 1;

    public Image ProgressFill;
    public SceneObject Available;
    public UiAnimation AvailableAnimation;
    public Explanation Explanation;

    GameEntity? listener;
    Tween? motion;

    /// <summary>
    /// Can go past 1, as the system that charges it sets no cap. Without the component it is 0.
    /// </summary>
    static float Progress => Game.hasEndlessLayerClearProgress ? Game.endlessLayerClearProgress.Value : 0;

    public void OnAnyEndlessLayerClearProgress(GameEntity entity, float value) => SetProgress(value, FillTime);

    public void SetProgress(float value, float animationDuration)
    {
        // Keeps new charge from breaking into the drain. The reset lowers the flag before it
        // writes 0, so that change does get through.
        if (Game.isEndlessLayerClearRequested) return;
        // The ring is full already, so a value such as 1.2 gives a small nudge instead of another
        // fill.
        if (ProgressFill.FillAmount >= 1 && value > 1)
        {
            Punch(0.05f, 0.2f, vibrato: 0);
            return;
        }
        FillTo(value, animationDuration).Ease(Ease.OutSine).OnComplete(() =>
        {
            if (value >= 1) Punch(0.1f, 0.5f, vibrato: 7);
        });
    }

    protected override void OnClick()
    {
        if (Progress < 1)
        {
            Explanation.Show();
            return;
        }
        Clear();
        // Only the ring drains here. The stored progress is zeroed by EndlessLayerClearSystem when
        // the sweep ends.
        FillTo(0, DrainTime).Ease(Ease.InOutSine);
    }

    protected override void OnEnabled()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyEndlessLayerClearProgressListener(this);
        // Changes were missed while the button was off, so a motion left over is dropped and the
        // present state is set at once.
        motion?.Kill();
        Fill(Game.isEndlessLayerClearRequested ? 0 : Progress);
    }

    protected override void OnDisabled() => listener?.DestroyListenerEntity(this);

    Tween FillTo(float value, float duration)
    {
        motion?.Kill();
        return motion = Tweens.Run(ProgressFill.FillAmount, value, duration, Fill).Target(this);
    }

    /// <summary>
    /// Takes the raw share: 0.456 reads 45%, and 1.3 fills the ring and swaps the percentage for
    /// the localized text. During a clear even a full share doesn't count as available.
    /// </summary>
    void Fill(float share)
    {
        ProgressFill.FillAmount = Math.Min(share, 1);
        SetAvailable(share >= 1 && !Game.isEndlessLayerClearRequested);
        if (share < 1) Button.Caption.Show(((int)(share * 100)).ToText() + "%");
    }

    void SetAvailable(bool isAvailable)
    {
        Available.SetActive(isAvailable);
        AvailableAnimation.Toggle(isAvailable);
        Button.Caption.Color = isAvailable ? Palette.Purple : Palette.Ink;
        if (isAvailable) Button.Caption.Label.LocalizeTextKey = Localization.KeyEndlessUiLayerClear;
    }
}

public sealed class LayerClearRvButtonView : LayerClearView
{
    /// <summary>
    /// The click itself clears nothing; Clear goes along as the callback of the video.
    /// </summary>
    protected override void OnClick() => Button.ShowRewardedVideo(new("endless_powerup", ""), LevelService.ForThisStart(Clear));
}

/// <summary>Its price turns red while the player can't pay it.</summary>
public sealed class LayerClearCurrencyButtonView : LayerClearView
{
    static int Cost => Contexts.sharedInstance.config.dravikEndless.PowerUpCoinCost;

    protected override void OnClick()
    {
        // The coins go first and the clear follows only if they did. A refusal gives a sound and a
        // punch of negative strength, which shrinks the button instead of swelling it.
        if (CurrencyService.TrySpend(Cost, "endless_powerup", $"layer_{Game.endlessClearedLayers.Value}"))
        {
            Clear();
            return;
        }
        CommonSounds.Refusal();
        Punch(-0.08f, 0.3f, vibrato: 10);
    }

    protected override void OnEnabled()
    {
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
        // The balance may have changed while nobody listened. A balance equal to the cost is
        // enough for the plain colour.
        ShowCost();
    }

    protected override void OnDisabled() => BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;

    void OnBalanceChanged(string currency, int balance) => ShowCost();

    void ShowCost()
    {
        Button.Caption.Show(Cost.ToText());
        Button.Caption.Color = CurrencyService.GetGoldCurrencyBalance() >= Cost ? Palette.Ink : Palette.Red;
    }
}
