namespace Dravik.Meta.Challenges;

/// <summary>The numbers are stored with a challenge's record.</summary>
public enum ChallengeState
{
    Unavailable = 0,
    /// <summary>It can be bought.</summary>
    Available = 1,
    Unlocked = 2,
    /// <summary>Lost at least once, and never won.</summary>
    Failed = 3,
    Completed = 4,
}

/// <summary>By which rules a challenge is played.</summary>
public static class ChallengeType
{
    public const string Moves = "Moves", Time = "Time", MovesAndTime = "DailyChallenge", Memory = "Memory",
        ColoredBlocks = "ColoredBlocks", Endless = "Endless", WinterEvent = "WinterEvent";
}

/// <summary>The level numbers of what is played as a challenge but stands in no list. Those of the lists count from 0.</summary>
public static class SpecialLevels
{
    public const int Endless = -1, WinterEvent = -2, DailyChallenge = -3, ColoredBlocks = -4;
}
