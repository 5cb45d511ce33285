/*
 * Holds the stored states and scores of one challenge number, with a field for each difficulty
 * that keeps its own. Callers go through StateOf and ScoreOf, which pick the field by difficulty.
 */
using Dravik.Levels.MetaData;

namespace Dravik.Meta.Challenges;

/// <summary>What is stored of all challenges of one number. The fields' names are those of the stored text.</summary>
public sealed record PlayerChallengeSave
{
    public int rewardClaimed, score, state;
    public string? metaData;
    public int hardMoveScore, hardTimeScore, hardState, memoryState, memoryScore, timedState, timedScore;

    /// <summary>
    /// Returns the field itself, so a caller can assign through it. Difficulties not named here
    /// share state.
    /// </summary>
    public ref int StateOf(ChallengeDifficulty difficulty) =>
        ref difficulty == ChallengeDifficulty.Hard ? ref hardState
        : ref difficulty == ChallengeDifficulty.Timed ? ref timedState
        : ref difficulty == ChallengeDifficulty.Memory ? ref memoryState
        : ref state;

    public ref int ScoreOf(ChallengeDifficulty difficulty) =>
        ref difficulty == ChallengeDifficulty.Timed ? ref timedScore
        : ref difficulty == ChallengeDifficulty.Memory ? ref memoryScore
        : ref score;

    /// <summary>
    /// Null if the text does not parse or was stored for another level.
    /// </summary>
    public LevelMetaData? GetMetaData(int level) => StoredMetaData.Parse(metaData ?? "") is { } stored && stored.Level == level ? stored.Data : null;
}
