/*
 * Gives levels a counted budget of moves that ranks refill. When the level's kind is set, the
 * count is loaded into the ChallengeRemainingMoves component; each later change of that component
 * is stored, and completing the level turns a partly filled bar into a rank. MovesOnRankUpService
 * holds the rules and NormalLevelUpBarService raises the rank. The config has to be loaded before
 * anything asks whether the rules are enabled.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Hints;
using Dravik.Ui.Views;

namespace Dravik.Meta.Rank.Moves;

/// <summary>Every level begins with the same number of moves, whatever its size, and each rank adds more.</summary>
public sealed class MovesOnRankUpFeature : Feature
{
    public MovesOnRankUpFeature(Contexts contexts)
    {
        Add(new MovesOnRankUpInitializeSystem(contexts));
        Add(new MovesOnRankUpSetMovesSystem(contexts));
        Add(new MovesOnRankUpSaveRemainingMovesSystem(contexts));
        Add(new MovesOnRankUpShowTutorialSystem(contexts));
        // The rank is paid in the frame in which the win is stored, or a kill in between would have it paid twice.
        Insert(new MovesOnRankUpSilentlyCompleteRankOnLevelComplete(contexts), typeof(DravikLevelFeature), before: typeof(LevelHintFeature));
    }
}

public sealed class MovesOnRankUpInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceMovesOnRankUpConfig(ConfigFile.Load<MovesOnRankUpConfig>("MovesOnRankUp"));
}

public sealed class MovesOnRankUpSetMovesSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (MovesOnRankUpService.Enabled) contexts.game.ReplaceChallengeRemainingMoves(MovesOnRankUpService.LoadMovesCount());
        // Must follow the line above: with no start count stored yet (-1), this call copies the
        // count that was just set.
        if (LevelService.IsOnMainTrack) NormalLevelUpBarService.LoadStartMovesOnRankUp();
    }
}

public sealed class MovesOnRankUpSaveRemainingMovesSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// Loading a level's count triggers this as well, so a fresh level stores its starting moves at
    /// once.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChallengeRemainingMoves);

    protected override bool Filter(GameEntity entity) => entity.hasChallengeRemainingMoves && MovesOnRankUpService.Enabled;

    protected override void Execute(List<GameEntity> entities) => MovesOnRankUpService.SaveMovesCount(contexts.game.challengeRemainingMoves.Value);
}

public sealed class MovesOnRankUpShowTutorialSystem(Contexts contexts) : MultiReactiveSystem(
    contexts.game.CreateCollector(GameMatcher.LevelKind),
    contexts.gameState.CreateCollector(GameStateMatcher.Pause.Removed()))
{
    /// <summary>
    /// The seen flag is stored only as the hint leaves, so until then this field keeps a second
    /// hint from opening over a live one.
    /// </summary>
    GameEntity? hint;

    protected override void Execute(List<Entity> entities)
    {
        // A level may begin paused; the end of the pause triggers this again, and the hint opens
        // then.
        if (contexts.gameState.isPause || hint is { isEnabled: true, isDestroyed: false }) return;
        if (!MovesOnRankUpService.Enabled || MovesOnRankUpService.TutorialSeen) return;
        hint = contexts.game.CreateGameCanvasView(MovesOnRankUpTutorialPopupView.Asset);
        hint.isCleanUpWithLevel = true;
    }
}

/// <summary>Each level begins with an empty bar, so that its first moves last until the next rank.</summary>
public sealed class MovesOnRankUpSilentlyCompleteRankOnLevelComplete(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        // A bar at 0 has just been emptied by a rank and earns no other, while even a share of 0.1
        // brings a whole one. Completing the rank sets the bar to 0, so another run pays nothing.
        if (MovesOnRankUpService.Enabled && contexts.game.currentUserLevelBarProgress.Value != 0) NormalLevelUpBarService.CompleteRankSilently();
    }
}
