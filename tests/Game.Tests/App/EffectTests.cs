using System.Numerics;
using Dravik.App.Effects;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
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
        game.Seconds(1);
        Assert.False(first.isEnabled);
        Assert.Null(view.Parent);

        var second = Game.CreateEffect("RingEffect");
        game.Frames(2);
        Assert.Same(view, second.view.Value.sceneObject.Transform);
        Assert.Equal((Vector3.Zero, Vector3.One), (view.LocalPosition, view.LocalScale));

        // Closed early, its clock must not close the next effect of the same view.
        second.isDestroyed = true;
        game.Seconds(0.5);
        var third = Game.CreateEffect("RingEffect");
        game.Seconds(0.7);
        Assert.True(third.isEnabled);
    }

    static float RingAlpha(Transform view) => view.SceneObject.GetAllInChildren<SpriteRenderer>().First().Color.A;
}
