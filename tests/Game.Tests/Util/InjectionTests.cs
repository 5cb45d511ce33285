/*
 * Checks the container and what is built around it: bindings with their hooks, installers,
 * contexts, the service locator, singleton components and tickables. Most tests let hooks write
 * into one list and compare it as a whole, which pins down order, repetition and omission at once.
 * Containers put services into the static locator and take them out when disposed, so a test has
 * to dispose a container before the same service can be installed again. Tests with scene objects
 * need a game host, whose frames drive loading and ticking.
 */
using Dravik.Engine.Scene;
using Dravik.Util.Events;
using Dravik.Util.Injection;
using Dravik.Util.Lifetime;
using Dravik.Util.Locator;
using Dravik.Util.Ticking;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class InjectionTests : IDisposable
{
    readonly DiContainerBuilder builder = new();
    readonly List<string> told = [];

    interface IShop;
    sealed class Shop : IShop;
    /// <summary>
    /// Needs a shop to be constructed, so it depends on another binding and can't be made with
    /// FromNew.
    /// </summary>
    sealed record Clerk(IShop Shop);

    /// <summary>
    /// Being both a component and an installer, it can be passed directly, or be found on a scene
    /// object. Its link puts the shop into the static locator, so two living containers can't both
    /// install it.
    /// </summary>
    sealed class ShopInstaller : BehaviourInstaller
    {
        public override void Install(DiContainerBuilder builder) => builder.Bind<IShop, Shop>().FromNew().LinkToServiceLocator();
    }

    sealed class Lonely : SingletonBehaviour<Lonely>;
    sealed class Lasting : PersistentSingletonBehaviour<Lasting>;
    sealed class Once : BehaviourSingleton<Once>;

    /// <summary>
    /// xUnit makes a new instance of the class for each test and disposes it afterwards, so builder
    /// and told start out fresh.
    /// </summary>
    public void Dispose() => PerRun.Reset();

    [Fact]
    public void Objects_are_made_once_when_needed_and_hooks_run_in_the_order_of_declaration()
    {
        // The clerk is declared before the shop it needs. Making it resolves the shop on the way,
        // so the shop's init hook is heard first.
        builder.Bind<Clerk>().FromFunction(container => new(container.Resolve<IShop>())).NonLazy()
            .WhenInit((_, _) => told.Add("clerk")).WhenDispose(_ => told.Add("-clerk"));
        builder.Bind<IShop, Shop>().FromNew().WhenInit((_, _) => told.Add("shop")).WhenDispose(_ => told.Add("-shop"));
        // Nobody resolves the string, so its dispose hook must stay silent, and the lazy binding
        // below is never made.
        builder.Bind<string>().FromInstance("unused").WhenDispose(told.Add);
        builder.Bind().FromFunction(_ => told.Add("lazy"));
        builder.Bind().FromFunction(_ => told.Add("typeless")).NonLazy().WhenDispose(() => told.Add("-typeless"));
        var container = builder.BeforeResolve(() => told.Add("before")).WhenDispose(() => told.Add("end")).Build();
        // The second container hands out the objects of the first without owning them, so
        // disposing it adds nothing to the list.
        var sharing = new DiContainerBuilder().Bind([container]).Build();
        Assert.Same(container.Resolve<Clerk>().Shop, sharing.Resolve<IShop>());
        container.Dispose();
        sharing.Dispose();
        // On disposal the container's own hook comes first, then those of the bindings in the
        // order of declaration: clerk, shop, typeless.
        Assert.Equal(["before", "typeless", "shop", "clerk", "end", "-clerk", "-shop", "-typeless"], told);
    }

    [Fact]
    public void What_stands_behind_a_failing_hook_still_runs()
    {
        var fails = true;
        builder.Bind<string>().FromInstance("first").WhenInit((_, _) => Tell("init")).WhenInit((_, _) => told.Add("after init"))
            .WhenDispose(_ => Tell("dispose")).WhenDispose(_ => told.Add("after dispose"));
        builder.Bind<IShop, Shop>().FromNew().WhenDispose(_ => told.Add("shop"));
        var container = builder.WhenDispose(() => Tell("end")).Build();
        container.Resolve<IShop>();
        // The first init hook throws, so the second isn't reached and the object doesn't count as
        // resolved. The next Resolve runs the hooks again from the start, hence "init" twice.
        Assert.Throws<TimeoutException>(container.Resolve<string>);
        fails = false;
        container.Resolve<string>();
        fails = true;
        // Disposal differs from init: the hooks of the container and of the bindings all run
        // although two of them throw, and the error comes out afterwards.
        Assert.Throws<TimeoutException>(container.Dispose);
        Assert.Equal(["init", "init", "after init", "end", "dispose", "after dispose", "shop"], told);

        void Tell(string hook)
        {
            told.Add(hook);
            if (fails) throw new TimeoutException();
        }
    }

    [Fact]
    public void Bindings_that_do_not_fit_say_why()
    {
        builder.Bind<Clerk>().FromFunction(container => new(container.Resolve<IShop>()));
        // Clerk and shop need each other. The container has to notice the circle, or resolving
        // would recurse without end.
        builder.Bind<IShop>().FromFunction(container => container.Resolve<Clerk>().Shop);
        // A null instance is accepted here and reported only when it is resolved.
        builder.Bind<string>().FromInstance(null!);
        var container = builder.Build();
        (Action Attempt, string Message)[] cases =
        [
            (() => container.Resolve<Clerk>(), "Circular dependency found resolving Clerk"),
            (() => container.Resolve<Shop>(), "Object of type Shop could not be resolved"),
            (() => container.Resolve<string>(), "Object of type String Binding returned a null object"),
            (() => builder.Bind<IShop, Shop>().FromNew(), "Container builder already has a binding of type IShop registered"),
            (() => builder.Bind<IShop, Clerk>(), "Binding with interface type IShop is not assignable to concrete type Clerk"),
            (() => builder.Bind<Clerk>().FromNew(), "Object of type Clerk cannot be instantiated on runtime"),
        ];
        // The last two cases name types that are already bound, yet the complaint about the unfit
        // type comes before the one about the duplicate.
        foreach (var (attempt, message) in cases) Assert.Equal(message, Assert.Throws<DiException>(attempt).Message);
    }

    [Fact]
    public void Each_install_tears_down_its_own_links_and_a_failed_one_leaves_none()
    {
        var rang = new Event<int>();
        var count = 0;
        // Each install calls the function anew, so the first container holds "1" and the second
        // "2". The link makes the string without anybody resolving it.
        var context = new DiContext<string>(new CallbackInstaller(bindings =>
            bindings.Bind<string>().FromFunction(() => $"{++count}").LinkEvent(_ => rang, name => () => told.Add(name))));
        var (first, second) = (context.Install(), context.Install());
        // The added installer fails on its null instance. Whatever this install had linked by then
        // must be gone, or the event below would tell a further name.
        Assert.Throws<DiException>(() => context.Install(new CallbackInstaller(bindings => bindings.Bind<Shop>().FromInstance(null!).NonLazy())));
        first.Dispose();
        rang.Raise(0);
        // Only the second install still listens, since disposing the first took its link away.
        Assert.Equal(["2"], told);
        Assert.Equal("2", context.GetContainerUnsafe().Resolve<string>());
        second.Dispose();
        Assert.Throws<AccessViolationException>(context.GetContainerUnsafe);
    }

    [Fact]
    public void A_service_is_in_the_locator_while_its_container_lives_and_a_cache_waits_for_it()
    {
        var cached = new CachedService<IShop>();
        Assert.Throws<InvalidOperationException>(() => cached.Value);
        var container = DiContainerBuilder.BuildFromInstallers(new ShopInstaller());
        // The refused second install must not take the registration of the first with it, which
        // the next line relies on.
        Assert.Contains("already added", Assert.Throws<InvalidOperationException>(() => DiContainerBuilder.BuildFromInstallers(new ShopInstaller())).Message);
        Assert.Same(container.Resolve<IShop>(), cached.Value);
        container.Dispose();
        Assert.False(ServiceLocator.Has<IShop>());
        // The cache keeps the shop it has found once, even after the locator has lost it.
        Assert.NotNull(cached.Value);
    }

    [Fact]
    public void A_scene_lives_with_its_context_and_goes_again_if_that_cannot_be_installed()
    {
        using var game = GameHost.Start(new());
        Scenes.Add(new("Town", () =>
        {
            var scene = new SceneObject();
            new SceneObject("Shop", scene.Transform).Add<ShopInstaller>();
            return scene;
        }));
        // The installer binds no Clerk, so the install fails after the scene was asked for. The
        // scene and the shop in the locator must both be gone by then.
        var failing = new SceneDiContext<Clerk, ShopInstaller>("Town", false).Install();
        game.Until(() => failing.IsFaulted);
        Assert.True(Scenes.Find("Town") == null && !ServiceLocator.Has<IShop>());
        var installed = game.Await(new SceneDiContext<IShop, ShopInstaller>("Town", false).Install());
        Assert.NotNull(GameHost.Find("Shop"));
        installed.Dispose();
        // The scene isn't gone at once on disposal, so the game gets two frames to remove it.
        game.Frames(2);
        Assert.True(GameHost.Find("Shop") == null && !ServiceLocator.Has<IShop>());
    }

    [Fact]
    public void Of_a_single_component_a_second_destroys_itself_and_a_lost_one_is_made_again()
    {
        using var game = new GameHost();
        var first = Lonely.Instance;
        // The second component is already destroyed when Add returns, and the first remains the
        // instance.
        Assert.False(new SceneObject().Add<Lonely>().IsAlive);
        Assert.Same(first, Lonely.Instance);
        first.SceneObject.Destroy();
        Assert.True(Lonely.Instance is { IsAlive: true, IsInitialized: true });
    }

    [Fact]
    public void Lasting_components_belong_to_no_scene_and_one_made_once_is_not_made_again()
    {
        using var game = new GameHost();
        var once = Once.Instance;
        Assert.Equal((null, null, false), (Lasting.Instance.SceneObject.Scene, once.SceneObject.Scene, Once.InstanceWasDestroyed));
        once.SceneObject.Destroy();
        // Unlike Lonely, this one hands out its destroyed object instead of making another. A new
        // one comes only after ClearInstance.
        Assert.Equal((once, true), (Once.Instance, Once.InstanceWasDestroyed));
        Once.ClearInstance();
        Assert.True(Once.Instance.IsAlive);
    }

    [Fact]
    public void A_component_found_among_children_is_ticked_until_its_tick_disposes_the_container()
    {
        using var game = new GameHost();
        var root = new SceneObject();
        new SceneObject("Child", root.Transform).Add<ShopInstaller>();
        // The tick below captures this variable and reads it only once frames run, after Build has
        // filled it.
        DiContainer container = null!;
        // The installer sits on the child, and this binding searches the root alone, so resolving
        // it fails at the end.
        builder.Bind<IInstaller>().FromSceneObject(root);
        builder.Bind<ITickablesService>().FromInstance(root.Add<TickablesService>());
        builder.Bind<ShopInstaller>().FromSceneObjectInChildren(root).LinkToTickablesService(_ => () =>
        {
            told.Add("tick");
            // Disposing from within the third tick must end the ticking at once, so the seven
            // frames left add nothing.
            if (told.Count == 3) container.Dispose();
        });
        container = builder.Build();
        game.Frames(10);
        Assert.Equal(3, told.Count);
        Assert.EndsWith("could not be found", Assert.Throws<DiException>(container.Resolve<IInstaller>).Message);
    }

    [Fact]
    public void Tickables_join_after_a_pass_and_can_be_removed_within_one()
    {
        var all = new TickablesContainerTickable();
        CallbackTickable second = new(() => told.Add("b")), third = new(() => told.Add("c")), brief = new(() => told.Add("d"));
        CallbackTickable first = new(() =>
        {
            told.Add("a");
            all.RemoveNow(second);
            all.Remove(third);
        });
        foreach (var tickable in (ITickable[])[first, second, third, brief]) all.Add(tickable);
        // This one is still waiting to join, so it is never ticked.
        all.RemoveNow(brief);
        for (var pass = 0; pass < 3; pass++) all.Tick();
        // The first pass ticks nothing, as the tickables join after it. In the second, "a" removes
        // b at once, while c still has its turn before it goes. The third has only "a", which
        // repeats both removals without harm.
        Assert.Equal(["a", "c", "a"], told);
        Assert.Throws<InvalidOperationException>(() => all.Add(first));
    }
}
