using Dravik.Levels.Flow;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Powerups;

public static class PowerUpAdviceLayout
{
    static readonly Matcher<GameEntity> waitingBomb = GameMatcher.BlockBomb.NoneOf(GameMatcher.Destroyed, GameMatcher.Explosion, GameMatcher.ThrowData);
    static readonly Matcher<GameEntity> waitingDrill = GameMatcher.BlockDrillIdle.NoneOf(GameMatcher.Destroyed);
    static readonly Powerup shuffle = new(PowerupType.Shuffle);

    /// <summary>The level that says what the shuffle does.</summary>
    static readonly Stored<int> explainedIn = new("Dravik.ShuffleExplainedIn");

    /// <summary>Says how to use the bomb or the drill while it waits, and what the shuffle does in the first level that it is meant for.</summary>
    public static void PowerUpAdvice(this Box box)
    {
        box.Advice("Advice.Bomb", () => Exists(waitingBomb), Explanation.Duration);
        box.Advice("Advice.Drill", () => Exists(waitingDrill), Explanation.Duration);
        box.Advice("Advice.Shuffle", () => IsNew(shuffle), Explanation.Duration);
    }

    static bool IsNew(Powerup powerup) =>
        powerup is { Exists: true, IsInteractable: true, OwnCooldown.LastTimeUsed: null }
        && LevelService.IsOnMainTrack && !LevelService.IsReplay && IsFirstFrom(powerup.Offer.MinLevel);

    /// <summary>The player may have gone ahead in the list of levels, and so have left this one out.</summary>
    static bool IsFirstFrom(int level)
    {
        var current = LevelService.CompletedLevels + 1;
        if (current < level) return false;
        if (!explainedIn.Exists && !HasWonAnyFrom(level)) explainedIn.Value = current;
        return explainedIn.Value == current;
    }

    static bool HasWonAnyFrom(int level)
    {
        for (var index = level - 1; index <= LevelService.FurthestLevel; index++)
            if (LevelService.WasWon(index)) return true;
        return false;
    }

    static bool Exists(Matcher<GameEntity> waiting) => Contexts.sharedInstance.game is { isLevelComplete: false } game && game.GetGroup(waiting).Count > 0;
}
