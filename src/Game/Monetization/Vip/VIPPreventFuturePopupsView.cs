using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Vip;

/// <summary>Asks a VIP, within a popup, whether that popup shall come again.</summary>
public sealed class VIPPreventFuturePopupsView : Component
{
    Sequence? appearing;

    public UiButtonBase KeepButton;
    public UiButtonBase RemoveButton;
    public CanvasGroup CanvasGroup;
    public Transform Panel;
    public ParticleEmitter Particles;

    /// <summary>The share of its way in after which the particles start.</summary>
    public float TriggerAtPercentage { get; set; } = 0.4f;

    /// <summary>Reports and stores the answer, marks the way to the settings, and then goes on.</summary>
    public void Ask(VIPService.PopupType popupType, Action onChosen, float delay = 0)
    {
        // The back key may press what the panel covers.
        if (CanvasGroup.BlocksRaycasts) return;
        Appear(() => Choose(VIPService.Choice.Keep), () => Choose(VIPService.Choice.Remove), delay);

        void Choose(VIPService.Choice choice)
        {
            CanvasGroup.Interactable = false;
            Tracking.Instance.TrackPopupScreenClosed(popupType, choice);
            VIPService.SetChoice(popupType, choice);
            VIPService.MarkPauseAndSettings();
            onChosen();
        }
    }

    /// <summary>It covers the popup's own buttons from the call on, and takes an answer once it has come to rest.</summary>
    public void Appear(Action onKeepCallback, Action onRemoveCallback, float delay = 0)
    {
        HideInstantly();
        KeepButton.AddClickListener(_ => onKeepCallback());
        RemoveButton.AddClickListener(_ => onRemoveCallback());
        CanvasGroup.BlocksRaycasts = true;

        var duration = Contexts.sharedInstance.config.dravik.vipPanelAppearDuration;
        appearing = Tweens.Sequence().Unscaled().Target(this)
            .Insert(delay, CanvasGroup.FadeTo(1, duration))
            .Insert(delay, Panel.ScaleTo(1, duration).Ease(Ease.OutBounce))
            .InsertCallback(delay + duration * TriggerAtPercentage, Particles.Play)
            .InsertCallback(delay + duration, () => CanvasGroup.Interactable = true);
    }

    public void HideInstantly()
    {
        KeepButton.RemoveAllClickListeners();
        RemoveButton.RemoveAllClickListeners();
        appearing?.Kill();
        (CanvasGroup.BlocksRaycasts, CanvasGroup.Interactable, CanvasGroup.Alpha) = (false, false, 0);
        Panel.LocalScale = Vector3.Zero;
        Particles.Stop(clear: true);
    }

    protected override void OnCreated() => HideInstantly();
}
