using Dravik.App.UserData;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Dravik.Meta.Challenges;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.DailyRewards;
using Dravik.Meta.Rewards;
using Dravik.Puzzle.Blocks;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>
/// No reward is lost or paid twice. Any frame may be the last one, so in each the player's worth may fall or rise only for a
/// reason, and a start has to find all as the last written frame left it.
/// </summary>
sealed class Ledger
{
    /// <summary>Prizes that a level of the main track holds once, by their sources.</summary>
    static readonly string[] placed = ["level_end", "max_combo_end", "gift_box", "minigame_wheel", "minigame_slot", "piece"];

    readonly Dictionary<(int Level, string Source), CancellationToken> placedPrizes = [];
    readonly Videos videos = new();
    OwedReward[] debts = [];
    BattlePassEntity? pass;
    string? passId;
    Worth worth;
    Deeds deeds;
    int spent, unlocked, unspent, piecesWon;
    bool isTouched, hasTakenPayingBlock, hadBooster, hasJustUsedPowerUp;

    /// <summary>Something was earned or paid in this frame.</summary>
    public bool HasMoved { get; private set; }

    public int DebtCount { get; private set; }

    static GameContext Game => GameHost.Contexts.game;
    static int Unlocked => Game.GetGroup(GameMatcher.ChallengeState).Count(challenge => challenge.challengeState.Value >= ChallengeState.Unlocked);

    public void Open()
    {
        Game.GetGroup(GameMatcher.MovedOut).OnEntityAdded += block => hasTakenPayingBlock |= block.hasBlockType && (block.IsCoinBlock() || block.IsGoldenBlock() || block.IsTokenBlock());
        Game.GetGroup(GameMatcher.WonPuzzlePiece).OnEntityAdded += _ => piecesWon++;
        BackendService.Instance.GetWallet().OnBalanceChanged += (_, _) => isTouched = true;
        Watch(Game, GameMatcher.PowerupAmount, GameMatcher.UnspentPowerUp, GameMatcher.SkinUnlocked, GameMatcher.PuzzleState,
            GameMatcher.UserLevelBar, GameMatcher.GoalsCompleted, GameMatcher.DailyRewardAwarded, GameMatcher.ChallengeState);
        Watch(GameHost.Contexts.battlePass, BattlePassMatcher.BattlePassActive, BattlePassMatcher.BattlePassTokensBooster,
            BattlePassMatcher.BattlePassLevel, BattlePassMatcher.BattlePassTokenAmount, BattlePassMatcher.BattlePassRewardState);
        videos.Open();
        Remember();
    }

    /// <param name="hasTimePassed">Then a booster may have run out, or run again by a clock that was set back.</param>
    public void CheckStart(bool hasTimePassed)
    {
        var same = passId == null ? null : GameHost.Contexts.battlePass.GetBattlePassById(passId);
        var (change, done) = (Worth.Of(same) - worth, Deeds.Of(same));
        if (same == null) (change, done) = (change with { Tokens = 0 }, done with { PassPrizes = deeds.PassPrizes });
        if (hasTimePassed && (hadBooster || same is { hasBattlePassTokensBooster: true })) change = change with { Tokens = 0 };

        // The level is stored a frame later: until then it comes back as it was, and so does the power-up.
        if (hasJustUsedPowerUp && change.PowerUps == 1) change = change with { PowerUps = 0 };
        if (done.Days == 0 && deeds.Days == DailyRewardsService.Config.Rewards.Length) done = done with { Days = deeds.Days };

        // A skin can't be had twice: the second would show as coins.
        if (change with { Skins = Math.Min(0, change.Skins) } != default) Fail($"A start changes the player's worth by {change}");
        if (done != deeds) Fail($"A start finds {done} in place of {deeds}");
        if (RewardService.Owed is [var unpaid, ..]) Fail($"A start leaves {unpaid.Reward} unpaid");
    }

    public void CheckFrame()
    {
        videos.CheckFrame();
        CheckLevelCoins();
        HasMoved = hasJustUsedPowerUp = false;
        if (isTouched || RewardService.Owed.Count != debts.Length || debts.Length > 0 && RewardService.Owed[^1] != debts[^1]) CheckBooks();
        (isTouched, hasTakenPayingBlock, piecesWon) = (false, false, 0);
    }

