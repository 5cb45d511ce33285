/*
 * Chooses a lesson whenever the current level is set, and stores it as the TutorialStep. One
 * "Tutorial" entity stays for as long as levels with a lesson follow one another, and is given up
 * at the first without. TutorialSystem is added second, so it runs after the step has been brought
 * up to date.
 */
using Dravik.Levels.Flow;

namespace Dravik.Puzzle.Tutorial;

/// <summary>On the first levels a pointer shows what to do.</summary>
public sealed class TutorialFeature : Feature
{
    public TutorialFeature(Contexts contexts)
    {
        Add(new BeginTutorialSystem(contexts));
        Add(new TutorialSystem(contexts));
    }
}

/// <summary>Every level begins its own lesson, or none.</summary>
public sealed class BeginTutorialSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>Where special blocks first appear, from 0.</summary>
    const int SpecialBlocksLevel = 10;

    GameEntity? view;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // These points belong to the level before, and would lead the pointer astray in the new
        // one.
        if (game.hasTutorialSwipe) game.RemoveTutorialSwipe();
        if (FindStep() is { } step)
        {
            game.ReplaceTutorialStep(step);
            // Two lessons in a row share one view; only the step changes.
            if (view != null) return;
            view = game.CreateEntity();
            view.AddAsset("Tutorial");
        }
        else
        {
            if (game.hasTutorialStep) game.RemoveTutorialStep();
            if (view != null) view.isDestroyed = true;
            // Forgotten, so that the next lesson makes a new entity and does not count on the
            // destroyed one.
            view = null;
        }
    }

    int? FindStep()
    {
        var config = contexts.config.dravik;
        var level = contexts.game.currentLevel.Value;
        // No lesson off the main track, or in an active category other than 0.
        if (!LevelService.IsOnMainTrack || contexts.game is { hasActiveLevelCategory: true, activeLevelCategory.Value: not 0 }) return null;
        var hasSpecialBlocks = config.LinkedBlocksEnabled || config.KeyLockedBlocksEnabled || config.RotateBlockEnabled;
        // The first match wins. Level 10 teaches Tap if any special block is enabled, even if it
        // is also the CameraTutorialLevel; with none enabled, it is judged like the other levels.
        return level == SpecialBlocksLevel && hasSpecialBlocks ? TutorialStep.Tap
            : level == config.CameraTutorialLevel ? TutorialStep.Turn
            : config.TutorialLevels.Contains(level) ? TutorialStep.Tap
            : null;
    }
}
