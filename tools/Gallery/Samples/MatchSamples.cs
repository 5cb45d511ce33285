/*
 * Pictures the match mode while it is played, and its popups. Playing enters the mode, waits three
 * seconds and then runs the step it is given; Collect sends chosen emoji blocks off the field to
 * fill the row. The popup samples skip all that and put the rank or record straight into the game
 * or the stored values.
 */
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Gallery;

static class MatchSamples
{
    const string Variant = "Match Mode Config.IsTimerVariant";

    static Sample MatchGame => Playing(visit => Collect(visit, 0, 1));
    /// <summary>
    /// Three equal emojis here against 0, 1, 0 in the next sample, both seen at the same moment.
    /// MatchReward follows the equal row a little longer.
    /// </summary>
    static Sample MatchSameRow => Playing(visit => Collect(visit, 1, 1, 1)) with { Seconds = 1.05f };
    static Sample MatchMixedRow => Playing(visit => Collect(visit, 0, 1, 0)) with { Seconds = 1.05f };
    static Sample MatchReward => MatchSameRow with { Seconds = 1.5f };
    static Sample MatchBoosterExplained => Playing(visit => visit.Point("BoosterButton")) with { Seconds = 1 };
    static Sample MatchMenu => Playing(visit => visit.Click("PauseButton"));

    static Sample MatchBoosted => Playing(visit =>
    {
        Collect(visit, 0, 1);
        visit.Click("BoosterButton");
    }) with
    { Seconds = 0.7f };

    static Sample MatchMovesLate => Playing(visit =>
    {
        new MatchModeCheats().IncreaseRankMax();
        new MatchModeCheats().TurnEverythingToEmojiBlocks();
        visit.Game.ReplaceMatchModeMovesOrSecondsLeft(7);
        visit.Game.ReplaceMatchModeBoosterCount(0);
    }) with
    { Config = new() { [Variant] = false }, Seconds = 2.3f };

    static Sample MatchTutorialMoves => new(MatchPopups.Tutorial) { Config = { [Variant] = false } };
    static Sample MatchRankUp => new(MatchPopups.RankUp) { Before = visit => visit.Game.ReplaceMatchModeRankStorage(3) };
    static Sample MatchNewRecord => new(MatchPopups.NewRecord) { Before = visit => visit.Game.ReplaceMatchModeRankStorage(12), Seconds = 1.4f };
    /// <summary>
    /// The rank of 4 stays below the stored record of 7, which makes this the case without a new
    /// record.
    /// </summary>
    static Sample MatchNoRecord => new(MatchPopups.NoRecord) { Stored = { ["MATCH_MODE_RANK_RECORD"] = 7 }, Before = visit => visit.Game.ReplaceMatchModeRankStorage(4) };

    static Sample Playing(Action<Visit> then) => new()
    {
        Then = visit =>
        {
            // Marked before the mode starts, so that the tutorial is already seen when the mode
            // begins.
            MatchModeService.MarkTutorialAsSeen();
            MatchModeService.StartMatchMode();
            visit.Seconds(3);
            then(visit);
        },
    };

    static void Collect(Visit visit, params uint[] emojis)
    {
        foreach (var emoji in emojis)
        {
            // The search is made anew for each emoji, and First throws if the field has no block
            // with that index.
            var block = visit.Game.GetGroup(MatchBooster.EmojiBlocks).First(found => found.matchModeEmojiBlock.EmojiIndex == emoji);
            block.isMovedOut = true;
            // The target lies one step from the block's position, along the first of its move
            // directions. Two frames then pass, so the game can act on this move before the next
            // block is looked for.
            block.ReplaceMove(block.orientation.Position + block.GetWorldMoveDirections().First());
            visit.Frames(2);
        }
    }
}
