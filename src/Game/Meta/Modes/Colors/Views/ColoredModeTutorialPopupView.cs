/*
 * Leads the player through the tutorial steps of the colour mode and closes itself at the end.
 * Clicks, elapsed time and a completed level all go through GoTo, which shows one step or ends the
 * lesson. Steps run on unscaled time, so a changed time scale doesn't hold them up.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

/// <summary>Explains the moves, then the objectives. A click goes on, and so does time, while the lesson can be seen.</summary>
public sealed class ColoredModeTutorialPopupView : GameUiView, IAnyLevelCompleteListener, ILateUpdated
{
    const float Delay = 0.25f, FadeDuration = 0.3f;

    /// <summary>A double click would pass over a step that nobody has read.</summary>
    const float ShortestStep = 0.5f;

    public CanvasGroup CanvasGroup;
    public UiButtonBase HideTutorialButton;
    public SceneObject[] Steps;

    Tween? fade;
    int step;
    float secondsInStep;

    bool HasEnded => step >= Steps.Length;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyLevelCompleteListener(this);
        HideTutorialButton.AddClickListener(_ =>
        {
            // On the first step the button wakes only after 0.25 + 0.3 = 0.55 seconds, already
            // past ShortestStep; on later steps this check alone holds a quick second click back.
            if (secondsInStep >= ShortestStep) GoTo(step + 1);
        });
        (HideTutorialButton.IsInteractable, CanvasGroup.Alpha) = (false, 0);
        GoTo(0);
        fade = CanvasGroup.FadeTo(1, FadeDuration).Delay(Delay).Unscaled().OnComplete(() => HideTutorialButton.IsInteractable = true);
    }

    /// <summary>
    /// Jumps past the last step, so a level won early ends the lesson and marks it as seen.
    /// </summary>
    public void OnAnyLevelComplete(GameEntity entity) => GoTo(Steps.Length);

    void ILateUpdated.LateUpdate()
    {
        if ((secondsInStep += Clock.UnscaledDeltaTime) >= ColoredModeService.Config.TutorialStepDuration) GoTo(step + 1);
    }

    void GoTo(int next)
    {
        // LateUpdate goes on counting during the fade-out; this stops it from ending the lesson
        // twice.
        if (HasEnded) return;

        (step, secondsInStep) = (next, 0);
        if (HasEnded) End();
        else foreach (var shown in Steps) shown.SetActive(shown == Steps[step]);
    }

    void End()
    {
        ColoredModeService.TutorialSeen.Value = 1;
        HideTutorialButton.IsInteractable = CanvasGroup.BlocksRaycasts = false;
        // An unfinished fade-in would work against the fade-out and, on completing, switch the
        // button on again.
        fade?.Kill();
        fade = CanvasGroup.FadeTo(0, FadeDuration).Unscaled().OnComplete(LinkedEntity.Close);
    }
}
