using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;

namespace Dravik.Meta.SkinTrack;

public sealed class ProgressionTrackFeature : Feature
{
    public ProgressionTrackFeature(Contexts contexts)
    {
        Add(new SettleTrackCoinsSystem(contexts));
        Add(new CompleteProgressionTrackSystem(contexts));
        Add(new Stored<int>("Dravik.ProgressionTrack.Index", 0, index => index is >= 0 and < int.MaxValue / 2)
            .In<ProgressionTrackTargetIndexComponent>(contexts));
    }
}

/// <summary>A completed level of the main track fills the target a little more.</summary>
public sealed class CompleteProgressionTrackSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) =>
        entity.isLevelComplete && contexts.config.dravik.SkinsProgressionTrackEnabled && !contexts.game.hasLevelEndOverridePopup && LevelService.IsOnMainTrack;

    protected override void Execute(List<GameEntity> entities)
    {
        var (previous, current) = ProgressSkin.Advance(contexts);
        var (stops, target) = ProgressionTrack.LayOut(contexts);
        contexts.game.ReplaceProgressionTrackStatus(previous, current);
        contexts.game.ReplaceProgressionTrackStops(stops, target);
    }
}

/// <summary>
/// On the track a level has coins only if it fills a stop of coins, or ends with chests. This comes a frame after the step:
/// by then the coins are owed, and all who look at the target have seen the one that was filled.
/// </summary>
public sealed class SettleTrackCoinsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ProgressionTrackStops);

    protected override void Execute(List<GameEntity> entities)
    {
        var (game, track) = (contexts.game, contexts.game.progressionTrackStops);
        if (track.Value[track.Target].IsCoins && game.progressionTrackStatus.CurrentProgress == ProgressSkin.Full) ProgressionTrack.MoveOn(game);
        else if (!game.isChestReady) LevelEndCoins.Owed?.Drop();
    }
}
