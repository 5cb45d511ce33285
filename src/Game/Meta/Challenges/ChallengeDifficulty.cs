namespace Dravik.Meta.Challenges;

/// <summary>The numbers are stored with a challenge's record.</summary>
public enum ChallengeDifficulty
{
    Normal = 0,
    Hard = 1,
    Endless = 100,
    Timed = 101,
    Memory = 102,

    /// <summary>The daily challenge.</summary>
    TimedWithMoves = 103,

    Event = 150,
}
