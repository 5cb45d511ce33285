/*
 * Finds screen points for the hammer mini game and reads its reward tower, for tests that play it
 * with a pointer. A block counts as reachable when a ray through a point 0.45 out from its middle
 * on some side hits its own collider. Strike ties this together: it waits for the aim, watches the
 * marker and clicks the button. The views are looked up on each call, so they have to be on
 * screen.
 */
using System.Globalization;
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Meta.MiniGames;

/// <summary>Where a player reaches the hammer, and what is seen of its tower.</summary>
static class HammerPlay
{
    static GameContext Game => GameHost.Contexts.game;

    public static Vector2 ButtonPlace => OnScreen(GameHost.Find<HammerSwing>()!.Button);

    /// <summary>None while there is no hammer block, or others hide it.</summary>
    public static Vector2? BlockPlace =>
        Game.isHammerGameBlock && GameHost.Find<HammerGameBlockView>() is { } view
            ? BlockService.Directions.Select(side => (Vector2?)OnScreen(view.Transform, (Vector3)side * 0.45f))
                .FirstOrDefault(point => BlockService.Raycast(GameHost.Contexts, point!.Value)?.Collider == view.Collider)
            : null;

    public static HammerGameRewardItemView[] Slots => [.. GameHost.Find<HammerTower>()!.SceneObject.GetAllInChildren<HammerGameRewardItemView>()];

    /// <summary>
    /// Counts claimed slots whose coin label is showing, so a slot that gave something else adds
    /// nothing.
    /// </summary>
    public static int LitCoins =>
        Slots.Where(slot => slot.IsClaimed && slot.CoinLabel.SceneObject.ActiveSelf).Sum(slot => int.Parse(slot.CoinLabel.Text, CultureInfo.InvariantCulture));

    public static Vector2 OnScreen(Transform part, Vector3 offset = default) => Camera.Main!.WorldToScreenPoint(part.ToWorld(offset)).AsVector2();

    /// <summary>Presses the button when the marker passes this aim.</summary>
    public static void Strike(this GameHost game, float aim)
    {
        // The marker means nothing before the aiming phase, which may follow an animation or a
        // popup.
        game.Until(() => Game.hammerGameEntity is { isAiming: true }, seconds: 20);
        game.Frames(2);
        // Dividing by Reach makes 0 the centre and 1 the edge that still pays; the marker also
        // goes a little beyond it. The tolerance of 0.025 has to span the marker's step in one
        // frame, or the wait could miss the aim.
        game.Until(() => Math.Abs(GameHost.Find<HammerGauge>()!.Marker.LocalPosition.X / HammerGauge.Reach - aim) < 0.025f);
        game.Click(ButtonPlace);
    }
}
