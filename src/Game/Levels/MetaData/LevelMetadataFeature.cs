/*
 * Turns wins on the main track into stored records and a highest level that only rises during
 * play. MetadataCompleteSystem reacts to the win, while CompletedLevelUserDataSystem restores the
 * records at the start and writes each marked one to PlayerPrefs. Both share Raise, which needs
 * the value that Initialize sets.
 */
using Dravik.Levels.Flow;

namespace Dravik.Levels.MetaData;

/// <summary>Remembers which levels of the set are done, and the highest one; that counts on past the end of the set.</summary>
public sealed class LevelMetadataFeature : Feature
{
    public LevelMetadataFeature(Contexts contexts)
    {
        // Stands before the storing system, so that a record marked by a win can be stored in the
        // same pass.
        Add(new MetadataCompleteSystem(contexts));
        Add(new CompletedLevelUserDataSystem(contexts));
    }

    internal static Stored<int> Highest(int fallback) => new("Dravik.HighestCompletedLevel", fallback, LevelService.IsWithinReach);

    /// <summary>
    /// The assignment yields the level itself, so storage and state get the same number. The
    /// fallback of 0 plays no part in a write.
    /// </summary>
    static void SetHighest(GameStateContext state, int level) => state.ReplaceHighestCompletedLevel(Highest(0).Value = level);

    static void Raise(GameStateContext state, int level)
    {
        if (state.highestCompletedLevel.Value < level) SetHighest(state, level);
    }

    sealed class MetadataCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
    {
        protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

        protected override void Execute(List<GameEntity> entities)
        {
            if (!contexts.game.isLevelComplete || !LevelService.IsOnMainTrack) return;
            LevelService.SetLevelComplete(LevelService.CompletedLevels);
            // Raised here too because the records end with the set: with 100 levels, level 120 has
            // none that could raise it.
            Raise(contexts.gameState, LevelService.CompletedLevels);
        }
    }

    /// <summary>Stores a record that is marked, whoever marks it.</summary>
    sealed class CompletedLevelUserDataSystem(Contexts contexts)
        : ForEachReactiveSystem<GameStateEntity>(contexts.gameState), IInitializeSystem, ITearDownSystem
    {
        const string CompleteKey = "Dravik.LevelComplete_";

        public void Initialize()
        {
            for (var index = 0; index < LevelService.LevelCount; index++)
            {
                var record = contexts.gameState.CreateEntity();
                record.AddLevelMetadata(index);
                record.isCompleted = PlayerPrefs.GetInt(CompleteKey + index) == 1;
            }
            SetHighest(contexts.gameState, Highest(LevelService.CompletedLevels).Value);
        }

        /// <summary>
        /// Stores the records marked since the last run, which would otherwise be lost on closing.
        /// </summary>
        public void TearDown() => Execute();

        protected override Collector<GameStateEntity> GetTrigger(Context<GameStateEntity> context) => context.CreateCollector(GameStateMatcher.Completed);

        /// <summary>
        /// A record can lose its mark or its index between the trigger and this run; ExecuteForEach
        /// reads the index unchecked.
        /// </summary>
        protected override bool Filter(GameStateEntity record) => record is { hasLevelMetadata: true, isCompleted: true };

        protected override void ExecuteForEach(GameStateEntity record)
        {
            PlayerPrefs.SetBool(CompleteKey + record.levelMetadata.Index, true);
            Raise(contexts.gameState, record.levelMetadata.Index);
        }
    }
}
