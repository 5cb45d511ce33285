/*
 * Builds the default win effect from three paper emitters under one root that lasts 5 seconds. Two
 * fire a single burst from the lower corners, and the third pours from the top edge for 2.2
 * seconds.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Levels.End;

/// <summary>Two cannons shoot paper from the window's lower corners, and some more rains down after it.</summary>
static class LevelCompleteParticlesLayout
{
    [Blueprint("Dravik LevelCompleteParticles")]
    static SceneObject Confetti()
    {
        var whole = WinEffect.Build(duration: 5);
        Cannon(new(0, 0), lean: -16);
        Cannon(new(1, 0), lean: 16);

        var rain = Paper(new(0, 1), 180);
        // Paper pins both anchors to one point; moving the upper one to the right corner stretches
        // the emitter along the whole top edge.
        rain.Rect.AnchorMax = Vector2.One;
        // Keeps the rain equally dense: a window twice as wide as the screen gets 140 pieces a
        // second instead of 70.
        rain.PerSecond = 70 * Screen.Window.Width / Screen.Width;
        rain.Seconds = 2.2f;
        rain.Life = new(3, 4.2f);
        rain.Speed = new(150, 420);
        (rain.Spread, rain.Gravity, rain.Drag) = (20, 520, 0.35f);
        return whole;

        void Cannon(Vector2 corner, float lean)
        {
            var cannon = Paper(corner, lean);
            (cannon.Burst, cannon.Life, cannon.Speed) = (110, new(2.2f, 3.8f), new(1100, 3600));
            (cannon.Spread, cannon.Gravity, cannon.Drag) = (24, 2300, 0.72f);
        }

        ParticleEmitter Paper(Vector2 anchor, float angle)
        {
            var paper = whole.Paper();
            paper.Rect.AnchorMin = paper.Rect.AnchorMax = anchor;
            paper.Transform.LocalRotation = Rotations.Euler(new(0, 0, angle));
            return paper;
        }
    }
}
