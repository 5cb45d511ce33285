/*
 * Draws a month's wins as a bar with a marker and trophies. Show sets everything at once and must
 * come first, since it stores the month that AnimateNewProgress relies on; the latter then plays
 * the step to a new count. Each trophy keeps its state in its own scene objects.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>The wins of a month, on a bar from milestone to milestone.</summary>
public sealed class DailyChallengeMonthProgressionView : Component
{
    const float Delay = 1, Duration = 1;

    public UiLabel Month;
    public ProgressBar Bar;

    /// <summary>Moves along the bar, and says how many days are won.</summary>
    public Tag Marker;

    public DailyChallengeRewardStep[] Steps;

    DailyChallengeMonthData month;
    Tween? motion;

    /// <summary>
    /// The bar holds the value and the marker's anchor follows it, so the two can't drift apart
    /// while the tween runs.
    /// </summary>
    float Share
    {
        get => Bar.Value;
        set => Marker.Rect.AnchorMin = Marker.Rect.AnchorMax = new(Bar.Value = value, 0.5f);
    }

    public void Show(DailyChallengeMonthData month, int wins, int step)
    {
        // A motion still under way would go on to write the former month's count and share over
        // the new ones.
        motion?.Kill();
        (this.month, Share) = (month, month.ShareAt(wins));
        Month.Localize(texts => FormattableString.Invariant($"{texts.PartOf("DailyChallenge.Months", month.Month - 1)} {month.Year}"));
        Write(wins);
        for (var i = 0; i < Steps.Length; i++)
            Steps[i].Init(month.RewardSteps[i], isLast: i == Steps.Length - 1, IsReached(i, wins, step));
    }

    /// <summary>
    /// After a second's wait the number and new trophies change together, then the bar glides for
    /// another second. Unscaled time keeps it moving while the game's time stands still.
    /// </summary>
    public void AnimateNewProgress(int wins, int step) => motion = Tweens.Sequence().Unscaled().Target(this)
        .AppendInterval(Delay)
        .AppendCallback(() =>
        {
            Write(wins);
            // Trophies already won are skipped, so they neither leap nor sound again.
            foreach (var reached in Steps.Where((milestone, i) => !milestone.IsUnlocked && IsReached(i, wins, step))) reached.Unlock();
        })
        .Append(Tweens.To(() => Share, share => Share = share, month.ShareAt(wins), Duration).Ease(Ease.OutSine));

    /// <summary>
    /// The last milestone asks for the exact count of the whole month; the others go by index, so
    /// step 1 reaches milestones 0 and 1, and -1 none.
    /// </summary>
    bool IsReached(int milestone, int wins, int step) => milestone == Steps.Length - 1 ? wins == month.RewardSteps[^1] : milestone <= step;

    void Write(int wins) => Marker.Show(wins.ToText());
}

/// <summary>A point on the bar with its trophy, which is a shadow until it is won.</summary>
public sealed class DailyChallengeRewardStep : Component
{
    public SceneObject Locked, Won;
    public UiImage Point;
    public UiLabel Wins;

    Tween? leap;

    public bool IsUnlocked => Won.ActiveSelf;

    public void Init(int wins, bool isLast, bool isUnlocked)
    {
        // Completing, not killing, an unfinished leap brings the trophy to full size before it is
        // used again.
        leap?.Complete();
        Wins.Localize(texts => isLast ? texts.DailyChallengeWinAll($"{wins}") : $"{wins}");
        Show(isUnlocked);
    }

    public void Unlock()
    {
        Show(true);
        Won.Transform.LocalScale = new(0.4f);
        leap = Won.Transform.ScaleTo(1, 0.9f).Ease(Ease.OutElastic).Unscaled();
        Contexts.sharedInstance.audio.CreateAppAudio(Contexts.sharedInstance.config.level.LevelCompleteConfettiSfx);
    }

    void Show(bool isUnlocked)
    {
        Won.SetActive(isUnlocked);
        Locked.SetActive(!isUnlocked);
        Point.Color = isUnlocked ? Palette.Yellow : Palette.Track;
    }
}
