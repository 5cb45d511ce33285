using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Widgets;

/// <summary>A few words that say what the level waits for. They fade in, and take no clicks.</summary>
public sealed class Advice : Component
{
    const float Delay = 0.3f, Duration = 0.3f;

    public CanvasGroup Group;

    /// <summary>Seconds after which it goes again; without them it stays as long as it is due.</summary>
    public float? Stay;

    Tween? fade;

    protected override void OnEnabled()
    {
        fade?.Kill();
        Group.Alpha = 0;
        var showing = Tweens.Sequence().Target(this).Insert(Delay, Group.FadeTo(1, Duration));
        if (Stay is { } seconds) showing.Insert(Delay + seconds, Group.FadeTo(0, Duration));
        fade = showing;
    }
}

public static class AdviceLayout
{
    /// <param name="isDue">Asked in every frame.</param>
    /// <param name="stay">Seconds after which it goes, where it would cover blocks; none where the player needs it to go on.</param>
    public static Advice Advice(this Box box, string key, Func<bool> isDue, float? stay = null)
    {
        var card = box.Card(500, 150);
        card.Heading(key, 40).Size(440, 116).At(0.5f, 0.5f).Label.AutoSize = true;
        var advice = card.SceneObject.Add<Advice>().Named(key);
        advice.Stay = stay;
        advice.Group = card.SceneObject.Add<CanvasGroup>();
        advice.Group.BlocksRaycasts = false;
        card.SceneObject.SetActive(false);
        return advice.ShownWhile(isDue);
    }
}
