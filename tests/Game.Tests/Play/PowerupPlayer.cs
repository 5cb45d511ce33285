/*
 * Picks at most one power-up act for the player's next turn, trying a ready drill first, then a
 * waiting bomb, then a button, and returns it as a description and an action for the caller to
 * run.
 */
using Dravik.Ecs;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Tests.Meta.Powerups;

namespace Dravik.Tests.Play;

/// <summary>Now and then reaches for a power-up, and doesn't leave one waiting for long.</summary>
sealed class PowerupPlayer(GameHost game, Random random)
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>None: the blocks are tapped as ever.</summary>
    public (string What, Action Use)? Choose()
    {
        // A ready drill ends the choice here: three times in four it is aimed at a random block,
        // otherwise nothing is chosen, and bombs and buttons aren't considered.
        if (DrillService.IsDrillReady(GameHost.Contexts))
            return GameHost.Blocks is { Length: > 0 } blocks && random.Next(4) > 0 ? ("aims the drill", () => game.Tap(blocks[random.Next(blocks.Length)])) : null;
        // A bomb with throw data is already on its way and doesn't count. Two times in three a
        // waiting bomb is passed over, and a button may still be chosen.
        if (Game.GetGroup(BombService.BombMatcher).Any(bomb => !bomb.hasThrowData) && random.Next(3) == 0)
            return random.Next(2) == 0 ? ("clicks the bomb", () => game.Click(PowerupPlay.BombPlace)) : ("flicks the bomb", Flick);

        var name = Game.isMatchModeActive ? "BoosterButton" : $"{(PowerupType)random.Next(3)}Button";
        return random.Next(30) == 0 && GameHost.Find(name) != null ? ($"clicks {name}", () => game.Click(name)) : null;
    }

    /// <summary>
    /// Next excludes its upper bound: -40 to 40 across and -10 to 89 in the other direction.
    /// </summary>
    void Flick() => game.FlickBomb(new(random.Next(-40, 41), random.Next(-10, 90)));
}
