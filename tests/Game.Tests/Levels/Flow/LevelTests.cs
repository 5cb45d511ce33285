/*
 * Gives each test its own data folder, so progress written before a start, or by an earlier start
 * in the same test, is there for the next one. A game has to be disposed before the test ends,
 * because Dispose deletes the folder.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Levels.Flow;

/// <summary>Tests in which levels are played, on progress that lasts from one start of the game to the next.</summary>
public abstract class LevelTests : IDisposable
{
    protected string Folder { get; } = GameHost.NewDataFolder();

    protected static GameContext Game => GameHost.Contexts.game;
    protected static IEnumerable<GameEntity> Blocks => Game.GetGroup(BlockService.BlockMatcher);

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    /// <summary>
    /// A level given here overwrites the stored progress; null keeps what is there. The number is
    /// zero-based, a count of completed levels.
    /// </summary>
    protected GameHost Start(int? level = null, bool expectsErrors = false)
    {
        if (level is { } place) Store(store => { store.SetInt("Dravik.CompletedLevels", place); store.SetInt("Dravik.HighestLevel", place); });
        var game = new GameHost(new() { DataFolder = Folder }) { ExpectsErrors = expectsErrors };
        Run(game);
        return game;
    }

    protected static void Run(GameHost game)
    {
        game.Until(() => Game.hasLevelDimensions);
        GameHost.Contexts.gameState.isPause = false;
        game.Frames(2);
    }

    protected void Store(Action<PreferenceStore> change)
    {
        var store = new PreferenceStore(Path.Combine(Folder, "progress.json"));
        change(store);
        // The game reads the file itself, so the change must be on disk before it starts.
        store.Flush();
    }

    protected static void Clear(GameHost game)
    {
        // Copied first, because moving a block out can change the group that is being walked
        // through.
        foreach (var block in Blocks.ToArray()) block.isMovedOut = true;
        game.Until(() => Game.isLevelComplete);
        game.Frames(1);
    }
}
