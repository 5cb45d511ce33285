/*
 * Drives power-ups in a running game for tests. Start opens a level with power-ups enabled and
 * ends in Resume, which returns once play can begin; Ask then clicks a button, and Finish waits
 * until no power-up is active. The helpers keep no state: they read the contexts and the scene of
 * the current GameHost, so a game must be running first.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Scene;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Buttons;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.Mechanics;
using Dravik.Ui.Modals;

namespace Dravik.Tests.Meta.Powerups;

static class PowerupPlay
{
    public static GameContext Game => GameHost.Contexts.game;

    public static Vector2 BombPlace => GameHost.Contexts.config.dravikBomb.RelativeScreenPosition.AsVector2() * Screen.Size;

    public static bool IsAnyActive => Game.GetGroup(GameMatcher.ActivePowerUp).Count > 0;

    public static GameHost Start(int level, int coins = 1000, Dictionary<string, object?>? config = null)
    {
        var game = GameHost.Start(new() { Level = level, Coins = coins, With = ["Powerups"], Config = config ?? [] });
        // Marked as seen before Resume, so that these tutorials don't open a popup over the
        // buttons.
        foreach (var mechanics in new[] { "linked_blocks", "locked_blocks", "rotate_blocks" }) ShowGameMechanicsTutorialPopupSystem.SetTutorialSeen(mechanics, true);
        return game.Resume();
    }

    /// <summary>Leaves the menu, and waits until the buttons are awake.</summary>
    public static GameHost Resume(this GameHost game)
    {
        game.Play().Until(() => !ModalService.HasAnyModalUi && Game.isPowerUpsAvailable);
        game.Frames(2);
        return game;
    }

    public static PowerUpButton ButtonOf(PowerupType type) => GameHost.Find($"{type}Button")!.Get<PowerUpButton>()!;

    /// <summary>Clicks its button, and waits until it floats.</summary>
    public static void Ask(this GameHost game, PowerupType type)
    {
        game.Frames(2);
        game.Click($"{type}Button");
        game.Seconds(0.5);
    }

    public static void Finish(this GameHost game)
    {
        game.Until(() => !IsAnyActive);
        game.Frames(3);
    }

    public static void Drag(this GameHost game, Vector2 from, Vector2 way, bool letsGo = true)
    {
        // The pointer is at the start before it is pressed. Steps 0 to 5 then cover the way in
        // fifths, a frame each: a way of 100 is reported at 0, 20, 40, 60, 80 and 100.
        game.Host.MovePointer(from);
        game.Host.Press();
        for (var step = 0; step <= 5; step++)
        {
            game.Host.MovePointer(from + way * step / 5);
            game.Frames();
        }
        // Without the release the drag stays held, and the caller has to end it.
        if (letsGo) game.Host.Release();
        game.Frames();
    }

    public static void FlickBomb(this GameHost game, Vector2 way) => game.Drag(BombPlace, way);

    public static Vector2 OnScreen(Vector3 point) => Game.camera.Value.WorldToScreenPoint(point).AsVector2();

    /// <summary>
    /// Cells come with z running fastest, then y, then x. A zero in any dimension gives an empty
    /// box.
    /// </summary>
    public static BlockData[] Box(int width, int height, int depth) =>
        [.. from x in Enumerable.Range(0, width) from y in Enumerable.Range(0, height) from z in Enumerable.Range(0, depth) select Puzzle.Shapes.At(x, y, z)];
}
