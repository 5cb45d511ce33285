/*
 * Plays one calendar day as a challenge and reports its start and end. Build publishes which day
 * is played before the level is built; after that the track methods report with the same day,
 * location and unlock type. Each way out, won, lost or given up, ends in GoOnAfterFail.
 */
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>One day of the calendar, played within moves and time. All its ends lead back to the calendar.</summary>
/// <param name="isFree">It cost no video.</param>
public sealed class DailyChallenge(DailyChallengeLevelData day, bool isFree) : ChallengeKind(SpecialLevels.DailyChallenge, ChallengeDifficulty.TimedWithMoves)
{
    /// <summary>
    /// Read when the challenge is made and kept, so start reports and metadata name the same
    /// opening place even if the menu's metadata changes later.
    /// </summary>
    readonly string location = Game.hasDailyChallengeMenuMetadata ? Game.dailyChallengeMenuMetadata.OpeningLocation : "";

    public DateOnly Date => day.Date;
    public override bool IsLostByLeaving => true;
    public override string FailPopup => "ChallengeFailPopup";

    protected override string File => day.Level;

    string UnlockType => isFree ? "progression" : "rewarded";
    string ReportedDate => FormattableString.Invariant($"{Date.Year}{Date.Month}{Date.Day}");

    /// <summary>
    /// Months count from 1 and the parts of the text from 0, so March asks for part 2.
    /// </summary>
    public override string Title(Localization texts) => texts.DailyChallengeTrial($"{Date.Day}", texts.PartOf("DailyChallenge.MonthsInDate", Date.Month - 1));

    public override void Build()
    {
        Game.ReplaceLastDailyChallengePlayedMetadata(Date.ToDateTime(TimeOnly.MinValue), location, UnlockType, day.LevelId);
        Game.ReplaceCurrentDailyChallengeLevel(day.Level, day.Difficulty);
        base.Build();
    }

    public override void TrackStart(string _) => Tracking.Instance.TrackDailyChallengeLevelStart(Report.Type, UnlockType, location, ReportedDate, day.LevelId);
    public override void TrackComplete() => TrackEnd(success: true);
    public override void TrackFail() => TrackEnd(success: false);

    public override void GiveUp(UiButtonBase button) => GoOnAfterFail();

    public override void GoOnAfterComplete()
    {
        // The flag is set before the calendar opens; it is all that sets a win apart from a loss
        // on the way back.
        Game.isDailyChallengeCompleted = true;
        GoOnAfterFail();
    }

    public override void GoOnAfterFail()
    {
        // The main track's level is started first, so that the calendar opens over it and not over
        // the finished day.
        LevelService.StartCurrentLevel();
        DailyChallengeService.OpenCalendar();
    }

    void TrackEnd(bool success) => Tracking.Instance.TrackDailyChallengeLevelFinished(Report.Type, day.LevelId, UnlockType, ReportedDate, success);
}
