/*
 * Keeps the moves and objectives on screen up to date during a colour level by listening to game
 * events. Link registers the listeners and then draws the present state once, because events only
 * tell of later changes.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

/// <summary>The moves and the objectives that are left. They fade while the level is won or lost.</summary>
public sealed class ColoredModeOverlayScreenView : GameUiView,
    IAnyColorObjectiveListener, IAnyColorModeMoveCountListener, IAnyLevelCompleteListener, IAnyLevelFailedListener
{
    const float FadeDuration = 0.5f;

    public MoveCounter Moves;
    public ColorObjectivesView Objectives;
    public CanvasGroup CanvasGroup;

    Tween? fade;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyColorObjectiveListener(this);
        entity.AddAnyColorModeMoveCountListener(this);
        entity.AddAnyLevelCompleteListener(this);
        entity.AddAnyLevelFailedListener(this);
        Objectives.ShowAll(contexts.game);
        // Without a move count there is nothing to draw yet; the first one then arrives through
        // OnAnyColorModeMoveCount.
        if (contexts.game.hasColorModeMoveCount) Moves.Show(contexts.game.colorModeMoveCount.Value, animated: false);
    }

    public void OnAnyColorObjective(GameEntity entity, Color color, int count) => Objectives.Show(color, count);

    public void OnAnyColorModeMoveCount(GameEntity entity, int value)
    {
        Moves.Show(value);
        // Moves refilled after a fail change the count too, and this call is what brings the
        // hidden overlay back once IsOver is false.
        Fade();
    }

    public void OnAnyLevelComplete(GameEntity entity) => Fade();

    public void OnAnyLevelFailed(GameEntity entity) => Fade();

    void Fade()
    {
        // A fade still under way would set the same alpha as the new one.
        fade?.Kill();
        fade = CanvasGroup.FadeTo(LevelService.IsOver ? 0 : 1, FadeDuration);
    }
}
