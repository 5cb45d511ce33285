/*
 * Poses the list of challenges, the life store, and challenges being played, won and lost. List
 * writes progress into the entries before the screen opens, while Playing enters a challenge in
 * Then, through Enter, and passes on to the sample's own step. Many samples copy another and
 * change a member, which replaces it whole: a new Then drops the copied one instead of following
 * it.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Lives;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Tools.Gallery;

static class ChallengeSamples
{
    static Sample MenuWithChallenges => new() { Then = visit => visit.Click("PauseButton") };

    static Sample MenuOverChallenge => Playing(ChallengeDifficulty.Normal, visit =>
    {
        visit.Click("PauseButton");
        visit.Seconds(2);
        ModalService.CloseAllPopups();
    }) with
    {
        Level = 50,
        Date = new(2026, 12, 5),
        With = ["Endless", "Colors", "Winter", "Jigsaws"],
    };

    static Sample ChallengesPreview => List(wins: 1) with { Level = 17, Coins = 10 };

    static Sample ChallengesTooltip => ChallengesPreview with { Then = visit => visit.Click("UnlockButton"), Seconds = 0.6f };

    static Sample ChallengesGroups => List(wins: 12);

    static Sample ChallengesGroup => List(wins: 12) with { Then = visit => visit.Click("Group 2") };

    static Sample ChallengesLocked => ChallengesPreview with { Then = visit => visit.Click("MemoryTab") };

    static Sample ChallengesTimed => List(wins: 4) with { Then = visit => visit.Click("TimedTab") };

    static Sample ChallengesTimedGroup => List(wins: 4) with
    {
        Then = visit =>
        {
            visit.Click("TimedTab");
            // The tab has to switch first; clicked at once, "Group 1" could still be the one of
            // the list shown before.
            visit.Seconds(0.2);
            visit.Click("Group 1");
        },
    };

    /// <summary>
    /// Written without new, this adds to the dictionary the sample already has.
    /// </summary>
    static Sample LifeStore => new(LifeService.StorePopup) { Stored = { [ChallengesService.LifeKey] = 2 } };

    static Sample LifeStoreWithProduct => LifeStore with { Config = new() { ["App.ScriptableProducts"] = new[] { new { Kind = "Life", ProductName = "life", StoreId = "life" } } } };

    static Sample ChallengeOffer => new("Dravik LevelCompleteChallengeOfferPopup") { Level = 51, With = ["Challenges"] };

    static Sample ChallengeMoves => Playing(ChallengeDifficulty.Normal, visit => visit.Game.ReplaceChallengeRemainingMoves(3));

    static Sample ChallengeTime => Playing(ChallengeDifficulty.Timed, _ => { });

    static Sample ChallengeLost => Playing(ChallengeDifficulty.Normal, visit =>
    {
        // Leaves four blocks, so the level isn't cleared when the moves run out on the next line.
        // ToArray takes a snapshot, because closing blocks changes the group being walked.
        foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher).Skip(4).ToArray()) block.Close();
        visit.Game.ReplaceChallengeRemainingMoves(0);
    });

    /// <summary>
    /// Enters the challenge in Before, so that it is running when the popup is opened directly.
    /// ChallengeLost instead spends the moves and opens no view itself.
    /// </summary>
    static Sample ChallengeLostInTime => new("Dravik ChallengeFailPopup") { Before = visit => Enter(visit, ChallengeDifficulty.Timed) };

    static Sample ChallengeLostByAccident => new("ChallengeFailPopup") { Before = visit => Enter(visit, ChallengeDifficulty.Normal) };

    static Sample ChallengeWon => Playing(ChallengeDifficulty.Normal, visit => visit.Game.isLevelComplete = true) with { Seconds = 6 };

    /// <summary>
    /// Public because GoalSamples builds on it; the gallery finds private and public properties
    /// alike.
    /// </summary>
    public static Sample ChallengeWonMultiplied => ChallengeWon with { With = ["Multiplier"] };

    static Sample List(int wins) => new(ChallengesService.ScreenName)
    {
        Level = 82,
        Stored = { [ChallengesService.LifeKey] = 3 },
        Before = visit =>
        {
            var list = ChallengesService.GetList(ChallengeDifficulty.Normal);
            foreach (var (index, won) in list.Take(wins).Index())
            {
                won.ReplaceChallengeState(ChallengeState.Completed);
                // Scores go round from 1 to 4: index 0 gives 1, index 3 gives 4 and index 4 gives
                // 1 again.
                won.ReplaceChallengeScore(index % 4 + 1);
                won.isChallengeRewardClaimed = true;
            }
            // With 12 wins, entry 12 becomes failed and entry 13 unlocked, right behind the
            // completed ones. Take above tolerates a short list, but these indexers need at least
            // wins + 2 entries.
            if (wins > 10)
            {
                list[wins].ReplaceChallengeState(ChallengeState.Failed);
                list[wins + 1].ReplaceChallengeState(ChallengeState.Unlocked);
            }
            // Lets the systems take up the changed states before the screen opens.
            visit.Frames(2);
        },
    };

    /// <summary>
    /// The given step runs with the level standing and its popups closed, about 3.5 seconds after
    /// entering.
    /// </summary>
    static Sample Playing(ChallengeDifficulty difficulty, Action<Visit> then) => new()
    {
        Then = visit =>
        {
            Enter(visit, difficulty);
            then(visit);
        },
    };

    /// <summary>
    /// Popups can open while the level begins, so they are closed only after 3 seconds; the last
    /// half second lets them go away.
    /// </summary>
    static void Enter(Visit visit, ChallengeDifficulty difficulty)
    {
        LevelService.Enter(new ListedChallenge(2, difficulty));
        visit.Seconds(3);
        ModalService.CloseAllPopups();
        visit.Seconds(0.5);
    }
}
