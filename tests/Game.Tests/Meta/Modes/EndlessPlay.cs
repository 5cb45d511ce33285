/*
 * Gives the tests of the endless mode a common setup, the way into the mode and short reads of its
 * counters and layers. A test calls Setup, starts a host with it and then calls EnterEndless. The
 * reads go to the contexts of the running host, so they show the state at the moment of the call.
 */
using Dravik.Ecs;
using Dravik.Meta.Modes;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Meta.Modes;

/// <summary>What the tests of the endless mode share.</summary>
static class EndlessPlay
{
    public const int Shell = 98;

    public static GameContext Game => GameHost.Contexts.game;

    public static int Score => Game.endlessClearedBlocks.Value;

    public static int ClearedLayers => Game.endlessClearedLayers.Value;

    /// <summary>
    /// Sizes come by rising layer number, and a layer without blocks has no entry rather than a 0.
    /// </summary>
    public static int[] LayerSizes => [.. GameHost.Blocks.CountBy(block => block.endlessLayer.Value).OrderBy(layer => layer.Key).Select(layer => layer.Value)];

    /// <summary>No rank comes up unless the test sees to it.</summary>
    public static GameSetup Setup(params (string Name, object Value)[] values)
    {
        var setup = new GameSetup { Level = 16, With = ["Endless"], Config = { ["Dravik EndlessConfig.MinExperienceGain"] = 0, ["Dravik EndlessConfig.TimePerLevel"] = new[] { 100_000 } } };
        // Written after the defaults, so a given value replaces a default of the same name.
        foreach (var (name, value) in values) setup.Config["Dravik EndlessConfig." + name] = value;
        return setup;
    }

    public static GameHost EnterEndless(this GameHost game)
    {
        EndlessService.StartEndlessMode();
        // The flag is awaited because the start need not be complete when the call returns.
        game.Until(() => Game.isChallengeEndless);
        return game.Play();
    }

    public static GameEntity[] Layer(int layer) => Array.FindAll(GameHost.Blocks, block => block.endlessLayer.Value == layer);

    /// <summary>All in one frame, whatever stands in their way.</summary>
    public static void Clear(this GameHost game, IEnumerable<GameEntity> blocks)
    {
        foreach (var block in blocks) BlockService.Collect(block);
        game.Frames(2);
    }
}
