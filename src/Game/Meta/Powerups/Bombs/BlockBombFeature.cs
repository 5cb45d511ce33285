/*
 * Ties the block bomb into the game: it loads the config, creates a bomb on request, carries out
 * explosions and reports bombs that were never thrown. The systems don't call each other but react
 * to flags and components on the game context and on the bomb's entity. BombService and
 * PowerupService do the actual work.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;

namespace Dravik.Meta.Powerups.Bombs;

/// <summary>A bomb floats before the shape until it is thrown, and blasts a crater into it.</summary>
public sealed class BlockBombFeature : Feature
{
    public BlockBombFeature(Contexts contexts)
    {
        // Loads the config that ExplosionSystem reads its force from, so it must have been
        // initialized before a bomb goes off.
        Add(new InitializeBombFeatureSystem(contexts));
        Add(new ExplosionSystem(contexts));
        Add(new SpawnBlockBombSystem(contexts));
        Add(new BombInputSystem(contexts));
        Add(new TrackUnusedBombSystem(contexts));
    }
}

public sealed class InitializeBombFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceDravikBombConfig(ConfigFile.Load<DravikBombConfig>("Dravik BombConfig"));
        LevelFigures.Contribute(figures =>
        {
            // Power-ups are counted only on the main track, and not at the start of a level;
            // otherwise the figure is left as it was.
            if (figures.Moment != LevelMoment.Start && LevelService.IsOnMainTrack)
                figures.PowerUpsUsed = BombService.GetCountOfPowerUpsUsedForLevel(contexts.game.currentLevelMetaData.Level);
        });
    }
}

public sealed class ExplosionSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Explosion);

    /// <summary>
    /// The entity may have changed since the trigger, so a bomb that is destroyed by now doesn't
    /// explode.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { hasExplosion: true, isDestroyed: false };

    protected override void ExecuteForEach(GameEntity bomb)
    {
        BombService.Explode(contexts.game, bomb.explosion.Center, bomb.explosion.Radius, contexts.config.dravikBomb.ExplosionForce);
        // The bomb stops being the active power-up before it is spent.
        bomb.isActivePowerUp = false;
        PowerupService.Spend(bomb);
    }
}

public sealed class SpawnBlockBombSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var game = contexts.game;
        // Checked on each run; without a request nothing happens.
        if (!game.isBlockBombRequested) return;
        BombService.SpawnBomb(game);
        // Clearing the flag makes one request give one bomb; left set, each run would spawn
        // another.
        game.isBlockBombRequested = false;
        game.ReplaceLastBombTime(TimeService.Instance.UtcNow);
        PowerupService.CountUse();
    }
}

/// <summary>A bomb that was never thrown goes with its level.</summary>
public sealed class TrackUnusedBombSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.BlockBomb.AllOf(GameMatcher.Destroyed));

    /// <summary>
    /// Throw data marks a thrown bomb, so only those without it are reported as unused when they
    /// are destroyed.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { isBlockBomb: true, hasThrowData: false };

    protected override void ExecuteForEach(GameEntity bomb) => BombService.TrackBomb(bomb, isUsed: false);
}
