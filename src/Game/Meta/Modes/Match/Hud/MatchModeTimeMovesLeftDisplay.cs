/*
 * The display keeps two numbers: last is the newest value it was given, and shown is what the
 * label says. They may differ while awaitsReward is set. Without it, Show writes each value and
 * starts or stops the warning pulse. After AwaitReward it lets through single steps down and
 * nothing else, until CountUp raises the label one by one to last and ends the wait.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Hud;

/// <summary>What is left of the game. It pulses near the end, and keeps a reward to itself until that has flown in.</summary>
public sealed class MatchModeTimeMovesLeftDisplay : Component
{
    public UiLabel Label;
    public UiImage Background;

    Tween? warning, countUp;
    /// <summary>
    /// -1 differs from any count of zero or more, so the first one is written, and without a
    /// warning sound, as it isn't lower.
    /// </summary>
    int shown = -1, last;
    bool awaitsReward;

    public bool IsWarning => warning is { IsActive: true };

    static MatchModeConfig Config => MatchModeService.Config;

    public void Show(int value)
    {
        // With 8 on show, a reward of 10 brings the value 18 and the label stays at 8. The next
        // value, 17, is one below the last, so the label goes to 7. AwaitReward must be called
        // before the raised value comes, or it would be written at once.
        if (!awaitsReward)
        {
            Write(value);
            if (value > Config.SecondsMovesToTriggerWarningAnimation) StopWarning();
            else if (!IsWarning) Warn();
        }
        else if (value == last - 1 && shown > 0) Write(shown - 1);
        last = value;
    }

    /// <summary>From now on it only counts down.</summary>
    public void AwaitReward() => awaitsReward = true;

    public void CountUp()
    {
        // A count that is running needs no second one, as Step compares with last anew each time.
        if (countUp is { IsActive: true }) return;
        // The pulse scales the same transform as the count does.
        StopWarning();
        countUp = Resize(Config.TimeMovesLeftAnimationScaleMultiplier).OnComplete(Step);
    }

    void Step()
    {
        if (last > shown)
        {
            Write(shown + 1);
            countUp = Tweens.Sequence().AppendInterval(Config.TimeMovesLeftCountUpInterval).Target(this).OnComplete(Step);
            return;
        }
        countUp = Resize(1).OnComplete(() =>
        {
            // Cleared before Show, which would otherwise skip the check for the warning.
            awaitsReward = false;
            Show(last);
        });
    }

    Tween Resize(float scale) => Transform.ScaleTo(scale, Config.TimeMovesLeftAnimationTime).Ease(Ease.OutSine);

    void Write(int value)
    {
        if (value == shown) return;
        // The sound belongs to the way down; counting up through the same range is silent.
        if (value < shown && value <= Config.SecondsMovesToTriggerWarningAnimation) CommonSounds.Warning();
        shown = value;
        WriteText(value);
    }

    void WriteText(int value)
    {
        if (Config.IsTimerVariant) Label.Text = MatchModeService.SecondsToClock(value);
        else Label.Localize(texts => texts.MatchModeMovesLeft($"{value}"));
    }

    void Warn() => warning = Tweens.Sequence().Target(this)
        .Append(Transform.ScaleTo(Config.TimeMovesLeftAnimationScaleMultiplier, Config.WarningAnimationInTime).Ease(Ease.OutSine))
        .Join(Background.Image.ColorTo(Config.WarningBackgroundColor, Config.WarningAnimationInTime).Ease(Ease.OutSine))
        .Append(Transform.ScaleTo(1, Config.WarningAnimationOutTime).Ease(Ease.InSine))
        .Join(Background.Image.ColorTo(Palette.White, Config.WarningAnimationOutTime).Ease(Ease.InSine))
        .Loops(-1, LoopType.Restart);

    void StopWarning()
    {
        if (!IsWarning) return;
        // The pulse may stop at any point, so scale and colour are put back by hand.
        warning!.Kill();
        (Transform.LocalScale, Background.Color) = (Vector3.One, Palette.White);
    }
}
