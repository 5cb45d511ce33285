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

    Tween? fade;

    protected override void OnEnabled()
    {
        fade?.Kill();
        Group.Alpha = 0;
        fade = Group.FadeTo(1, Duration).Delay(Delay);
    }
}

public static class AdviceLayout
{
    /// <param name="isDue">Asked in every frame.</param>
    public static Advice Advice(this Box box, string key, Func<bool> isDue)
    {
        var card = box.Card(500, 150);
        card.Heading(key, 40).Size(440, 116).At(0.5f, 0.5f).Label.AutoSize = true;
        var advice = card.SceneObject.Add<Advice>().Named(key);
        advice.Group = card.SceneObject.Add<CanvasGroup>();
        advice.Group.BlocksRaycasts = false;
        card.SceneObject.SetActive(false);
        return advice.ShownWhile(isDue);
    }
}
