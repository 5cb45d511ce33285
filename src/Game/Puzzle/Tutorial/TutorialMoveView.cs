using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.Tutorial;

/// <summary>Something that glides along a figure eight on its side.</summary>
public sealed class TutorialMoveView : Component
{
    /// <summary>For each picture, one after another.</summary>
    const float FadeDuration = 0.4f;

    public Vector2 Box;
    public Transform Child;

    /// <summary>Seconds for one figure.</summary>
    public float Duration = 2;

    Tween? fade, move;

    protected override void OnEnabled()
    {
        SetInfinityPosition(0);
        var fadeIn = Tweens.Sequence();
        foreach (var picture in SceneObject.GetAllInChildren<SpriteRenderer>())
        {
            picture.Color = picture.Color.WithAlpha(0);
            fadeIn.Append(picture.FadeTo(1, FadeDuration));
        }
        fade = fadeIn;
        move = Tweens.Run(0, 1, Duration, SetInfinityPosition).Ease(Ease.Linear).Loops(-1);
    }

    protected override void OnDisabled()
    {
        fade?.Kill();
        move?.Kill();
    }

    /// <param name="time">From 0 to 1 once around.</param>
    public void SetInfinityPosition(float time)
    {
        var (x, y) = (MathF.Cos(MathF.Tau * time), MathF.Sin(2 * MathF.Tau * time));
        Child.LocalPosition = new(x * Box.X / 2, y * Box.Y / 2, 0);
    }
}
