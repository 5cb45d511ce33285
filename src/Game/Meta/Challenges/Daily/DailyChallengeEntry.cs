/*
 * Shows one day as a calendar leaf and starts its challenge. Init picks look, colour and wording
 * from the day's status, makes the matching foot, and ties the foot's button, if it has one, to a
 * free start or to a rewarded video.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>A leaf of the calendar. Today is free, a day that has passed costs a video, and one that is won is done.</summary>
public sealed class DailyChallengeEntry : Component
{
    public UiImage Leaf, Band;
    public UiLabel Weekday, DayLabel;

    /// <summary>What stands under the number; a leaf makes the one that it needs.</summary>
    public Blueprint Today, Tomorrow, PastDay, Completed;

    public DateOnly Date { get; private set; }

    public void Init(DailyChallengeLevelData day, bool isUnlocked)
    {
        Date = day.Date;
        var number = day.Date.Day.ToText();
        // The order decides: an unlocked day comes first, and a won day comes before today, so
        // today's leaf turns green once it is won.
        var (shown, color, nameKey) = isUnlocked ? (Today, Palette.Red, null)
            : DailyChallengeService.IsDayCompleted(day.Date) ? (Completed, Palette.Green, null)
            : DailyChallengeService.IsCurrentDay(day.Date) ? (Today, Palette.Red, Localization.KeyDailyChallengeToday)
            : DailyChallengeService.IsTomorrow(day.Date) ? (Tomorrow, Palette.SoftInk, Localization.KeyDailyChallengeTomorrow)
            : (PastDay, Palette.Blue, (string?)null);

        SceneObject.Name = "Day " + number;
        (Leaf.Color, Band.Color) = (color.Pale(), color);
        // When a word such as "today" takes the place of the number, the number moves up beside
        // the weekday, so the date stays readable.
        Weekday.Localize(texts => texts.PartOf("DailyChallenge.Weekdays", (int)day.Date.DayOfWeek) + (nameKey == null ? "" : " " + number));
        DayLabel.Localize(texts => nameKey == null ? number : texts[nameKey]);

        var foot = shown.Instantiate(Transform);
        foot.Name = shown.Name;
        foot.GetInChildren<UiButton>()?.AddClickListener(button =>
        {
            // The chosen foot also decides the price: an unlocked day shares the foot of today and
            // is therefore free as well. Other days hand their start to the video call.
            if (shown == Today) Play(isFree: true);
            else button.ShowRewardedVideo(new("daily_challenge_play", ""), () => Play(isFree: false));
        });

        void Play(bool isFree) => LevelService.Enter(new DailyChallenge(day, isFree));
    }
}
