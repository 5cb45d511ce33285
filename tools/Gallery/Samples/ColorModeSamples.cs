/*
 * Poses the colour mode: its menu, a level, the lesson and the popups at its end. Played stores
 * the level and opens the mode, waits for it and then runs the sample's step, which may call Meet
 * to fulfil objectives.
 */
using Dravik.Meta.Modes.Colors;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Gallery;

static class ColorModeSamples
{
    static Sample ColorMenu => new("Dravik MainMenuWithButtons") { Level = 33, With = ["Endless", "Colors"] };

    static Sample ColorLevel => Played(level: 21, visit => Meet(visit, objectives: 1));

    /// <summary>
    /// Emptying Stored drops the mark that the tutorial was seen, so the lesson appears. With
    /// Seconds at 0 the picture follows straight after the 3 seconds in Played.
    /// </summary>
    static Sample ColorLessonMoves => Played(level: 1) with { Stored = [], Seconds = 0 };

    static Sample ColorLessonColors => ColorLessonMoves with { Seconds = 5 };

    static Sample ColorModeCompletePopup => Played(level: 5, visit => Meet(visit, objectives: 2)) with { Seconds = 7 };

    static Sample ColorModeLevelFailPopup => Played(level: 14, visit =>
    {
        Meet(visit, objectives: 1);
        ColorKind.Running!.SpendMoves(1000);
    }) with
    { Seconds = 7 };

    static Sample ColorModeQuitWarningPopup => Played(level: 9, visit => visit.Click("GiveUpButton"));

    /// <summary>
    /// Levels count from 1 but are stored from 0: level 21 is stored as 20.
    /// </summary>
    static Sample Played(int level, Action<Visit>? then = null) => new()
    {
        Level = 33,
        With = ["Colors", "Goals"],
        Stored = { ["COLOR_MODE_LEVEL_INDEX"] = level - 1, ["COLOR_MODE_TUTORIAL_SEEN"] = 1 },
        Then = visit =>
        {
            ColoredModeService.Open();
            visit.Seconds(3);
            then?.Invoke(visit);
        },
    };

    static void Meet(Visit visit, int objectives)
    {
        // Needs a running level, so call it only after the mode is open. For each of the first
        // objectives it takes up to count blocks of that colour.
        foreach (var (name, count) in ColorKind.Running!.Data.ObjectiveDatas.Take(objectives))
            foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher).Where(block => block.colorModeBlockColor.Value.Name == name).Take(count).ToArray())
            {
                // The block is flagged and also moved up by the threshold, so flag and position
                // agree.
                block.isMovedOut = true;
                block.ReplaceMove(block.orientation.Position + Vector3Int.Up * BlockService.MoveOutThreshold);
            }
    }
}
