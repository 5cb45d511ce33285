using Dravik.Meta.Events.Race;

namespace Dravik.Tools.Gallery;

static class RaceSamples
{
    static Sample RaceOffer => Racing(DailyRaceService.StartPopup, milestones: 0, hours: 0);

    static Sample RaceOfferWithDifficulties => Racing(DailyRaceService.DifficultiesPopup, milestones: 0, hours: 0);

    static Sample RaceBar => Racing(null, milestones: 5, hours: 1.3);

    static Sample RaceBarAtStart => Racing(null, milestones: 0, hours: 0);

    static Sample RaceBarBesideChestKeys => Racing(null, milestones: 5, hours: 1.3) with
    {
        With = ["Race", "Rank", "ChestGame"],
        Stored = new() { ["ChestGame.CollectedKeys"] = 2 },
        Then = visit => visit.Game.CreateEntity().AddChestGameKeyCollectedEvent(visit.Game.levelBounds.Value.Center),
        Seconds = 2.8f,
    };

    static Sample RaceStandings => Racing(DailyRaceService.DetailPopup, milestones: 5, hours: 1.3);

    static Sample RaceTimeUp => Racing(DailyRaceService.DetailPopup, milestones: 5, hours: 24);

    static Sample RaceWon => Racing(null, milestones: 10, hours: 1) with { Seconds = 1.8f };

    static Sample RaceSecond => Racing(null, milestones: 5, hours: 0) with
    {
        Config = new() { ["Dravik Daily Race Config.DailyRaceNpcSpeed"] = "1,0.1,0.1,0.1" },
        Then = RunOut,
    };

    static Sample RaceLost => Racing(null, milestones: 1, hours: 0) with { Then = RunOut };

    static void RunOut(Visit visit)
    {
        visit.Date.Date += DailyRaceService.Duration;
        visit.Frames(1);
        DailyRaceService.UpdateDailyRaceStatus();
    }

    static Sample Racing(string? view, int milestones, double hours) => new(view)
    {
        Level = 40,
        With = ["Race", "Rank"],
        Before = visit =>
        {
            DailyRaceService.StartDailyRace(difficulty: 2);
            visit.Date.Date += TimeSpan.FromHours(hours);
            visit.Frames(1);
            DailyRaceService.Advance(milestones);
        },
    };
}
