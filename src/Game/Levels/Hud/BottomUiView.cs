/*
 * Fades the row of help buttons in and out as one group. Each report of the current level decides
 * whether the player counts as restarting; completing or failing only asks IsVisible again. Show
 * and Hide share one tween, and each kills the running one before it starts its own. Whether a
 * single button can be pressed is decided in BottomUiButton.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Ui.Blockers;

namespace Dravik.Levels.Hud;

/// <summary>Offers help below the blocks to players who have started the same level again.</summary>
public sealed class BottomUiView : DefaultGameUiView, IAnyCurrentLevelListener,
    IAnyLevelCompleteListener, IAnyLevelCompleteRemovedListener, IAnyLevelFailedListener, IAnyLevelFailedRemovedListener
{
    const float FadeDuration = 0.5f;

    public UiBottomUiButton[] Buttons;
    public CanvasGroup CanvasGroup;

    Tween? fade;
    int lastLevel;
    bool isActive;

    /// <summary>
    /// The component is asked for before CompletedLevels, which reads its value and needs it to be
    /// there.
    /// </summary>
    public override bool IsVisible =>
        base.IsVisible && isActive && !LevelService.IsOver && Contexts.game.hasCompletedLevels
        && LevelService.CompletedLevels >= Contexts.config.level.MinLevelForBottomUi;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        (lastLevel, isActive, CanvasGroup.Alpha) = (-1, false, 0);
        // Matches the alpha of 0; Show switches them on again.
        SetButtonsActive(false);
        base.Link(contexts, entity);
        entity.AddAnyCurrentLevelListener(this);
        entity.AddAnyLevelCompleteListener(this);
        entity.AddAnyLevelCompleteRemovedListener(this);
        entity.AddAnyLevelFailedListener(this);
        entity.AddAnyLevelFailedRemovedListener(this);
        Transform.SetAsFirstSibling();
    }

    public override void Unlink()
    {
        if (LinkedEntity is { } entity)
        {
            entity.RemoveAnyCurrentLevelListener(this);
            entity.RemoveAnyLevelCompleteListener(this);
            entity.RemoveAnyLevelCompleteRemovedListener(this);
            entity.RemoveAnyLevelFailedListener(this);
            entity.RemoveAnyLevelFailedRemovedListener(this);
        }
        base.Unlink();
    }

    public override void UpdateVisible()
    {
        if (IsVisible) Show();
        else Hide(FadeDuration);
    }

    public void Show()
    {
        // A fade-out left running would pull the alpha back and switch the buttons off at its end.
        fade?.Kill();
        SetButtonsActive(true);
        fade = CanvasGroup.FadeTo(1, FadeDuration);
    }

    public void Hide(float time)
    {
        fade?.Kill();
        // The buttons stay active until the alpha has reached 0, else they would vanish at once
        // instead of fading.
        fade = CanvasGroup.FadeTo(0, time).OnComplete(() => SetButtonsActive(false));
    }

    public void OnAnyCurrentLevel(GameEntity entity, int value)
    {
        // Coming back from a challenge is no restart.
        var level = LevelService.IsOnMainTrack ? LevelService.CompletedLevels : -1;
        // Two starts in a row with 7 completed make the view active; 7, a challenge and 7 again
        // gives 7, -1, 7 and leaves it inactive, unless a hint is held.
        isActive = level == lastLevel || Contexts.game.hasLevelHint;
        lastLevel = level;
        UpdateVisible();
    }

    public void OnAnyLevelComplete(GameEntity entity) => UpdateVisible();
    public void OnAnyLevelCompleteRemoved(GameEntity entity) => UpdateVisible();
    public void OnAnyLevelFailed(GameEntity entity) => UpdateVisible();
    public void OnAnyLevelFailedRemoved(GameEntity entity) => UpdateVisible();

    /// <summary>
    /// The tween would otherwise go on with the CanvasGroup of a destroyed view.
    /// </summary>
    protected override void OnDestroyed() => fade?.Kill();

    public void SetButtonsActive(bool active)
    {
        foreach (var button in Buttons) button.SceneObject.SetActive(active);
    }
}
