/*
 * Follows effects and a jumping face through their life in a running game, frame by frame. The
 * first test creates the same effect three times and checks that its view is pooled, reset and
 * safe from an older timer. The second builds a face by hand, samples its height in every frame
 * and compares the beginning with the end.
 */
using System.Numerics;
using Dravik.App.Effects;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.App;

public class EffectTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void An_effect_ends_by_itself_and_is_used_again_as_authored()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        var parent = Game.camera.Value.SceneObject.GetInParents<IView>();

        var first = Game.CreateEffect("RingEffect", new(1, 2, 3), scale: new(3), color: Color.Hex("#FF7A6B"), parent: parent);
        game.Frames(2);
        var view = first.view.Value.sceneObject.Transform;
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(3)), (view.LocalPosition, view.LocalScale));
        Assert.Same(parent!.sceneObject.Transform, view.Parent);
        Assert.True(RingAlpha(view) > 0);
        // One second is enough for the effect to finish. Its entity is then disabled and its view
        // detached from the parent.
        game.Seconds(1);
        Assert.False(first.isEnabled);
        Assert.Null(view.Parent);

        var second = Game.CreateEffect("RingEffect");
        game.Frames(2);
        // The same view comes back, and the position and scale of the first use must not stick to
        // it.
        Assert.Same(view, second.view.Value.sceneObject.Transform);
        Assert.Equal((Vector3.Zero, Vector3.One), (view.LocalPosition, view.LocalScale));

        // Closed early, its clock must not close the next effect of the same view.
        second.isDestroyed = true;
        // The timing matters here. An effect ends within about a second, so a timer left over from
        // the second one would fire during the 0.7 seconds given to the third, which by itself is
        // not yet due to end.
        game.Seconds(0.5);
        var third = Game.CreateEffect("RingEffect");
        game.Seconds(0.7);
        Assert.True(third.isEnabled);
    }

    [Fact]
    public void A_happy_face_jumps_over_and_over_from_its_place()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        var canvas = new SceneObject("Canvas", ui: true);
        canvas.Add<Canvas>();
        var face = new SceneObject("Face", canvas.Transform, ui: true);
        // The face stays inactive until its view has been given its parts. The jumping is then
        // observed from each activation.
        face.SetActive(false);
        face.Rect.AnchoredPosition = new(0, 100);
        var view = face.Add<SuccessEmojiView>();
        (view.Image, view.Emojis, view.JumpRotations) = (face.Add<Image>(), [new RoundedPicture()], [(10, 0.2f), (0, 0.2f)]);
        // The second round shows that a face switched off in the middle of a jump starts again
        // from height 100 and not from where it stopped.
        for (var i = 0; i < 2; i++)
        {
            face.SetActive(true);
            var heights = new List<float>();
            for (var frame = 0; frame < 180; frame++)
            {
                game.Frames();
                heights.Add(face.Rect.AnchoredPosition.Y);
            }
            Assert.InRange(heights.Min(), 99.9f, 101);
            // The first and the last 60 of the 180 frames must both reach the top, which shows
            // that the jump repeats. The minimum stays near 100, so the face does not sink below
            // its place.
            Assert.InRange(heights.Take(60).Max(), 125, 130.1f);
            Assert.InRange(heights.TakeLast(60).Max(), 125, 130.1f);
            face.SetActive(false);
        }
    }

    static float RingAlpha(Transform view) => view.SceneObject.GetAllInChildren<SpriteRenderer>().First().Color.A;
}
