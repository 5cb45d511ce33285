using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>The cup of a day that was just won. Its stage covers the leaves and lets the month's bar be seen; then it flies to its leaf.</summary>
public sealed class DayWonView : Component
{
    const float Delay = 0.3f, Stay = 2.2f, Flight = 0.5f, Landed = 0.25f;

    public CanvasGroup Stage;
    public RewardReveal Reveal;

    /// <summary>Takes the place of the stage's cup, for it must not fade with the stage.</summary>
    public RectTransform FlyingCup;

    Tween? motion;

    public void Play(Transform leaf)
    {
        Stop();
        SceneObject.SetActive(true);
        Stage.Alpha = 1;
        Reveal.Play(Picture.Find("Trophy")!, texts => texts.DailyChallengeWon, Delay);
        motion = Tweens.After(Stay, () => FlyTo(leaf)).Unscaled().Target(this);
    }

    public void Stop()
    {
        motion?.Kill();
        Reveal.Clear();
        FlyingCup.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }

    void FlyTo(Transform leaf)
    {
        var from = Reveal.Icon.Transform.Position;
        Reveal.Icon.Transform.LocalScale = Vector3.Zero;
        FlyingCup.SceneObject.SetActive(true);
        (FlyingCup.Position, FlyingCup.LocalScale) = (from, Vector3.One);
        motion = Tweens.Sequence().Unscaled().Target(this)
            .Insert(0, Stage.FadeTo(0, Flight / 2))
            .Insert(0, Tweens.Run(0, 1, Flight, share => FlyingCup.Position = Vector3.Lerp(from, leaf.Position, share)).Ease(Ease.InOutSine))
            .Insert(0, FlyingCup.ScaleTo(Landed, Flight).Ease(Ease.InQuad))
            .OnComplete(Stop);
    }
}
