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
    /// <param name="descriptionKey">What it says in place of the countdown while it is marked.</param>
    /// <param name="setInactiveOnUnavailable">Off: while the calendar is locked the tile stands there, blank and out of use.</param>
    public static TileButton DailyChallengesTile(this Box tiles, string openingLocation, string? descriptionKey = null, bool setInactiveOnUnavailable = true)
    {
        var tile = tiles.MenuTile("Calendar", Palette.Red, "Dravik.MainMenuButton.Title.Daily").Named(nameof(DailyChallengesButton));
        if (descriptionKey != null)
            Box.On(tile.Face).Tag(Palette.Red, height: 46).Hanging(0.5f, 1, 0, -4).Named("Description")
                .ShownWhile(IsWaiting).Label.LocalizeTextKey = descriptionKey;
        if (setInactiveOnUnavailable) tile.ShownWhile(IsOpen);
        else tile.Watch(() => tile.Icon.SceneObject.SetActive(tile.UiElement.IsEnabled = IsOpen()));
        return tile.MarkedWhile(IsWaiting)
            .Counting(() => IsOpen() && !IsWaiting() ? DailyChallengeService.TimeUntilMidNight() : null, UntilMidnight)
            .Clicking(() =>
            {
                Game.ReplaceDailyChallengeMenuMetadata(openingLocation);
                DailyChallengeService.OpenCalendar();
            });
    }

    static bool IsOpen() => DailyChallengeService.AreDailyChallengesUnlocked();

    static bool IsWaiting() => IsOpen() && Game.isDailyChallengeNotification;
}
