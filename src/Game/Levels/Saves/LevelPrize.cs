using Dravik.Levels.Flow;

namespace Dravik.Levels.Saves;

/// <summary>
/// Something that a level of the main track brings once, though it may be left and played again before it is won: the list
/// of levels keeps many of them open. A won level forgets it, for a replay brings no prizes.
/// </summary>
/// <param name="hasOldMark">Whether an earlier version has marked this level, in its own way.</param>
public sealed class LevelPrize(string name, Func<int, bool> hasOldMark)
{
    static int Level => LevelService.CompletedLevels;

    public bool IsTaken => TakenIn(Level).Value.Contains(name) || hasOldMark(Level);

    /// <summary>Call it in the step that owes the prize.</summary>
    public void Take()
    {
        if (LevelService.IsOnMainTrack && !LevelService.IsOver && !IsTaken) TakenIn(Level).Value = [.. TakenIn(Level).Value, name];
    }

    internal static void ForgetAll(int level) => TakenIn(level).Delete();

    static Stored<string[]> TakenIn(int level) => new("Dravik.LevelPrizes.Level_" + level.ToText(), []);
}
