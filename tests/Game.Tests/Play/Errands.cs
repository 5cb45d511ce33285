using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Tests.Play;

/// <summary>What takes too many clicks in a row, or too bad a game, to come about by chance.</summary>
sealed class Errands(GameHost game, Random random)
{
    static readonly string[] tabs = ["NormalTab", "TimedTab", "MemoryTab"];

    /// <summary>Mostly none.</summary>
    public (string What, Action Run)? Choose()
    {
        if (ModalService.HasAnyModalUi || LevelService.IsOver) return null;
        if (!LevelService.IsOnMainTrack) return random.Next(400) == 0 ? ("plays badly", PlayBadly) : null;
        return random.Next(2500) switch
        {
            < 6 => ("goes to a challenge", () => game.Follow("PauseButton", "OpenChallengesButton", tabs[random.Next(tabs.Length)], "GroupButton", "PlayButton")),
            6 => ("goes to the endless mode", () => game.Follow("PauseButton", "EndlessButton")),
            < 9 => ("plays badly", PlayBadly),
            _ => null,
        };
    }

    /// <summary>Wastes moves on blocks that can't leave, and time between them.</summary>
    void PlayBadly()
    {
        for (var taps = 0; taps < 200 && !LevelService.IsOver && !ModalService.HasAnyModalUi && !game.Host.IsQuitting; taps++)
        {
            var occupied = BlockService.GetOccupied(GameHost.Contexts);
            if (GameHost.Blocks.Where(block => block.hasView && AutoPlayer.WayOut(block, occupied) == null).ToArray() is not { Length: > 0 } stuck) return;
            game.Tap(stuck[random.Next(stuck.Length)]);
            game.Frames(GameHost.Contexts.game.hasChallengeRemainingMoves ? 12 : 45);
        }
    }
}
