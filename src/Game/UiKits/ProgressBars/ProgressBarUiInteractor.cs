/*
 * Animates a progress bar and its text, and fades the whole in and out. Both ways of setting
 * progress skip a repeated target, then let Move build a sequence that starts from the bar's
 * present value. Fading and progress have a slot each, while percentages and totals share the
 * progress slot.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Animation;
using Dravik.Util.Tweening;
using static System.FormattableString;

namespace Dravik.UiKits.ProgressBars;

sealed class ProgressBarUiInteractor(SceneObject pivot, ProgressBar bar, UiLabel label, ProgressBarUiTweenConfiguration timings) : IProgressBarUiInteractor
{
    readonly TweenSlot fade = new(), progress = new();
    /// <summary>
    /// Null until the first call of that kind, so even a first target of 0 is played.
    /// </summary>
    int? lastPercentage, lastCurrent;

    public Task SetVisible(bool visible, bool instantly, CancellationToken cancellation)
    {
        // Activation comes before the fade in and deactivation after the fade out, or the fade
        // would not be seen.
        var sequence = Tweens.Sequence().Target(pivot);
        if (visible) sequence.AppendSceneObjectSetActive(pivot, true).Append(timings.ShowFade.Build(pivot.FadeTo));
        else sequence.Append(timings.HideFade.Build(pivot.FadeTo)).AppendSceneObjectSetActive(pivot, false);
        return fade.Play(sequence, instantly, cancellation);
    }

    public Task SetProgressNormalized(float progressNormalized, bool instantly, CancellationToken cancellation = default) =>
        SetProgressNormalized(progressNormalized, 1, instantly, cancellation);

    public Task SetProgressNormalized(float progressNormalized, float durationMultiplier, bool instantly, CancellationToken cancellation = default)
    {
        // Targets are compared in whole percent: after 0.534, a call with 0.537 is again 53 and
        // does nothing.
        var percentage = Whole(progressNormalized, 100);
        if (percentage == lastPercentage) return Task.CompletedTask;
        lastPercentage = percentage;
        return progress.Play(Move(progressNormalized, durationMultiplier, percentage, 100, count => Invariant($"{count}%")), instantly, cancellation);
    }

    public Task SetProgressFromTotal(int current, int total, bool instantly, CancellationToken cancellation = default)
    {
        if (current == lastCurrent) return Task.CompletedTask;
        lastCurrent = current;
        return progress.Play(Move(current.GetNormalizedFactor(total), 1, current, total, count => Invariant($"{count}/{total}")), instantly, cancellation);
    }

    Sequence Move(float share, float durationMultiplier, int endCount, int total, Func<long, string> text)
    {
        var points = Math.Abs(Whole(share, 100) - Whole(bar.Value, 100));
        // By default, 0.2 to 0.5 is 30 points and takes 0.3 seconds; 90 points would take 0.9 but
        // are capped at 0.6. The multiplier comes after the cap and can exceed it.
        var duration = Math.Min(points * timings.DurationPerPercentageProgress, timings.MaxTotalDurationPerPercentageProgress) * durationMultiplier;
        // The text starts at the count the bar shows now: 5 for a half-full bar and a total of 10.
        var startCount = Whole(bar.Value, total);
        return Tweens.Sequence().Target(bar)
            .Append(Tweens.Run(bar.Value, share, duration, value => bar.Value = value))
            .Join(Tweens.Run(0, 1, duration, way => label.Text = text((long)Math.Round(double.Lerp(startCount, endCount, way)))));
    }

    /// <summary>Rounds down, but not 0.53, which as a float lies just below that.</summary>
    static int Whole(float share, int total) => (int)Math.Floor((double)share * total + 0.0001);
}
