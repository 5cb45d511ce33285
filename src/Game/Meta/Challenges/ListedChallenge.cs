/*
 * Describes a challenge from the lists as something LevelService can enter: which level file it
 * reads, what its title says, what a try costs and where its ends lead. Level counts from zero
 * while files and titles count from one. ChallengePresenter creates it from an entity and sets
 * CostsLife for a repeated try. Whether it ends in success or failure, going on starts the current
 * level and then opens the list of its difficulty.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.MetaData;
using Dravik.Meta.Challenges.Lives;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Challenges;

/// <summary>A challenge of the lists: by moves, by time or by memory. Its ends lead back to its list.</summary>
public sealed class ListedChallenge(int level, ChallengeDifficulty difficulty) : ChallengeKind(level, difficulty)
{
    public const string ChallengeLevelResourcePrefix = "Challenges/DravikChallenge_",
        TimedChallengeLevelResourcePrefix = "TimedChallenges/TimedDravikChallenge_",
        MemoryChallengeLevelResourcePrefix = "MemoryChallenges/MemoryDravikChallenge_";

    public ListedChallenge(GameEntity challenge) : this(challenge.challengeLevel.Value, challenge.challengeLevel.Difficulty)
    {
    }

    /// <summary>Its life is taken as the try begins: who leaves before that keeps it.</summary>
    public bool CostsLife { get; init; }

    public override string CompletePopup => "Dravik ChallengeCompletePopup";
    public override bool IsLostByLeaving => true;
    public override string FailPopup => "Dravik ChallengeFailPopup";

    /// <summary>
    /// Level 4 of the timed list reads the file ending in 5. The reused case must stand before the
    /// plain memory case, or it would not be reached.
    /// </summary>
    public string FileName => Difficulty switch
    {
        ChallengeDifficulty.Timed => $"{TimedChallengeLevelResourcePrefix}{Level + 1}",
        ChallengeDifficulty.Memory when IsReused => $"{TimedChallengeLevelResourcePrefix}{Level - Config.MemoryReusedLevelOffset + 1}",
        ChallengeDifficulty.Memory => $"{MemoryChallengeLevelResourcePrefix}{Level + 1}",
        _ => $"{ChallengeLevelResourcePrefix}{Level + 1}",
    };

    protected override string File => FileName;

    static DravikConfig Config => Contexts.config.dravik;

    /// <summary>
    /// From the offset on, memory challenges borrow timed levels counted from 1. With an offset of
    /// 20 and ten level times, levels 20 to 28 read timed files 1 to 9, and level 29 reads its own
    /// memory file.
    /// </summary>
    bool IsReused => Difficulty == ChallengeDifficulty.Memory && Config.MemoryReuseTimedChallenges
        && Level >= Config.MemoryReusedLevelOffset && Level - Config.MemoryReusedLevelOffset + 1 < Config.ChallengeLevelTimes.Length;

    public override string Title(Localization texts) => Difficulty switch
    {
        ChallengeDifficulty.Hard => texts.ChallengeGameUiHard($"{Level + 1}"),
        ChallengeDifficulty.Timed => texts.ChallengeGameUiTimed($"{Level + 1}"),
        ChallengeDifficulty.Memory => texts.ChallengeGameUiMemory($"{Level + 1}"),
        _ => base.Title(texts),
    };

    public override bool Load()
    {
        if (!base.Load()) return false;
        // Shortening needs the blocks that base.Load has read. A share of 0.3 keeps the first 3 of
        // 10 blocks, and the lower bound of 1 keeps a block when the share rounds to none.
        if (Difficulty == ChallengeDifficulty.Normal && ChallengesService.IsShortenedChallenge(Level, out var share))
            Blocks = Blocks[..Math.Max(1, (int)MathF.Round(share * Blocks.Length))];
        return true;
    }

    public override void Enter()
    {
        // Lives are not checked here; PlayAgain makes sure that one is left before it enters.
        if (CostsLife) LifeService.Add(-1);
    }

    public override void Build()
    {
        // Set before the base builds the level, so the flag already holds for this challenge while
        // that runs.
        Game.isLevelReused = IsReused;
        base.Build();
    }

    public override void GoOnAfterComplete() => BackToList();

    public override void GoOnAfterFail() => BackToList();

    protected override LevelMetaData? LoadMetaData() => ChallengeSaves.Read(Level).GetMetaData(Level);

    void BackToList()
    {
        // The list is opened last, so that it comes up after the level has been started.
        LevelService.StartCurrentLevel();
        ChallengesService.OpenList(Difficulty);
    }
}
