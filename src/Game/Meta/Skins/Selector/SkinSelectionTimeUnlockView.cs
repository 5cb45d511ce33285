/*
 * Counts down to the unlock time of a locked skin. Update writes the label only; it doesn't unlock
 * the skin.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Opens after a while, counted down by the second.</summary>
public sealed class SkinSelectionTimeUnlockView : SkinSelectionBase, IUpdated
{
    public UiLabel RemainingTime;

    long secondsShown = -1;

    public void Update()
    {
        if (LinkedEntity is not { isEnabled: true, hasSkinUnlockTime: true, isSkinUnlocked: false } skin) return;
        // Whole seconds, the rest cut off: 59.9 s left gives 59. The label is rewritten only when
        // this number changes, not at each update.
        var seconds = (skin.skinUnlockTime.Value - Clock.UtcNow).Ticks / TimeSpan.TicksPerSecond;
        if (seconds == secondsShown) return;
        secondsShown = seconds;
        Write(TimeService.Instance.GetReadableTimeSpan(Clock.UtcNow, skin.skinUnlockTime.Value));
    }

    void Write(string time) => RemainingTime.Localize(texts => texts.Time(time));
}
