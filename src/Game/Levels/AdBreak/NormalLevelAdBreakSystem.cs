using Dravik.Levels.Kinds;
using Dravik.Monetization.Ads;

namespace Dravik.Levels.AdBreak;

/// <summary>Asks for an ad in the middle of a level of the main track, after so many blocks that the player sent off.</summary>
public sealed class NormalLevelAdBreakSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => CountAnew(contexts, hasBreaks: true);

    /// <summary>Every level of the main track begins the count anew; the name of its file says whether it has breaks.</summary>
    public static void StartLevel(Contexts contexts, string file) =>
        CountAnew(contexts, file.StartsWith(contexts.config.dravik.NormalLevelAdBreakLevelPrefix, StringComparison.Ordinal));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.BlockPressed.Removed());

    protected override bool Filter(GameEntity entity) => entity is { isBlockPressed: false, isMovedOut: true };

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game is not { hasNormalLevelAdBreakBlocksNeeded: true, hasLevelType: true, levelType.Value: LevelType.Normal }) return;
        if (contexts.game.normalLevelAdBreakBlocksNeeded.Value - 1 is > 0 and var left)
        {
            contexts.game.ReplaceNormalLevelAdBreakBlocksNeeded(left);
            return;
        }
        AdService.Instance.ShowInterstitial(new("normal_level_ad_break", ""));
        CountAnew(contexts, hasBreaks: true);
    }

    static void CountAnew(Contexts contexts, bool hasBreaks)
    {
        var config = contexts.config.dravik;
        if (!config.NormalLevelAdBreakEnabled) return;
        contexts.game.ReplaceNormalLevelAdBreakBlocksNeeded(hasBreaks ? config.NormalLevelAdBreakBlocksNeeded : int.MaxValue);
    }
}
