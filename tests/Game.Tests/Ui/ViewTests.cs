/*
 * Checks how views follow the entities they are linked to: creation from a key or blueprint,
 * pooling, failure, closing and handing over. xUnit builds a new instance of the class for each
 * test, so each one gets its own ViewWorld, which Dispose takes down. Tests mostly ask for
 * something through an entity, then call world.Frames so that the systems can act before the view
 * is checked. The static constructor registers this assembly's blueprints, which lets the string
 * key TestView resolve to the object built below.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class ViewTests : IDisposable
{
    readonly ViewWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_named_view_stands_for_its_entity_and_goes_with_it()
    {
        var (first, second) = (world.NewParent(), world.NewParent());
        var entity = world.Game.CreateCanvasView("TestView", first);
        world.Frames();
        var view = Assert.IsType<EngineView>(entity.view.Value);
        Assert.Equal((entity, "TestView", first.sceneObject.Transform), (view.LinkedEntity, view.name, view.Transform.Parent));

        entity.Close();
        world.Frames();
        Assert.False(view.IsAlive);
        // The second Close meets an entity whose view is already gone. It must log no error, and
        // neither may the creation of another view under the same key right after it.
        entity.Close();
        world.Game.CreateCanvasView("TestView", second);
        world.Frames();
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_view_that_is_asked_for_by_a_key_is_made_once()
    {
        var (entity, parent) = (world.Game.CreateEntity(), world.NewParent());
        entity.AddAssetString("TestView");
        entity.AddParent(parent);
        // One frame would be enough to make the view. The extra ones give the systems a chance to
        // make it again, which Assert.Single would catch as a second child of the parent.
        world.Frames(3);
        Assert.Equal("TestView", entity.asset.Value);
        Assert.Same(entity.view.Value.sceneObject.Transform, Assert.Single(parent.sceneObject.Transform.Children));
    }

    /// <summary>
    /// The pool gives back the view that was released last: the entities close in the order 0, 1,
    /// so views[1] is reused first and views[0] keeps waiting.
    /// </summary>
    [Fact]
    public void A_pooled_view_is_used_again_under_its_new_parent()
    {
        var (first, second) = (world.NewParent(), world.NewParent());
        // Takes sibling index 0 under the second parent, so a reused view that is appended
        // properly must end up at index 1.
        new SceneObject("Sibling", second.sceneObject.Transform);
        var entities = new[] { first, first }.Select(parent => world.Game.CreateCanvasView("TestView", parent, isPooled: true)).ToArray();
        world.Frames();
        var views = entities.Select(entity => entity.view.Value).ToArray();
        Assert.NotSame(views[0], views[1]);

        foreach (var entity in entities) entity.Close();
        world.Frames();
        // Pooled views are switched off rather than destroyed, which is why the same objects can
        // be compared below.
        Assert.All(views, view => Assert.False(view.sceneObject.ActiveSelf));

        var again = world.Game.CreateCanvasView("TestView", second, isPooled: true);
        world.Frames();
        Assert.Same(views[1], again.view.Value);
        Assert.True(views[1].sceneObject.ActiveInHierarchy);
        Assert.Equal(1, views[1].sceneObject.Transform.SiblingIndex);

        // The other one waits under a parent that dies.
        first.sceneObject.Destroy();
        var fresh = world.Game.CreateCanvasView("TestView", second, isPooled: true);
        world.Frames();
        Assert.NotSame(views[0], fresh.view.Value);
        Assert.True(fresh.view.Value.sceneObject.ActiveInHierarchy);
    }

    /// <summary>
    /// Covers three ways to fail: a key without a blueprint, an object without a view component,
    /// and a view that throws while it is linked. None of them may stop the sound view that is
    /// requested last.
    /// </summary>
    [Fact]
    public async Task A_view_that_cannot_be_made_keeps_nobody_waiting()
    {
        var answers = new[] { new TaskCompletionSource<bool>(), new TaskCompletionSource<bool>() };
        var bad = new ViewKey[] { "Missing", ViewWorld.Plain<NoView>() };
        var modals = bad.Zip(answers, (key, answer) => world.Game.CreateAsyncModalCanvasView(key, null, ModalCategory.Popup, false, answer)).ToArray();
        var failing = world.Game.CreateCanvasView(ViewWorld.Plain<FailingView>(), null);
        var sound = world.Game.CreateCanvasView(ViewWorld.Plain<EngineView>(), null);
        world.Frames();

        Assert.Contains("Cannot find resource Missing", world.Errors);
        Assert.All(modals, modal => Assert.False(modal.isEnabled));
        // Both tasks have to complete with false. A request that never answered would leave the
        // test hanging here instead of failing an assertion.
        Assert.False(await answers[0].Task || await answers[1].Task);
        Assert.False(failing.hasView);
        Assert.True(sound.hasView);
        // The views were asked for without a parent, so leftovers of the failed ones would show up
        // as extra roots.
        Assert.Equal([sound.view.Value.sceneObject], World.Roots.Select(root => root.SceneObject));
        world.Frames();
        Assert.False(ModalService.HasAnyModalUi);
    }

    [Fact]
    public void An_entity_that_dies_unannounced_takes_its_view_along()
    {
        var entity = world.Game.CreateCanvasView(ViewWorld.Plain<EngineView>(), null);
        world.Frames();
        var view = entity.view.Value;
        // Destroy skips the Close path, and no frame is run afterwards: the view has to die within
        // this very call.
        entity.Destroy();
        Assert.False(view.sceneObject.IsAlive);
    }

    [Fact]
    public void A_view_can_be_handed_from_one_entity_to_the_next()
    {
        var view = world.NewParent();
        var (first, second) = (world.Game.CreateEntity(), world.Game.CreateEntity());
        view.Link(world.Contexts, first);
        // A view belongs to one entity at a time, so it must be unlinked before the next Link.
        // After that, closing the first entity may no longer touch it.
        Assert.Throws<InvalidOperationException>(() => view.Link(world.Contexts, second));
        ((EngineView)view).Unlink();
        view.Link(world.Contexts, second);
        first.Close();
        world.Frames();
        Assert.True(view.sceneObject.IsAlive);
        second.Close();
        world.Frames();
        Assert.False(view.sceneObject.IsAlive);
    }

    [Blueprint("TestView")]
    static SceneObject TestView()
    {
        var made = new SceneObject("TestView");
        made.Add<EngineView>();
        return made;
    }

    /// <summary>
    /// Runs once, before the first test instance is created, so the registration is shared by all
    /// tests here.
    /// </summary>
    static ViewTests() => Blueprints.Register(typeof(ViewTests).Assembly);

    sealed class NoView : Component;

    sealed class FailingView : EngineView
    {
        public override void Link(Contexts contexts, GameEntity entity) => throw new InvalidOperationException("on purpose");
    }
}
