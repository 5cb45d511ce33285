/*
 * Shows the remaining count of each objective colour. ShowAll walks the level's list and reads the
 * live counts, while Show updates one colour and creates its counter the first time. Counters line
 * up in the order they are created, so ShowAll has to run before single updates to keep the
 * level's order.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

/// <summary>A counter for each objective of the running level, in the level's order.</summary>
public sealed class ColorObjectivesView : Component
{
    readonly Dictionary<Color, ObjectiveColorUiElement> counters = [];

    public void ShowAll(GameContext game)
    {
        foreach (var (name, _) in ColorKind.Running?.Data.ObjectiveDatas ?? [])
            if (game.GetEntityWithColorObjective(ColoredModeService.Config.GetColor(name).Color) is { colorObjective: var left }) Show(left.Color, left.Count);
    }

    public void Show(Color color, int count)
    {
        if (!counters.TryGetValue(color, out var counter)) counters[color] = counter = new Box(SceneObject, Surface.Card).ObjectiveCounter(color);
        counter.SetLeftCount(count);
    }
}

/// <summary>How many blocks of a colour still have to leave; then a tick.</summary>
public sealed class ObjectiveColorUiElement : Component
{
    const float PunchAmount = 0.2f, PunchDuration = 0.15f;

    public UiLabel CountText;
    public UiImage CompleteMark;

    Tween? bounce;
    bool isComplete;

    public void SetLeftCount(int count)
    {
        // Completion is final: nothing resets it, so a counter can't serve a second level.
        if (isComplete) return;

        isComplete = count < 1;
        CountText.Text = count.ToText();
        CountText.SceneObject.SetActive(!isComplete);
        CompleteMark.SceneObject.SetActive(isComplete);
        // Ends the last bounce at its resting scale; otherwise a quick second count would start
        // from a swollen one.
        bounce?.Complete();
        bounce = Transform.PunchScale(new(PunchAmount), PunchDuration, 1, 1);
    }
}
