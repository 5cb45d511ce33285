/*
 * Offers debug options to jump between levels and to force a win or a loss; without a current
 * level kind they change nothing.
 */
namespace Dravik.Levels.Flow;

[Category("Level")]
public sealed class LevelCheats : IRovudezDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    static bool IsPlaying => LevelService.Kind != null;

    /// <summary>As the player counts.</summary>
    public int Level
    {
        get => Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0;
        set
        {
            // Levels count from 0 inside, so entering 5 starts level 4; zero and negative input
            // start level 0.
            if (IsPlaying) LevelService.StartLevel(Math.Max(value, 1) - 1);
        }
    }

    public void NextLevel()
    {
        if (!IsPlaying) return;
        LevelService.SetLevelComplete(LevelService.CompletedLevels);
        LevelService.StartLevel(LevelService.CompletedLevels + 1);
    }

    public void PreviousLevel()
    {
        if (!IsPlaying) return;
        LevelService.SetLevelComplete(LevelService.CompletedLevels - 1);
        LevelService.StartPreviousLevel();
    }

    public void LevelComplete()
    {
        // A level that is already over keeps its outcome.
        if (IsPlaying && !LevelService.IsOver) Game.isLevelComplete = true;
    }

    public void LevelFail()
    {
        if (IsPlaying) LevelService.Fail();
    }
}
