using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Powerups;

public static class PowerUpAdviceLayout
{
    static readonly Matcher<GameEntity> waitingBomb = GameMatcher.BlockBomb.NoneOf(GameMatcher.Destroyed, GameMatcher.Explosion, GameMatcher.ThrowData);
    static readonly Matcher<GameEntity> waitingDrill = GameMatcher.BlockDrillIdle.NoneOf(GameMatcher.Destroyed);

    /// <summary>Says how to use the bomb or the drill while it waits.</summary>
    public static void PowerUpAdvice(this Box box)
    {
        box.Advice("Advice.Bomb", () => Exists(waitingBomb));
        box.Advice("Advice.Drill", () => Exists(waitingDrill));
    }

    static bool Exists(Matcher<GameEntity> waiting) => Contexts.sharedInstance.game is { isLevelComplete: false } game && game.GetGroup(waiting).Count > 0;
}
