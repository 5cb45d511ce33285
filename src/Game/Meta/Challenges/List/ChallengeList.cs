using Dravik.Ui.Themes;

namespace Dravik.Meta.Challenges.List;

/// <summary>How the list of one difficulty looks and is named.</summary>
/// <param name="LockKey">What it says while it is locked.</param>
public sealed record ChallengeList(ChallengeDifficulty Difficulty, Color Color, string Icon, string TabKey, string LockKey)
{
    /// <summary>In the order of their tabs.</summary>
    public static ChallengeList[] All { get; } =
    [
        new(ChallengeDifficulty.Normal, Palette.Orange, "Flag", "Challenge.Type.Moves", "Challenge.Screen.Generic.Unlock"),
        new(ChallengeDifficulty.Hard, Palette.Red, "Fire", "Challenge.Screen.Header.Hard", "Challenge.Screen.HardMode.Unlock"),
        new(ChallengeDifficulty.Timed, Palette.Blue, "Clock", "Challenge.Type.Time", "Challenge.Screen.Time.Unlock"),
        new(ChallengeDifficulty.Memory, Palette.Purple, "Bulb", "Challenge.Type.Memory", "Challenge.Screen.Memory.Unlock"),
    ];

    public static ChallengeList Of(ChallengeDifficulty difficulty) => Array.Find(All, list => list.Difficulty == difficulty) ?? All[0];
}
