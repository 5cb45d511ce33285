/*
 * Keeps a ledger of lives, chest keys and match boosters, and fails a test when one changes
 * without a reason it knows. Each frame is compared with the stock remembered from the frame
 * before, then becomes the new basis. A start is checked against the last remembered stock, so
 * that check has to come before the ledger is opened again. A video leaves one credit, which a
 * single trade uses up. Accepted trades are also noted in the sightings.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Lives;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Rewards;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>Lives, chest keys and match boosters come and go one by one, each for its own reason, and a start finds them as they were.</summary>
sealed class Supplies(Sightings met)
{
    /// <summary>
    /// Debts already counted as chests. A debt can stay owed for many frames but must cost only one
    /// key.
    /// </summary>
    readonly HashSet<OwedReward> opened = [];
    Stock stock;
    DateTime seenAt, nextLife;
    string purchases = "";
    int boostersUsed;
    bool isVideoUnpaid;

    /// <summary>Something came or went in this frame.</summary>
    public bool HaveMoved { get; private set; }

    static GameContext Game => GameHost.Contexts.game;
    static Stock Now => new(LifeService.Lives, ChestGameService.Keys, KeysFound, (int)MatchBooster.Count);
    /// <summary>
    /// Whole division: rank 11 with an interval of 4 makes 2 keys found.
    /// </summary>
    static int KeysFound => Game.chestGameLastClaimedKeyRank.Value / GameHost.Contexts.config.chestGame.ChestGameMilestoneInterval;
    static int BoostersUsed => MatchKind.Running?.Tally.EmojiBoosterUseCount ?? 0;
    /// <summary>
    /// Compared only for change; the content is not read.
    /// </summary>
    static string Purchases => PreferenceStore.Current.GetString("Rovudez.Iap.GrantedTransactions");

    public void Open()
    {
        isVideoUnpaid = false;
        Remember();
    }

    /// <summary>
    /// Compares with the stock of the last Remember, so it must run before Open replaces that.
    /// </summary>
    public void CheckStart()
    {
        // The start itself takes a moment, also by a clock that was set back.
        var (fewest, most) = (LivesAt(Clock.UtcNow.AddSeconds(-5)), LivesAt((Clock.UtcNow > seenAt ? Clock.UtcNow : seenAt).AddMinutes(1)));
        // Lives are levelled out of the first comparison, because time may add some. If one falls
        // due at 10:00:00 and the start is checked at 10:00:03, both the old and the new count
        // pass. More than time allows needs a changed purchase record.
        if (Now with { Lives = stock.Lives } != stock || Now.Lives < fewest || Now.Lives > most && Purchases == purchases) Fail("A start changes the supplies");
    }

    public void CheckFrame()
    {
        var now = Now;
        // The flag outlives the ad, since the goods may arrive some frames after it closes.
        isVideoUnpaid |= GameHost.Contexts.app.isShowingAd;
        HaveMoved = now != stock;
        CheckLives(now.Lives);
        // Keys found in the level are taken out: keys from 2 to 3 with found from 4 to 5 leave a
        // change of 0.
        CheckKeys(now.Keys - stock.Keys - (now.KeysFound - stock.KeysFound));
        // A used booster is added back: 3 to 2 with one more use gives 0. The floor of zero covers
        // a new match, whose use count starts again below the remembered one.
        CheckBoosters(now.Boosters - stock.Boosters + Math.Max(0, BoostersUsed - boostersUsed));
        // Comes last, because the checks above need the previous frame's values.
        Remember();
    }

    void CheckLives(int lives)
    {
        // The branches go from loss to time to purchase to video. An unchanged count ends in the
        // second one, where a second of slack covers a life that falls due around this frame.
        if (lives < stock.Lives) Expect(lives == stock.Lives - 1 && LevelService.Kind is ListedChallenge { CostsLife: true }, "a life for a challenge");
        else if (lives <= LivesAt(Clock.UtcNow.AddSeconds(1))) return;
        else if (Purchases != purchases) Expect(LifeService.AreFull, "lives for a purchase");
        else Expect(lives == stock.Lives + 1 && TakeVideo(), "a life for a video");
    }

    /// <param name="change">Without the keys that were found in the level.</param>
    void CheckKeys(int change)
    {
        if (RewardService.Owed.Count == 0) opened.Clear();
        // Counting has a side effect: Add returns true only the first time, so a debt that stays
        // owed is not counted again in the next frame.
        var chests = RewardService.Owed.Count(debt => debt.Source.Location == ChestGameService.Location && opened.Add(debt));
        // Two new chest debts need a change of exactly -2. A lost key without a new chest fails as
        // well.
        if (change < 0 || chests > 0) Expect(change == -chests, "a key for a chest");
        else if (change > 0) Expect(ChestGameService.IsSetFull && TakeVideo(), "keys for a video");
    }

    /// <param name="change">Without the booster that was used.</param>
    void CheckBoosters(int change)
    {
        if (change != 0) Expect(change == 1 && TakeVideo(), "a booster for a video");
        else if (BoostersUsed > boostersUsed) met.Note("used a booster");
    }

    /// <summary>
    /// Before the due time nothing is added; from then on it is one life and one more per full
    /// interval, up to the maximum. With 1 life, and one and a half intervals past the due time, 1
    /// + 1 + 1.5 is cut to 3.
    /// </summary>
    int LivesAt(DateTime time) => (int)Math.Min(LifeService.Max, stock.Lives + (time < nextLife ? 0 : 1 + (time - nextLife) / LifeService.Interval));

    /// <summary>
    /// Reads and clears the credit, so one video can't pay for two trades. Callers put it behind
    /// &amp;&amp;, which leaves the credit alone when the amount is already wrong.
    /// </summary>
    bool TakeVideo()
    {
        var had = isVideoUnpaid;
        isVideoUnpaid = false;
        return had;
    }

    void Expect(bool isSo, string trade)
    {
        if (!isSo) Fail($"This isn't {trade}");
        met.Note(trade);
    }

    /// <summary>
    /// The due time is stored as a moment, not as a remaining span, so that LivesAt can be asked
    /// about later times.
    /// </summary>
    void Remember() => (stock, seenAt, nextLife, purchases, boostersUsed) = (Now, Clock.UtcNow, Clock.UtcNow + LifeService.UntilNext, Purchases, BoostersUsed);

    void Fail(string what) => throw new XunitException($"{what}: {Now} after {stock}, with a life due at {nextLife:s}.");

    /// <summary>
    /// As a record it compares by value, which lets CheckFrame and CheckStart test all four numbers
    /// at once.
    /// </summary>
    readonly record struct Stock(int Lives, int Keys, int KeysFound, int Boosters);
}
