using Dravik.Levels.Flow;
using Dravik.Meta.Skins;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Winter;

/// <summary>The calendar of December: a gift for each day up to the 25th, to be opened until the 26th.</summary>
public static class WinterEventService
{
    public const int Days = 25, LastDay = 26, December = 12;

    public static readonly Matcher<GameEntity> UnclaimedGiftsMatcher =
        GameMatcher.WinterEventDay.NoneOf(GameMatcher.WinterRewardClaimed, GameMatcher.Destroyed);

    static readonly PerRun<int> shiftedDays = new(() => 0);

    /// <summary>The player's date. Only debug options set it.</summary>
    public static DateOnly Date
    {
        get => Today.Local.AddDays(shiftedDays.Value);
        set => shiftedDays.Value = value.DayNumber - Today.Local.DayNumber;
    }

    public static bool IsWinterEventAvailable => Game.hasCompletedLevels && Config.WinterEventEnabled && LevelService.HasReached(Config.WinterEventMinLevel);

    /// <summary>There are none for somebody who has taken all of them, in whichever years.</summary>
    public static bool AreGiftsLeft => Game.GetGroup(UnclaimedGiftsMatcher).Count > 0;

    /// <summary>The player can visit the calendar today.</summary>
    public static bool IsOpen => IsWinterEventAvailable && IsClaimable(1);

    public static int ClaimableGifts
    {
        get
        {
            var count = 0;
            for (var day = 1; day <= Days; day++)
                if (CanBeOpened(day)) count++;
            return count;
        }
    }

    static GameContext Game => Contexts.sharedInstance.game;

    static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    /// <summary>Its time has come and isn't over, whether or not it is claimed.</summary>
    public static bool IsClaimable(int day) => Date is { Month: December, Day: <= LastDay and var today } && day <= today;

    /// <summary>The day's gift was taken, in whichever year: it doesn't come again.</summary>
    public static bool IsClaimed(int day) => Game.GetEntityWithWinterEventDay(day) is { isWinterRewardClaimed: true };

    public static bool CanBeOpened(int day) => Game.GetEntityWithWinterEventDay(day) is { } entity && UnclaimedGiftsMatcher.Matches(entity) && IsClaimable(day);

    /// <param name="location">Where it was asked for, as reports name it.</param>
    public static bool Start(string location) => LevelService.Enter(new WinterEventLevel(), location);

    public static WinterDayReward? GetReward(int day) => Array.Find(Config.WinterEventDayRewards, reward => reward.Day == day);

    /// <summary>The day's own skin, else one of its kind, else one of the pool: asking uses up today's try at that.</summary>
    public static SkinData? DrawSkin(int day)
    {
        if (GetReward(day) is { } reward)
        {
            if (Game.GetEntityWithSkinId(reward.SkinId) is { hasSkinData: true, isSkinUnlocked: false } named) return named.skinData.Value;
            if (SkinReward.FindNext(reward.UnlockType) is { } next) return next.skinData.Value;
        }
        if (Date.Month == December && Game.hasLastClaimedWinterDay && Game.lastClaimedWinterDay.Value == Date.Day) return null;
        Game.ReplaceLastClaimedWinterDay(Date.Day);
        return SkinReward.FindNext(Config.WinterRewardUnlockTypes)?.skinData.Value;
    }

    public static string GetWinterEventDate(Localization texts, int day)
    {
        var tens = day > 20 ? "2" : "";
        var ordinal = day switch
        {
            1 or 21 => tens + texts.WinterEventDate1st,
            2 or 22 => tens + texts.WinterEventDate2nd,
            3 or 23 => tens + texts.WinterEventDate3rd,
            _ => texts.WinterEventDateNth(day.ToText()),
        };
        return $"{ordinal} {texts.WinterEventDateOfDecember}";
    }
}
