/*
 * Saves the endless game to the player's preferences and brings it back. At startup
 * EndlessUserDataSystem reads the record, checks it and spreads it over the game components;
 * during play each relevant change writes a new record. The latest one also stays in a component,
 * from which EndlessKind builds the layers of the next visit.
 */
using System.Text.Json;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Modes.Endless;

/// <summary>The endless game as it is kept between two visits.</summary>
public sealed record EndlessUserData
{
    public const string Key = "Game.Endless.State";

    /// <summary>Far beyond any play, and far below where counting overflows.</summary>
    const int Most = 1_000_000_000;

    public int ClearedBlocks { get; init; }

    public int ClearedLayers { get; init; }

    public float LevelWithProgress { get; init; }

    /// <summary>From the outside in; empty ones are left out.</summary>
    public LevelDataContainer[]? Layers { get; init; }

    public int LastGiftBoxLayer { get; init; }

    /// <summary>Of a damaged record the sound parts are kept.</summary>
    public static EndlessUserData Read()
    {
        var stored = new Stored<EndlessUserData>(Key, new()).Value;
        // Each number is judged by itself, but the layers stand or fall together: one that isn't
        // playable drops them all, and the next visit builds new ones. A NaN in LevelWithProgress
        // fails the range check and becomes 0.
        return new()
        {
            ClearedBlocks = Sound(stored.ClearedBlocks),
            ClearedLayers = Sound(stored.ClearedLayers),
            LevelWithProgress = stored.LevelWithProgress is >= 0 and <= Most ? stored.LevelWithProgress : 0,
            Layers = stored.Layers?.All(layer => LevelFile.IsPlayable(layer.Blocks)) == true ? stored.Layers : null,
            LastGiftBoxLayer = Sound(stored.LastGiftBoxLayer),
        };

        // A count out of range becomes 0 instead of the nearest bound: both -5 and 2,000,000,000
        // give 0.
        static int Sound(int count) => count is >= 0 and <= Most ? count : 0;
    }

    /// <summary>Records the running game.</summary>
    public static void Store(GameContext game)
    {
        var blocks = game.GetGroup(EndlessService.LayeredBlocksMatcher);
        // A record without blocks would replace the layers kept so far, so the old one stays.
        if (blocks.Count == 0)
        {
            Log.Warn("Writing Endless state aborted (no blocks active)");
            return;
        }
        // Layers are stored in order but without their numbers. If blocks are left in layers 0, 2
        // and 3, the next visit numbers them 0, 1 and 2 by their place in the array.
        var record = new EndlessUserData
        {
            ClearedBlocks = game.endlessClearedBlocks.Value,
            ClearedLayers = game.endlessClearedLayers.Value,
            LevelWithProgress = game.endlessLevel.Value + game.endlessLevelProgress.Value,
            Layers = [.. blocks.GroupBy(block => block.endlessLayer.Value, BlockService.ToBlockData)
                .OrderBy(layer => layer.Key).Select(layer => new LevelDataContainer([.. layer]))],
            LastGiftBoxLayer = game.lastGiftBoxEndlessLayer.Value,
        };
        // The text is made only when the callback runs, but the record was filled beforehand, so
        // it holds the game as it was at this call.
        PlayerPrefs.SetStringLater(Key, () => JsonSerializer.Serialize(record));
        game.ReplaceEndlessUserData(record);
    }
}

public sealed class EndlessUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize()
    {
        var (game, record) = (contexts.game, EndlessUserData.Read());
        game.ReplaceEndlessUserData(record);
        game.ReplaceEndlessLevel((int)record.LevelWithProgress);
        // The record keeps rank and progress as one number: 7.25 becomes rank 7 and progress 0.25.
        game.ReplaceEndlessLevelProgress(record.LevelWithProgress % 1);
        game.ReplaceEndlessLevelWithProgress(record.LevelWithProgress);
        // These replacements set off reactive systems as play does; those that earn progress or
        // store the game check IsPlayed first.
        game.ReplaceEndlessClearedBlocks(record.ClearedBlocks);
        game.ReplaceEndlessClearedLayers(record.ClearedLayers);
        game.ReplaceLastGiftBoxEndlessLayer(record.LastGiftBoxLayer);
    }

    // A block stays where its slide stops, so a move that clears nothing changes the game too.
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(
        GameMatcher.EndlessClearedBlocks, GameMatcher.EndlessClearedLayers, GameMatcher.EndlessLevel, GameMatcher.LastGiftBoxEndlessLayer,
        GameMatcher.Move.AllOf(GameMatcher.EndlessLayer));

    protected override void Execute(List<GameEntity> entities)
    {
        // Changes of one batch are written once, however many of the triggers fired. Outside the
        // mode nothing is stored, so restoring the record at startup doesn't write it back.
        if (EndlessService.IsPlayed) EndlessUserData.Store(contexts.game);
    }
}
