using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

public static class DailyChallengesButton
{
    /// <summary>"7h 4m 12s".</summary>
    public static CountdownFormat UntilMidnight { get; } =
        CountdownFormat.BySecond(left => FormattableString.Invariant($"{(int)left.TotalHours}h {left.Minutes}m {left.Seconds}s"));

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The way to the calendar. It is marked until today's challenge is won, and counts down to the next from then on.</summary>
    /// <param name="openingLocation">Where it stands, as reports name it.</param>
    public static TileButton DailyChallengesTile(this Box tiles, string openingLocation) =>
        tiles.MenuTile("Calendar", Palette.Red, "Dravik.MainMenuButton.Title.Daily").Named(nameof(DailyChallengesButton))
            .MarkedWhile(() => Game.isDailyChallengeNotification)
            .Counting(() => Game.isDailyChallengeNotification ? null : DailyChallengeService.TimeUntilMidNight(), UntilMidnight)
            .ShownWhile(DailyChallengeService.AreDailyChallengesUnlocked)
            .Clicking(() =>
            {
                Game.ReplaceDailyChallengeMenuMetadata(openingLocation);
                DailyChallengeService.OpenCalendar();
            });
}
