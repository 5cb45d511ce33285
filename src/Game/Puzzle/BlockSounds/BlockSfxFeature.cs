/*
 * Plays sounds for moves, bumps, turns, unlocks and coins in a level. InitializeBlockSfxSystem
 * loads a numbered set of sounds into the shared configuration. Each play system then reacts to
 * one kind of change to a game entity, and PlaySfxSystem lets the derived class choose a sound
 * from that set. With no set loaded they do nothing. ResetSfxSystem resets the set when a level
 * begins.
 */
using System.ComponentModel.DataAnnotations;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Dravik.App.Config;
using Dravik.Engine.Assets;
using Dravik.Puzzle.Blocks;
using Dravik.Util.Logging;

namespace Dravik.Puzzle.BlockSounds;

public sealed class BlockSfxFeature : Feature
{
    public BlockSfxFeature(Contexts contexts)
    {
        Add(new InitializeBlockSfxSystem(contexts));
        Add(new PlayBumpSfxSystem(contexts));
        Add(new PlayMovedSfx(contexts));
        Add(new PlayStuckSfxSystem(contexts));
        Add(new PlayTurnSfxSystem(contexts));
        Add(new PlayUnlockSfxSystem(contexts));
        Add(new PlayCoinSfxSystem(contexts));
        Add(new ResetSfxSystem(contexts));
        if (BrindleUtilsApplication.IsDebug) Add(new BlockSfxDebugSystem(contexts));
    }
}

/// <summary>Loads the sounds that the main configuration names by their number. Without them blocks are silent.</summary>
public sealed class InitializeBlockSfxSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var number = contexts.config.dravik.BlockSfx;
        if (TrySetSfxConfig(contexts, number, out _)) Log.Info($"sfx config {number} initialized");
    }

    /// <summary>
    /// The number is formatted without regard to the device's culture, since it becomes part of a
    /// path: 2 leads to "configs/Dravik SfxConfig 2".
    /// </summary>
    public static bool TrySetSfxConfig(Contexts contexts, int number, [NotNullWhen(true)] out DravikSfxConfig? config) =>
        TrySetSfxConfig(contexts, FormattableString.Invariant($"Dravik SfxConfig {number}"), out config);

    /// <summary>With a missing or damaged file the sounds stay as they are.</summary>
    public static bool TrySetSfxConfig(Contexts contexts, string name, [NotNullWhen(true)] out DravikSfxConfig? config)
    {
        config = null;
        // A missing file returns false without a log line, while a damaged one is logged as an
        // error. The check also justifies the "!" on the text below.
        if (!Content.Exists($"configs/{name}")) return false;
        try
        {
            config = ConfigFile.Parse<DravikSfxConfig>(ConfigChanges.ApplyTo(name, Content.Text($"configs/{name}")!));
        }
        catch (Exception error) when (error is JsonException or ValidationException)
        {
            // The failed parse assigned nothing, so config is still null, as a false result
            // promises. Exceptions of other kinds go on to the caller.
            Log.Error($"unable to load Sfx Config {name}: {error.Message}");
            return false;
        }
        // The name comes from the request and is set before the configuration is replaced, so that
        // whoever reads the new set finds it.
        config.Name = name;
        contexts.config.ReplaceDravikSfxConfig(config);
        return true;
    }
}

/// <summary>One sound a frame, however many blocks call for it.</summary>
public abstract class PlaySfxSystem(Contexts contexts, Trigger<GameEntity> trigger) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected sealed override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(trigger);

    /// <summary>
    /// Checks again when the system runs, since the component may be gone by then. A system that
    /// triggers on a removal has to override this, as PlayMovedSfx does, because its entities have
    /// just lost the component.
    /// </summary>
    protected override bool Filter(GameEntity entity) => trigger.Matcher.Matches(entity);

    protected sealed override void Execute(List<GameEntity> entities)
    {
        // The first entity alone decides: if Choose gives null for it, the frame stays silent even
        // if another entity would have had a sound.
        if (contexts.config.hasDravikSfxConfig) Choose(contexts.config.dravikSfx, entities[0])?.Play(contexts.audio);
    }

    protected abstract DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity);
}

public sealed class PlayBumpSfxSystem(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.Bump)
{
    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) => sounds.BumpSfx;
}

/// <summary>A block that the player lets go, and that sets off.</summary>
public sealed class PlayMovedSfx(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.BlockPressed.Removed())
{
    /// <summary>
    /// "&amp;&amp;" binds before "||": any block with a move passes, while one that is out without
    /// a move passes only if it is a key block.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.hasMove || entity.isMovedOut && entity.IsKeyBlock();

    /// <summary>
    /// Goes from the special to the common: a key block that is out gets KeySfx, or MovedOutSfx if
    /// the set has none, and a plain block that is not out gets MovedSfx.
    /// </summary>
    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) =>
        (entity.IsKeyBlock() ? sounds.KeySfx : null) ?? (entity.isMovedOut ? sounds.MovedOutSfx : null) ?? sounds.MovedSfx;
}

/// <summary>A block that bumps or slides is heard already.</summary>
public sealed class PlayStuckSfxSystem(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.InvalidMove)
{
    protected override bool Filter(GameEntity entity) => entity is { hasInvalidMove: true, hasBump: false, hasMove: false };

    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) => sounds.StuckSfx;
}

public sealed class PlayTurnSfxSystem(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.RotateBlockTriggered)
{
    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) => sounds.TurnSfx;
}

public sealed class PlayUnlockSfxSystem(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.LockedBlockUnlock)
{
    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) => sounds.UnlockSfx;
}

public sealed class PlayCoinSfxSystem(Contexts contexts) : PlaySfxSystem(contexts, GameMatcher.CurrencyCollected)
{
    protected override DravikSound? Choose(DravikSfxConfig sounds, GameEntity entity) => sounds.CoinSfx;
}

/// <summary>Every level begins with the first clips.</summary>
public sealed class ResetSfxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    /// <summary>
    /// An entity that has lost CurrentLevel before this runs does not reset the clips.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevel;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.hasDravikSfxConfig) contexts.config.dravikSfx.Reset();
    }
}