    /// <summary>Counting all in each of millions of frames would take longer than the game.</summary>
    void Watch<T>(Context<T> context, params Matcher<T>[] matchers) where T : Entity, new()
    {
        foreach (var group in matchers.Select(context.GetGroup))
        {
            group.OnEntityAdded += _ => isTouched = true;
            group.OnEntityUpdated += _ => isTouched = true;
            group.OnEntityRemoved += _ => isTouched = true;
        }
    }

    void CheckBooks()
    {
        var (change, done) = (Worth.Of(pass) - worth, Deeds.Of(pass));
        var fresh = RewardService.Owed.Except(debts).ToArray();
        HasMoved = change != default || done != deeds || !RewardService.Owed.SequenceEqual(debts);
        hasJustUsedPowerUp = Game.GetGroup(GameMatcher.UnspentPowerUp).Count < unspent;
        DebtCount += fresh.Length;

        if (done.Exceed(deeds) && !change.HasGain && !IsAtStake) Fail($"{done} after {deeds} pays nothing");
        if (Worth.CoinsSpent > spent && !change.HasGain && Unlocked == unlocked) Fail($"{Worth.CoinsSpent - spent} coins buy nothing");
        if (change != default) CheckChange(change, Worth.Sum(fresh, pass), isEarned: done.Exceed(deeds));
        foreach (var debt in fresh) CheckOnce(debt.Source.Location);
        if (change.Pieces > 0 && piecesWon > 0) CheckOnce("piece");
        Remember();
    }

    /// <summary>Dice decide what a challenge pays.</summary>
    static bool IsAtStake => Game.hasChallengeWin;

    void CheckChange(Worth change, Worth newlyOwed, bool isEarned)
    {
        var loss = change;
        if (unspent > 0) loss = loss with { PowerUps = 0 };
        if (hadBooster && pass is { hasBattlePassTokensBooster: false }) loss = loss with { Tokens = 0 };
        if (IsAtStake || Game.hasProgressionTrackStops && LevelEndCoins.Owed?.IsOwed() == false && debts.Contains(LevelEndCoins.Owed)) loss = loss with { Coins = 0 };
        if (loss.HasLoss) Fail($"The player's worth falls: {change}");

        var onTheSpot = change - newlyOwed with { Skins = change.Skins } - new Worth(Pieces: piecesWon);
        var hasCause = isEarned || hasTakenPayingBlock || videos.IsOneOver || Worth.CoinsSpent > spent || !hadBooster && pass is { hasBattlePassTokensBooster: true };
        if (onTheSpot.HasGain && !hasCause) Fail($"The player gets {onTheSpot} for nothing");
    }

    void CheckOnce(string source)
    {
        if (!LevelService.IsOnMainTrack || LevelService.IsReplay || !placed.Any(name => source.StartsWith(name, StringComparison.OrdinalIgnoreCase))) return;
        var prize = (LevelService.CompletedLevels + 1, source);
        if (!placedPrizes.TryAdd(prize, LevelService.LevelLife) && placedPrizes[prize] != LevelService.LevelLife) Fail($"{prize} pays a second time");
    }

    /// <summary>A level is stored as won in the very frame in which its coins are owed.</summary>
    void CheckLevelCoins()
    {
        if (!Game.isLevelComplete || !LevelService.IsOnMainTrack || LevelService.IsStarting) return;
        var isStored = LevelService.GetCompletedLevels() > LevelService.CompletedLevels;
        if (isStored != Game.hasLevelEndCurrency) Fail(isStored ? "A level is stored as won without its coins" : "A level's coins are owed before it is stored as won");
    }

    void Remember()
    {
        pass = GameHost.Contexts.battlePass.GetFirstActiveBattlePass();
        (passId, hadBooster) = (pass?.Config.Id, pass is { hasBattlePassTokensBooster: true });
        (worth, deeds, debts) = (Worth.Of(pass), Deeds.Of(pass), [.. RewardService.Owed]);
        (spent, unlocked, unspent) = (Worth.CoinsSpent, Unlocked, Game.GetGroup(GameMatcher.UnspentPowerUp).Count);
    }

    void Fail(string what) => throw new XunitException($"{what}.\nOwed before: {List(debts)}\nOwed now: {List(RewardService.Owed)}");

    static string List(IEnumerable<OwedReward> owed) => string.Join(", ", owed.Select(debt => $"{debt.Reward.Describe(GameHost.Contexts.app.localization.value)} {debt.Reward.GetType().Name} from {debt.Source.Location}"));
}
