using Dravik.Ecs;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Play;

/// <summary>
/// A careless and curious player over days and seasons, on a machine that quits and kills the game at any frame. It fails on an
/// error, a reward that is lost or paid twice, a level that is left out, and a state that the player can't get out of.
/// </summary>
sealed class Journey : IDisposable
{
    /// <summary>The file follows the game within a second.</summary>
    const int UnwrittenFrames = 60;

    readonly string setUp;
    readonly Random random = new(SeededAttribute.NextSeed());
    readonly Itinerary itinerary;
    readonly Errands errands;
    readonly Ledger ledger = new();
    readonly Supplies supplies;
    readonly Milestones milestones = new();
    int? framesToLastWrite;
    int exploring;
    bool isWatched;

    public Journey(string setUp, int from, int levelsAtAStop)
    {
        (this.setUp, itinerary, supplies) = (setUp, new(random, levelsAtAStop), new(Met));
        Setup = SetUps.Named(setUp) with { Level = from, Date = Itinerary.Start };
        Game = GameHost.Start(Setup, Answer);
        (Player, errands) = (new(Game, random), new(Game, random));
        Game.AfterFrame += AfterFrame;
        Arrive();
    }

    public GameSetup Setup { get; }

    public GameHost Game { get; }

    public AutoPlayer Player { get; }

    public Sightings Met { get; } = new();

    /// <summary>Off: one process runs all the way, and sleeps while the player is gone.</summary>
    public bool IsInterrupted { get; set; } = true;

    public event Action? AfterAct;

    public void Win(int levels)
    {
        try
        {
            for (var goal = milestones.LevelsWon + levels; milestones.LevelsWon < goal;) Visit(goal);
        }
        catch (Exception error)
        {
            throw Player.Failure($"{setUp}, {Clock.UtcNow:s}, {LevelService.Kind}", error);
        }
    }

    /// <summary>Plays on, uninterrupted, until the blocks of a main level stand and nothing lies over them.</summary>
    public void Settle()
    {
        (Game.Host.HasNetwork, framesToLastWrite, IsInterrupted) = (true, null, false);
        Player.PlayUntil(() => LevelService.IsOnMainTrack && !LevelService.IsOver && !AutoPlayer.MustWait && !ModalService.HasAnyModalUi && GameHost.Blocks.Length > 10, 20_000);
    }

    public void Dispose() => Game.Dispose();

    public override string ToString() => $"{setUp}: {milestones.LevelsWon} levels, {ledger.DebtCount} debts, until {Clock.UtcNow:d}\n{Met}";

    void Visit(int goal)
    {
        // A start would cure what is stuck before it shows.
        for (var acts = random.Next(20, 1200); (acts > 0 && !itinerary.IsTimeToMoveOn(milestones.LevelsWon) || milestones.IsInDoubt) && isWatched; acts--)
        {
            if (milestones.LevelsWon >= goal) return;
            Act();
        }
        var absence = itinerary.NextAbsence(milestones.LevelsWon);
        if (IsInterrupted || Game.Host.IsQuitting) StartAgain(absence);
        else Game.ShiftClock(absence);
    }

    void Act()
    {
        if (random.Next(Game.Host.HasNetwork ? 1500 : 100) == 0) Game.Host.HasNetwork = !Game.Host.HasNetwork;
        if (random.Next(GameHost.Contexts.gameState.isPause ? 12 : 250) == 0) exploring = random.Next(1, 12);
        if (exploring-- > 0) Player.Explore();
        else if (errands.Choose() is var (what, run)) Player.Note(what, run);
        else Player.Act();
        if (!isWatched) return;
        milestones.CheckAct();
        AfterAct?.Invoke();
    }

    void StartAgain(TimeSpan absence)
    {
        if (isWatched && random.Next(3) == 0) framesToLastWrite = random.Next(UnwrittenFrames);
        while (isWatched && framesToLastWrite != null) Act();
        // The game gives a win these frames before it quits, but then nobody would be looking on.
        if (isWatched && (LevelEndCoins.AreYetToBeOwed || !LevelService.IsOnMainTrack)) Game.Frames(3);
        var how = isWatched || Game.Host.IsQuitting ? "quit" : "kill";
        Met.Note(how);
        foreach (var address in Game.Host.OpenedAddresses) Met.Note(address.Host);
        if (setUp == SetUps.Shipped) Assert.Empty(Game.Host.OpenedAddresses);
        (isWatched, framesToLastWrite) = (false, null);
        if (how == "kill") Game.Frames(random.Next(UnwrittenFrames));

        Player.Note($"{how}s, and is back after {absence}", () => Game.Restart(absence));
        ledger.CheckStart(hasTimePassed: absence != TimeSpan.Zero);
        supplies.CheckStart();
        milestones.CheckStart();
        Arrive();
    }

    void Arrive()
    {
        if (setUp == SetUps.Ads) SetUps.NameSocialPage();
        ledger.Open();
        supplies.Open();
        milestones.Open();
        Met.Watch();
        isWatched = true;
    }

    void Answer(GameHost starting)
    {
        foreach (var modal in GameHost.Contexts.game.GetGroup(GameMatcher.ModalCategory.AllOf(GameMatcher.View))) Met.Note(modal.view.Value.sceneObject.Name);
        new AutoPlayer(starting, random).ClickButton();
    }

    /// <summary>Many kills are aimed at the frames in which a reward changes hands.</summary>
    void AfterFrame()
    {
        isWatched &= !Game.Host.IsQuitting;
        if (!isWatched) return;
        ledger.CheckFrame();
        supplies.CheckFrame();
        milestones.CheckFrame();
        if (IsInterrupted && (ledger.HasMoved && random.Next(20) == 0 || supplies.HaveMoved && random.Next(4) == 0)) framesToLastWrite ??= random.Next(2) * random.Next(4);
        if (framesToLastWrite-- != 0) return;
        GameHost.WriteForTheLastTime();
        isWatched = false;
    }
}
