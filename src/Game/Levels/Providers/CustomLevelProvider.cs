using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Ui.Views;

namespace Dravik.Levels.Providers;

/// <summary>Puts the running level into the world, plays its end and takes it away again.</summary>
public sealed class CustomLevelProvider(Contexts contexts, LevelEndRules rules)
{
    readonly Group<GameEntity> ofLevel = contexts.game.GetGroup(GameMatcher.CleanUpWithLevel);
    CancellationTokenSource levelLife = new();

    public LevelEndRules Rules => rules;
    public CancellationToken LevelLife => levelLife.Token;

    public void Initialize()
    {
        var set = LevelService.GetCurrentLevelSet(contexts);
        Log.Info($"Loaded level Set {set.Name} [{contexts.config.dravik.ActiveLevelSet}] ({set.LevelCount} levels)");
        contexts.game.ReplaceLevelCount(set.LevelCount);
    }

    public void CreateLevel(LevelKind kind)
    {
        contexts.game.ReplaceLevelStartTimestamp(TimeService.Instance.UtcNow);
        kind.Build();
        foreach (var view in kind.Views) contexts.game.CreateGameCanvasView(view).isCleanUpWithLevel = true;
    }

    public void OnLevelComplete() => LevelService.Kind?.OnComplete(new(contexts));

    public void OnLevelFailed() => LevelService.Kind?.OnFailed(new(contexts));

    /// <summary>Takes away all that belongs to the running level, and what is still to come of its end.</summary>
    public void CleanUp()
    {
        levelLife.Cancel();
        levelLife = new();
        var game = contexts.game;
        foreach (var entity in ofLevel.ToArray())
        {
            // Flags and values go at once: the next level may set them again in this very frame.
            if (entity.hasBlockType || entity.hasView || entity.hasAsset || entity.hasAssetReference) entity.Close();
            else entity.Destroy();
        }
        game.skinEnvironmentOverrideEntity?.Destroy();
        game.levelMechanicsTrackingDataEntity?.Destroy();
        if (contexts.config.dravik.MainMovesEnabled && game.hasChallengeRemainingMoves) game.RemoveChallengeRemainingMoves();
    }
}
