using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Tests;

// What nearly every test of a feature does: start somewhere, play, leave, come back.
public sealed partial class GameHost
{
    Action<GameHost>? answer;

    /// <summary>Starts the game and runs it up to its main menu.</summary>
    /// <param name="answer">Runs again and again while a start waits for the player, as it does with the questions about privacy.</param>
    public static GameHost Start(GameSetup setup, Action<GameHost>? answer = null)
    {
        var game = new GameHost(setup, null) { answer = answer };
        try
        {
            game.RunToMenu();
            return game;
        }
        catch
        {
            game.Dispose();
            throw;
        }
    }

    public static GameEntity[] Blocks => [.. Contexts.game.GetGroup(BlockService.BlockMatcher)];

    /// <summary>Leaves the menu, if it is open, and waits until the blocks stand or something opens over them.</summary>
    public GameHost Play()
    {
        Contexts.gameState.isPause = false;
        Seconds(0.6);
        Until(() => ModalService.HasAnyModalUi || Contexts.game.GetGroup(GameMatcher.FadingIn).Count == 0);
        return this;
    }

    /// <summary>Takes blocks out of the shape, one a frame, whatever stands in their way.</summary>
    public void TakeOut(int count = int.MaxValue)
    {
        foreach (var block in Blocks.Take(count))
        {
            if (!block.isEnabled || block.isMovedOut) continue;
            block.isMovedOut = true;
            block.ReplaceMove(block.orientation.Position + new Engine.Maths.Vector3Int(0, BlockService.MoveOutThreshold, 0));
            Frames();
        }
    }

    /// <summary>Waits for an object with this name to be on screen and at rest.</summary>
    public void Await(string name, double seconds = 10)
    {
        Until(() => Find(name) != null, seconds);
        Seconds(0.7);
    }

    /// <summary>Sets the player's clock forward or back. No frame runs.</summary>
    public void ShiftClock(TimeSpan by) => host.Date.Date += by;

    /// <summary>Closes the window, and starts again so much later.</summary>
    public void Restart(TimeSpan after = default)
    {
        var date = host.Date;
        host.Dispose();
        date.Date += after;
        foreach (var played in options().Features.GetGames()) played.Reset();
        host = new(new AppController(options()), date: date);
        RunToMenu();
    }

    /// <summary>Ends the program between two frames, without a farewell, and starts again so much later.</summary>
    public void Kill(TimeSpan after = default)
    {
        WriteForTheLastTime();
        Restart(after);
    }

    /// <summary>The file is written now and never again: what happens from here to the next start is lost, as before a kill.</summary>
    public static void WriteForTheLastTime()
    {
        PreferenceStore.Current.Flush();
        PreferenceStore.Current = new(copyOf: PreferenceStore.Current);
    }

    void RunToMenu()
    {
        Until(() =>
        {
            if (ModalService.HasAnyModalUi && !Contexts.app.areAllServicesInitialized) answer?.Invoke(this);
            return Contexts.app.isGameReady && Contexts.game.hasCurrentLevel;
        });
        Seconds(1);
    }
}
