using Dravik.App.UserData;
using Dravik.Levels.Flow;
using Dravik.Levels.MetaData;

namespace Dravik.Meta.Challenges;

/// <summary>One record for each number of the lists. One that is missing or damaged begins anew.</summary>
public static class ChallengeSaves
{
    static LocalUserData UserData => BackendService.Instance.GetUserData();

    public static PlayerChallengeSave Read(int level) => ChallengesService.GetChallengeSave(level) ?? new();

    public static void Change(int level, Action<PlayerChallengeSave> change)
    {
        var before = Read(level);
        var record = before with { };
        change(record);
        if (record != before) UserData.SetObject(ChallengesService.GetDataPath(level), record);
    }

    public static void Load(GameContext game)
    {
        foreach (var challenge in game.GetGroup(GameMatcher.ChallengeLevel).Where(ChallengesService.IsListed).ToArray())
        {
            var (record, difficulty) = (Read(challenge.challengeLevel.Value), challenge.challengeLevel.Difficulty);
            var state = (ChallengeState)record.StateOf(difficulty);
            challenge.ReplaceChallengeState(Enum.IsDefined(state) ? state : ChallengeState.Unavailable);
            challenge.ReplaceChallengeScore(Math.Max(0, record.ScoreOf(difficulty)));
            if (difficulty == ChallengeDifficulty.Hard) challenge.ReplaceHardChallengeScore(record.hardMoveScore, record.hardTimeScore);

            // The claim is stored once for all challenges of a number, but each has a first win of its own.
            challenge.isChallengeRewardClaimed = record.rewardClaimed == 1 && (difficulty == ChallengeDifficulty.Normal || state == ChallengeState.Completed);
        }
    }

    public static void Store(GameEntity challenge) => Change(challenge.challengeLevel.Value, record =>
    {
        var difficulty = challenge.challengeLevel.Difficulty;
        if (challenge.isChallengeRewardClaimed) record.rewardClaimed = 1;
        if (challenge.hasChallengeState) record.StateOf(difficulty) = (int)challenge.challengeState.Value;
        if (challenge.hasChallengeScore) record.ScoreOf(difficulty) = challenge.challengeScore.Value;
        if (challenge.hasHardChallengeScore)
            (record.hardMoveScore, record.hardTimeScore) = (challenge.hardChallengeScore.Moves, challenge.hardChallengeScore.Time);
    });

    /// <summary>Earlier versions kept each value under a key of its own.</summary>
    public static void Migrate(int count)
    {
        PrefsToCloudMigration.MigrateInts(UserData, [ChallengesService.LifeKey]);
        PrefsToCloudMigration.MigrateFloats(UserData, [ChallengesService.LifeLastKnownSecondsKey]);
        PrefsToCloudMigration.MigrateStrings(UserData, [ChallengesService.LifeLastPlayDateKey]);
        for (var level = 0; level < count; level++)
        {
            var path = ChallengesService.GetDataPath(level);
            UserData.MarkImportant(path);
            if (!UserData.HasKey(path)) UserData.SetObject(path, FromOldKeys(level));
        }
    }

    static PlayerChallengeSave FromOldKeys(int level)
    {
        return new()
        {
            rewardClaimed = Old($"Challenge.{level}.RewardClaimed"),
            score = Old($"Challenge.{level}.Score"),
            state = Old($"Challenge.{level}.State"),
            metaData = PlayerPrefs.GetString(LevelService.GetUserDataKey($"Level.Challenge.{level}.MetaData")),
            hardMoveScore = Old($"Challenge.Hard.Move.{level}.Score"),
            hardTimeScore = Old($"Challenge.Hard.Time.{level}.Score"),
            hardState = Old($"HardChallenge.{level}.State"),
            memoryState = Old($"SimonSaysChallenge.{level}.State"),
            memoryScore = Old($"Challenge.Memory.{level}.Score"),
            timedState = Old($"TimedChallenge.{level}.State"),
            timedScore = Old($"Challenge.Timed.{level}.Score"),
        };

        static int Old(string name) => PlayerPrefs.GetInt(LevelService.GetUserDataKey(name));
    }
}

public sealed class ChallengeUserDataSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game), IInitializeSystem, ITearDownSystem
{
    /// <summary>What was just read needn't be written.</summary>
    public void Initialize() => Clear();

    public void TearDown() => Execute();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ChallengeState, GameMatcher.ChallengeScore, GameMatcher.HardChallengeScore, GameMatcher.ChallengeRewardClaimed);

    protected override bool Filter(GameEntity entity) => entity.IsListed();

    protected override void ExecuteForEach(GameEntity challenge) => ChallengeSaves.Store(challenge);
}

/// <summary>Keeps the tries and the time of the running challenge with its record.</summary>
public sealed class ChallengeMetaDataUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    public void TearDown() => Execute();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevelMetaData);

    protected override void Execute(List<GameEntity> entities)
    {
        if (ChallengeKind.Running is ListedChallenge running)
            ChallengeSaves.Change(running.Level, record => record.metaData = StoredMetaData.Print(contexts.game.currentLevelMetaData));
    }
}
