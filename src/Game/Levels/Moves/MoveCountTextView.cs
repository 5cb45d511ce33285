/*
 * Shows the remaining moves and brings them in with an intro at each level start. AwaitIntro hides
 * the view and sets isIntroDue; Update then waits until no modal is open and plays the sequence,
 * which ends by counting up. Later changes come through listeners on an entity of the view's own,
 * made in OnCreated and destroyed with the view.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Moves;

/// <summary>The moves that are left. After each start it comes in anew, as soon as nothing covers the level.</summary>
public sealed class MoveCountTextView : Component, IUpdated, IAnyChallengeRemainingMovesListener, IAnyStartLevelListener
{
    const float SetupDelay = 0.25f, GrowTime = 0.5f;

    public MoveCounter Counter;

    GameEntity listener;
    Tween? intro;
    bool isIntroDue = true;

    public void Update()
    {
        if (!isIntroDue || ModalService.HasAnyModalUi) return;
        isIntroDue = false;
        Counter.Show(0, animated: false);
        Counter.Label.Tint = null;
        intro = Tweens.Sequence().Unscaled().Target(this)
            .AppendInterval(SetupDelay)
            .Append(Transform.ScaleTo(1, GrowTime).Ease(Ease.OutBack))
            .AppendCallback(() => Counter.CountUp(MovesOnTheMainTrackService.RemainingMoves));
    }

    public void OnAnyStartLevel(GameEntity entity, int value) => AwaitIntro();

    public void OnAnyChallengeRemainingMoves(GameEntity entity, int value)
    {
        // A change this early is dropped, as the intro's last step reads RemainingMoves itself.
        // One at 0.1 s is left to it; one at 0.4 s completes the intro first.
        if (isIntroDue || intro is { IsActive: true, Elapsed: < SetupDelay }) return;
        intro?.Complete();
        Counter.ChangeTo(value);
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.game.CreateListenerEntity(this);
        listener.AddAnyChallengeRemainingMovesListener(this);
        listener.AddAnyStartLevelListener(this);
        AwaitIntro();
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void AwaitIntro()
    {
        // Without this a running intro would go on scaling up the view that is hidden here.
        intro?.Kill();
        (isIntroDue, Transform.LocalScale) = (true, Vector3.Zero);
    }
}
