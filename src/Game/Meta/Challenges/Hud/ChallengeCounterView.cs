/*
 * Keeps the counters for moves and time in step with the running challenge. Link subscribes to the
 * three kinds of limit, shows the time at once and lets the move counter enter after a delay. From
 * then on the listeners pass changes to ShowMoves and ShowTime, which skip values already shown
 * and counters that are null.
 */
using Dravik.App.Audio;
using Dravik.Engine.Tweening;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Hud;

/// <summary>Shows the moves and the time that are left, whichever of them it has a counter for.</summary>
public class ChallengeCounterView : GameUiView,
    IAnyChallengeRemainingMovesListener, IAnyChallengeRemainingTimeListener, IAnyChallengeRemainingMovesAndTimeListener
{
    const float OpeningDelay = 0.5f, Hurry = 10;

    public MoveCounter? Moves;
    public MoveCounter? Time;

    Tween? opening;
    /// <summary>
    /// -1 until a time has been shown, which keeps the first one silent.
    /// </summary>
    int shownSeconds = -1;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyChallengeRemainingMovesListener(this);
        entity.AddAnyChallengeRemainingTimeListener(this);
        entity.AddAnyChallengeRemainingMovesAndTimeListener(this);
        var game = contexts.game;
        if (game.hasChallengeRemainingTime) ShowTime(game.challengeRemainingTime.Value);
        if (game.hasChallengeRemainingMovesAndTime) ShowTime(game.challengeRemainingMovesAndTime.Time);
        if (Moves == null) return;

        Moves.Transform.LocalScale = Vector3.Zero;
        Moves.Show(0, animated: false);
        // Growing and counting both start after the delay. MovesLeft is read only then, so moves
        // made meanwhile are included.
        opening = Tweens.Sequence().Unscaled().Target(this).AppendInterval(OpeningDelay)
            .Append(Moves.Transform.ScaleTo(1, 0.3f).Ease(Ease.OutBack))
            .InsertCallback(OpeningDelay, () => Moves.CountUp(MovesLeft));
    }

    protected int MovesLeft => Contexts.game switch
    {
        { hasChallengeRemainingMoves: true } game => game.challengeRemainingMoves.Value,
        { hasChallengeRemainingMovesAndTime: true } game => game.challengeRemainingMovesAndTime.Moves,
        _ => 0,
    };

    public void OnAnyChallengeRemainingMoves(GameEntity entity, int value) => ShowMoves(value);

    public void OnAnyChallengeRemainingTime(GameEntity entity, float value) => ShowTime(value);

    public void OnAnyChallengeRemainingMovesAndTime(GameEntity entity, int moves, float time)
    {
        ShowMoves(moves);
        ShowTime(time);
    }

    void ShowMoves(int moves)
    {
        // Changes during the delay can be dropped, because the count-up reads the number afresh.
        if (Moves == null || opening is { IsActive: true, Elapsed: < OpeningDelay } || moves == Moves.Value) return;
        opening?.Complete();
        Moves.ChangeTo(moves);
    }

    void ShowTime(float seconds)
    {
        if (Time == null || (int)seconds == shownSeconds) return;
        // Fractions are cut off, so sounds come at most once per whole second. More time plays the
        // bonus sound; otherwise the warning starts when 10 is shown, at 10.9 but not at 11.0.
        if (shownSeconds >= 0 && (int)seconds > shownSeconds) CommonSounds.Bonus();
        else if (shownSeconds >= 0 && seconds < Hurry + 1) CommonSounds.Warning();
        Time.Show(shownSeconds = (int)seconds, animated: seconds < Hurry + 1);
    }
}
