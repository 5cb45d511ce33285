/*
 * Blocks or unblocks ads whenever the number of completed levels changes, passing itself to the
 * service as the one who blocks.
 */
using Dravik.Monetization.Ads;

namespace Dravik.Levels.Flow;

/// <summary>New players see no ads.</summary>
public sealed class LevelBlockAdsSystem(Contexts contexts)
    : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CompletedLevels);

    protected override void Execute(List<GameEntity> entities)
    {
        // With a minimum of 5, ads are blocked at 4 completed levels and unblocked from 5 on.
        if (LevelService.CompletedLevels >= contexts.config.level.MinLevelForAds) AdService.Instance.Unblock(this);
        else AdService.Instance.Block(this);
    }

    /// <summary>The service outlives the game.</summary>
    public void TearDown() => AdService.Instance.Unblock(this);
}
