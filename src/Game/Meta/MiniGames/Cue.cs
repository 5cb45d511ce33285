using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames;

/// <summary>A free-standing part of a popup that comes and goes again and again. A button takes clicks only while it is all there.</summary>
public sealed class Cue : Component
{
    public const float Duration = 0.5f;

    const float Depth = 50;

    public CanvasGroup Group;

    Vector2? rest;

    Vector2 Rest => rest ??= Rect.AnchoredPosition;

    public void Clear()
    {
        Allow(false);
        Group.Alpha = 0;
        SceneObject.SetActive(false);
    }

    public Sequence Show(bool fromAbove = false) => Tweens.Sequence()
        .AppendCallback(() => SceneObject.SetActive(true))
        .Append(Tweens.Run(0, 1, Duration, share =>
        {
            Group.Alpha = share;
            Rect.AnchoredPosition = Rest + new Vector2(0, (fromAbove ? Depth : -Depth) * (1 - share));
        }).Target(this))
        .AppendCallback(() => Allow(true));

    /// <summary>A button rests from the call on.</summary>
    public Sequence Hide()
    {
        Allow(false);
        return Tweens.Sequence().Append(Group.FadeTo(0, Duration)).AppendCallback(() => SceneObject.SetActive(false));
    }

    void Allow(bool takesClicks)
    {
        if (SceneObject.Get<UiButtonBase>() is { } button) button.IsInteractable = takesClicks;
    }
}

public static class Cues
{
    /// <summary>Stands so far from the middle of its box, and waits for its cue.</summary>
    public static T CuedAt<T>(this T part, float x, float y) where T : Component
    {
        part.SceneObject.Add<Cue>().Group = part.SceneObject.GetOrAdd<CanvasGroup>();
        return part.At(0.5f, 0.5f, x, y);
    }

    public static Cue Cue(this Component part) => part.SceneObject.Get<Cue>()!;
}
