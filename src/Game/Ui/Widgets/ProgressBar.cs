using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>A pill that fills from the left.</summary>
public sealed class ProgressBar : Component
{
    float value;
    Tween? motion;

    public UiImage Track;
    public UiImage Fill;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Place();
        }
    }

    /// <summary>Moves from where it stands.</summary>
    public Tween MoveTo(float end, float duration)
    {
        motion?.Kill();
        return motion = Tweens.To(() => Value, share => Value = share, Math.Clamp(end, 0, 1), duration).Target(this);
    }

    protected override void OnCreated() => Place();
    protected override void OnRectChanged() => Place();

    /// <summary>However little there is, it stays round.</summary>
    void Place()
    {
        var (length, height) = (Rect.LocalRect.Width, Rect.LocalRect.Height);
        Fill.SceneObject.SetActive(value > 0);
        Fill.Rect.SetRight(length - Math.Max(height, length * value));
    }
}
