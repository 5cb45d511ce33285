using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Util.Injection;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.Alerts;

/// <summary>A badge that asks for attention.</summary>
public interface IAlertUiInteractor
{
    /// <summary>Hiding also stops it where it is.</summary>
    void SetVisible(bool visible);

    /// <summary>Shows it and swings it from its rest, again and again.</summary>
    void PlayAlert();
    void PlayAlertOnce();
}

/// <summary>Disposing its container hides the badge.</summary>
public sealed class AlertUiContext : BehaviourDiContext<IAlertUiInteractor>
{
    public RectTransform Pivot;
    public RectTransform IconPivot;

    // Each round begins at rest, so a curve that doesn't come back to 0 jumps.
    public TweenConfiguration<Vector2> Movement { get; set; } = new(new Vector2(0, 30))
    {
        Duration = 0.6f,
        Delay = 0.4f,
        Easing = new(new(0, 0, 0, 4), new(0.5f, 1), new(1, 0, -4, 0)),
    };

    public RotationTweenConfiguration<float> IconRotation { get; set; } = new(10)
    {
        Duration = 0.6f,
        Delay = 0.4f,
        Easing = new(new(0, 0), new(0.2f, 1), new(0.5f, -1), new(0.8f, 1), new(1, 0)),
    };

    protected override void InstallBindings(DiContainerBuilder builder) =>
        builder.Bind<IAlertUiInteractor>().FromFunction(() => new AlertUiInteractor(this)).WhenDispose(alert => alert.SetVisible(false));
}

sealed class AlertUiInteractor(AlertUiContext kit) : IAlertUiInteractor
{
    Tween? swing;

    public void SetVisible(bool visible)
    {
        if (!visible) swing?.Kill();
        kit.Pivot.SceneObject.Null()?.SetActive(visible);
    }

    public void PlayAlert() => Play(rounds: -1);

    public void PlayAlertOnce() => Play(rounds: 1);

    void Play(int rounds)
    {
        swing?.Kill();
        SetVisible(true);
        kit.Pivot.AnchoredPosition = default;
        kit.IconPivot.LocalAngles = kit.IconPivot.LocalAngles with { Z = 0 };
        swing = Tweens.Sequence().Join(kit.Movement.Build(kit.Pivot.AnchorTo)).Join(kit.IconRotation.Build(kit.IconPivot.RotateZTo))
            .Loops(rounds).Target(kit.Pivot);
    }
}

public sealed class NopAlertUiInteractor : IAlertUiInteractor
{
    public static NopAlertUiInteractor Instance { get; } = new();

    public void SetVisible(bool visible) { }
    public void PlayAlert() { }
    public void PlayAlertOnce() { }
}
