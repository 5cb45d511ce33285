using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Ui.Views;

namespace Dravik.Levels.Providers;

/// <summary>Puts the running level into the world, plays its end and takes it away again.</summary>
public sealed class CustomLevelProvider(LevelEndRules rules)
{
    CancellationTokenSource levelLife = new();

    static Contexts Contexts => Contexts.sharedInstance;

    public LevelEndRules Rules => rules;
    public CancellationToken LevelLife => levelLife.Token;

    public void Initialize()
    {
        var set = LevelService.GetCurrentLevelSet(Contexts, out var index);
        Log.Info($"Loaded level Set {set.Name} [{index}] ({set.LevelCount} levels)");
        Contexts.game.ReplaceLevelCount(set.LevelCount);
    }

    /// <summary>An entity that goes with the running level.</summary>
    public static GameEntity CreateGameEntity()
    {
        var entity = Contexts.game.CreateEntity();
        entity.isCleanUpWithLevel = true;
        return entity;
    }

    public void CreateLevel(LevelKind kind)
    {
        Contexts.game.ReplaceLevelStartTimestamp(TimeService.Instance.UtcNow);
        kind.Build();
        foreach (var view in kind.Views) Contexts.game.CreateGameCanvasView(view).isCleanUpWithLevel = true;
    }

    public void OnLevelComplete() => LevelService.Kind?.OnComplete(new(Contexts));

    public void OnLevelFailed() => LevelService.Kind?.OnFailed(new(Contexts));

    /// <summary>Takes away all that belongs to the running level, and what is still to come of its end.</summary>
    public void CleanUp()
    {
        levelLife.Cancel();
        levelLife = new();
        var game = Contexts.game;
        foreach (var entity in game.GetGroup(GameMatcher.CleanUpWithLevel).ToArray())
        {
            // Flags and values go at once: the next level may set them again in this very frame.
            if (entity.hasBlockType || entity.hasView || entity.hasAsset || entity.hasAssetReference) entity.Close();
            else entity.Destroy();
        }
        game.skinEnvironmentOverrideEntity?.Destroy();
        game.levelMechanicsTrackingDataEntity?.Destroy();
        if (Contexts.config.dravik.MainMovesEnabled && game.hasChallengeRemainingMoves) game.RemoveChallengeRemainingMoves();
    }
}
