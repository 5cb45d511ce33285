/*
 * Compares in each late update whether the hint is due with whether its animation runs, and acts
 * only when the two differ. The endless animation is thus also the record of being shown.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.CameraRig;

/// <summary>A mouse whose wheel turns one way, then the other.</summary>
public sealed class CameraZoomTutorialView : EngineView, ILateUpdated
{
    const float PunchSize = 0.2f, PunchDuration = 0.5f, Pause = 1, FadeDuration = 0.2f;

    public CanvasGroup CanvasGroup;
    public Transform Mouse;
    public UiImage WheelUp, WheelDown;

    Tween? animation, fade;

    public bool IsShown => animation is { IsActive: true };

    /// <summary>
    /// The level must match exactly here, while CameraZoomTutorialSystem accepts later ones too.
    /// </summary>
    bool IsDue =>
        Contexts.game is { isCameraZoomTutorialSeen: false, isCameraZoomAllowed: true, hasLevelType: true, levelType.Value: "Normal" } game
        && game.completedLevels.Value + 1 == Contexts.config.dravik.CameraZoomTutorialLevel;

    public void LateUpdate()
    {
        if (LinkedEntity == null || IsDue == IsShown) return;
        var show = !IsShown;
        animation?.Kill();
        fade?.Kill();
        // A punch killed halfway can leave the mouse scaled, so the next one would start from
        // there.
        Mouse.LocalScale = Vector3.One;
        if (!show)
        {
            CanvasGroup.Alpha = 0;
            return;
        }
        fade = CanvasGroup.FadeTo(1, FadeDuration);
        animation = Tweens.Sequence().Append(Turn(up: true)).Append(Turn(up: false)).Loops(-1).Target(this);
    }

    /// <summary>
    /// Each turn takes 0.5 + 1, so a loop of both lasts 3.
    /// </summary>
    Sequence Turn(bool up) => Tweens.Sequence()
        .AppendCallback(() => (WheelUp.Image.Enabled, WheelDown.Image.Enabled) = (up, !up))
        .Append(Mouse.PunchScale(new(up ? PunchSize : -PunchSize), PunchDuration, vibrato: 0))
        .AppendInterval(Pause);
}
