/*
 * Decides when a mini game is put into a level, and leaves to subclasses which levels qualify and
 * how the game is made. It reacts when the camera reset flag is removed, and creates the game only
 * if a level is still being played.
 */
using Dravik.Levels.Flow;

namespace Dravik.Meta.MiniGames;

/// <summary>Offers a game on every so-manyth level, once the camera stands before it.</summary>
public abstract class BaseCreateMiniGamesSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected GameContext Game => contexts.game;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CameraReset.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        // The flag is checked again because it may have been set anew since the trigger was
        // collected.
        if (LevelService.Kind != null && !Game.isCameraReset && !LevelService.IsOver && !LevelService.IsSolved && IsMiniGameLevel()) CreateMiniGame();
    }

    protected abstract bool IsMiniGameLevel();

    protected abstract void CreateMiniGame();

    /// <summary>
    /// A negative start or an interval of 0 or less switches the game off, before the sequence is
    /// asked.
    /// </summary>
    protected static bool IsDue(int level, int start, int interval) => start >= 0 && interval > 0 && level.IsInIntervalSequence(start, interval);
}
