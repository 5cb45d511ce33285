using System.Globalization;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>A leaf of the calendar. Today is free, a day that has passed costs a video, and one that is won is done.</summary>
public sealed class DailyChallengeEntry : Component
{
    public UiImage Leaf, Band;
    public UiLabel Weekday, DayLabel;
    public UiButton PlayButton, RePlayButton;

    /// <summary>One of these shows.</summary>
    public SceneObject Today, Tomorrow, PastDay, Completed;

    public void Init(DailyChallengeLevelData day, bool isUnlocked)
    {
        var number = day.Date.Day.ToString(CultureInfo.InvariantCulture);
        var (shown, color, caption) = isUnlocked ? (Today, Palette.Red, number)
            : DailyChallengeService.IsDayCompleted(day.Date) ? (Completed, Palette.Green, number)
            : DailyChallengeService.IsCurrentDay(day.Date) ? (Today, Palette.Red, "Today")
            : DailyChallengeService.IsTomorrow(day.Date) ? (Tomorrow, Palette.SoftInk, "Tomorrow")
            : (PastDay, Palette.Blue, number);

        SceneObject.Name = "Day " + number;
        shown.SetActive(true);
        (Leaf.Color, Band.Color) = (color.Pale(), color);
        Weekday.Text = day.Date.ToString(caption == number ? "ddd" : "ddd d", CultureInfo.InvariantCulture);
        DayLabel.Text = caption;
        PlayButton.AddClickListener(_ => LevelService.Enter(new DailyChallenge(day, isFree: true)));
        RePlayButton.AddClickListener(button =>
            button.ShowRewardedVideo(new("daily_challenge_play", ""), () => LevelService.Enter(new DailyChallenge(day, isFree: false))));
    }
}
