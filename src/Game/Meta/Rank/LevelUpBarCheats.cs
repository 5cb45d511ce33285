/*
 * Debug options that set the player's rank and the progress of the rank bar directly in the game
 * context.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Rank;

[Category("Rank")]
public sealed class LevelUpBarCheats : IRovudezDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int CurrentLevel
    {
        get => Game.hasUserLevelBar ? Game.userLevelBar.Value : 0;
        // Values below 0 become 0.
        set => Game.ReplaceUserLevelBar(Math.Max(0, value));
    }

    /// <summary>Fills the bar, and lets something leave that is no block.</summary>
    public void LevelUp()
    {
        Game.ReplaceCurrentUserLevelBarProgress(1.1f);
        var step = Game.CreateEntity();
        step.isMovedOut = true;
        // The entity stays for 0.1 seconds before it is closed, counted in unscaled time.
        Tweens.After(0.1f, step.Close).Unscaled();
    }

    public void ResetCurrentLevelProgress() => Game.ReplaceCurrentUserLevelBarProgress(0);
}
