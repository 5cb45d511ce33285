using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Tutorial;

/// <summary>A pointer in front of the blocks that shows a tap, or how to drag the shape around.</summary>
public sealed class TutorialView : EngineView, ILateUpdated, IAnyTutorialSwipeListener, IAnyTutorialSwipeRemovedListener
{
    /// <summary>Its size on a level that fills the screen's width.</summary>
    const float Size = 0.3f;
    const float FadeDuration = 0.15f;

    /// <summary>From the middle of a face, in blocks: the pointer leaves its arrow to be read.</summary>
    static readonly Vector3 besideTheArrow = new(0.24f, -0.24f, 0);

    /// <summary>The share of a face's width that the slant must leave for that. On a narrower one the pointer moves inwards.</summary>
    const float WideEnough = 0.75f;

    public SceneObject Infinity;
    public SpriteRenderer Hand;
    public Picture FingerUp;
    public Picture FingerDown;

    /// <summary>Points of the path a second.</summary>
    public float Speed = 3;
    public Ease PathEase = Tween.DefaultEase;

    /// <summary>A curve joins the points, not straight lines.</summary>
    public bool IsPathSmooth = true;

    Tween? gesture, fade;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Hand.Color = Color.White.WithAlpha(0);
        entity.AddAnyTutorialSwipeListener(this);
        entity.AddAnyTutorialSwipeRemovedListener(this);
        if (contexts.game.hasTutorialSwipe) OnAnyTutorialSwipe(entity, contexts.game.tutorialSwipe.Points);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        gesture?.Kill();
        fade?.Kill();
        base.OnDestroyed(entity);
    }

    public void LateUpdate()
    {
        if (Contexts is not { game.hasCamera: true }) return;
        var camera = Contexts.game.camera.Value.Transform;
        Transform.Rotation = camera.Rotation;
        var sight = Vector3.Normalize(Transform.Position - camera.Position);
        if (!Contexts.game.hasTutorialSwipe || !Collisions.Raycast(new(camera.Position, sight), out var face)) return;
        var room = MathF.Min(1, Vector3.Dot(face.Normal, -sight) / WideEnough);
        Hand.Transform.Parent!.LocalPosition = besideTheArrow * room * room / Transform.LocalScale.X;
    }

    public void OnAnyTutorialSwipe(GameEntity entity, Vector3[] points)
    {
        var bounds = Contexts.game.levelBounds.Value;
        Transform.LocalScale = new(bounds.Size.X * Size);
        Infinity.SetActive(points.Length == 0);
        if (points.Length == 0)
        {
            FadeOut();
            Transform.Position = bounds.Center;
            return;
        }
        fade?.Kill();
        gesture?.Kill();
        Transform.Position = points[0];
        gesture = Gesture(points);
    }

    public void OnAnyTutorialSwipeRemoved(GameEntity entity)
    {
        Infinity.SetActive(false);
        FadeOut();
    }

    void FadeOut()
    {
        gesture?.Kill();
        fade?.Kill();
        fade = Fade(0, FadeDuration);
    }

    Tween Gesture(Vector3[] points)
    {
        var hand = Hand.Transform.Parent!;
        hand.LocalScale = Vector3.One;
        Hand.Picture = FingerUp;
        return Tweens.Sequence()
            .AppendInterval(0.5f)
            .Append(Fade(1, 0.2f))
            .AppendInterval(0.1f)
            .AppendCallback(() => Hand.Picture = FingerDown)
            .Append(hand.ScaleTo(0.85f, 0.1f))
            .AppendInterval(0.1f)
            .Append(Transform.PathTo(points, points.Length / Speed, IsPathSmooth).Ease(PathEase))
            .AppendInterval(0.1f)
            .AppendCallback(() => Hand.Picture = FingerUp)
            .Append(hand.ScaleTo(1, 0.1f))
            .AppendInterval(0.1f)
            .Append(Fade(0, 0.2f))
            .Loops(-1);
    }

    Tween Fade(float alpha, float duration) =>
        Tweens.To(() => Hand.Color.A, value => Hand.Color = Color.White.WithAlpha(value), alpha, duration).Target(this);
}
