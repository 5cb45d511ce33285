/*
 * Checks the rules of entities, groups, collectors, indexes and reactive systems on the small
 * World of Things declared for these tests. xUnit makes a new instance for each test, so each
 * begins with an empty world. Healthy and Nested note the health values handed to each run, which
 * makes both the filtering and the order visible.
 */
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Engine.Tests.Entities;

public sealed class ContextTests
{
    readonly World world = new();

    [Fact]
    public void Groups_follow_the_components_in_order_of_entry()
    {
        var first = world.Create(1);
        var visible = world.GetGroup(World.Visible);
        var second = world.Create(2);
        first.IsHidden = true;
        Assert.Same(second, visible.GetSingleEntity());

        first.IsHidden = false;
        second.Health = 5;
        // Coming back puts first at the end. A new value for second is a replacement and does not
        // move it.
        Assert.Equal([second, first], visible);
        Assert.Throws<EntityException>(visible.GetSingleEntity);
        // Equal matchers share one group, however their conditions were put together.
        Assert.Same(visible, world.GetGroup(Matcher<Thing>.Empty.NoneOf(1).AllOf(0)));
    }

    [Fact]
    public void A_destroyed_entity_never_comes_back()
    {
        var visible = world.GetGroup(World.Visible);
        var hidden = world.Create(1);
        hidden.IsHidden = true;
        var joined = 0;
        var notices = 0;
        visible.OnEntityAdded += _ => joined++;
        // Counts 100 if the entity still were enabled when the notice comes, so a sum of 1 means
        // one notice, sent after disabling.
        hidden.OnDestroyEntity += entity => notices += entity.isEnabled ? 100 : 1;

        hidden.Destroy();
        // Changes to a destroyed entity, and a second Destroy, are passed over without an
        // exception.
        hidden.Health = 7;
        hidden.IsHidden = true;
        hidden.Destroy();
        var next = world.Create(2);

        // Only next joined: hidden had left the group before the listener was added and did not
        // enter again.
        Assert.Equal((1, 1), (joined, notices));
        Assert.Empty(hidden.GetComponents());
        Assert.NotSame(hidden, next);
        Assert.Equal([next], world.GetEntities());
    }

    [Fact]
    public void Wrong_changes_are_refused()
    {
        var thing = world.Create(1);
        // Create has already given the thing its Health, and it was never hidden, so there is one
        // component too many to add and one too few to remove.
        Assert.Throws<EntityException>(() => thing.AddComponent(Thing.HealthIndex, new Health()));
        Assert.Throws<EntityException>(() => thing.RemoveComponent(Thing.HiddenIndex));
        thing.Retain(this);
        // Only an owner that has retained the entity can release it.
        Assert.Throws<EntityException>(() => thing.Release("a stranger"));
        Assert.Equal(1, thing.Health);
    }

    [Fact]
    public void Collectors_keep_each_changed_entity_once()
    {
        var first = world.Create(1);
        // A collector starts empty, even though first already matches.
        var added = world.CreateCollector(World.WithHealth);
        var removed = world.CreateCollector(World.WithHealth.Removed());
        var second = world.Create(2);
        first.Health = 2;
        second.Health = 3;
        // Second came in when it was created, before first changed; its later change neither
        // repeats nor moves it.
        Assert.Equal([second, first], Take(added));
        // Replacing a component counts as removing the old one too. The creation of second does
        // not, so first leads here.
        Assert.Equal([first, second], Take(removed));

        first.Destroy();
        // The earlier Take emptied the collector, and a destroyed entity is not an added one.
        Assert.Empty(Take(added));
        Assert.Equal([first], Take(removed));

        second.Health = 4;
        added.Deactivate();
        second.Health = 5;
        added.Activate();
        // Deactivating drops what was collected, here the change to 4, and the change to 5 went
        // unheard.
        Assert.Equal(0, added.Count);

        static List<Thing> Take(Collector<Thing> collector)
        {
            var things = new List<Thing>();
            collector.TakeAll(things);
            return things;
        }
    }

    [Fact]
    public void A_unique_index_keeps_its_first_entity()
    {
        var index = new UniqueIndex<Thing, int>(world.GetGroup(World.Visible), thing => thing.Health);
        var group = world.GetGroup(World.WithHealth);
        var first = world.Create(1);
        var second = world.CreateEntity();
        Assert.Throws<EntityException>(() => second.Health = 1);
        // The index refuses the key, but second already has its Health, and the other groups must
        // still hear of it.
        Assert.Contains(second, group);

        second.Destroy();
        // The leaving of second, which was refused key 1, must not take away the entry of first.
        Assert.Same(first, index.Find(1));
        first.Health = 2;
        // A new value moves the entry from key 1 to key 2; leaving the group, as below, removes
        // it.
        Assert.Equal((null, first), (index.Find(1), index.Find(2)));
        first.IsHidden = true;
        Assert.Null(index.Find(2));
    }

    [Fact]
    public void A_system_can_run_inside_its_own_run()
    {
        var system = new Nested(world);
        world.Create(5);
        world.Create(0);
        world.Create(3);
        system.Execute();
        // The filter drops 0, leaving 5 and 3. The inner run gets only the entity set to 9, and
        // the outer list must survive it, hence "9 3" at the end.
        Assert.Equal(["5 3", "9", "9 3"], system.Runs);
    }

    [Fact]
    public void A_system_over_several_worlds_leaves_out_what_its_filter_refuses()
    {
        var other = new World();
        var system = new Healthy(world, other);
        world.Create(0);
        system.Execute();
        other.Create(5);
        world.Create(3);
        other.Create(0);
        system.Execute();
        // The run with nothing but 0 does not reach Execute at all. In the second, entities come
        // in the order of the worlds, not of creation: 3 before 5.
        Assert.Equal(["3 5"], system.Runs);
    }

    [Fact]
    public void Reset_empties_the_world_and_counts_afresh()
    {
        world.Create(1);
        world.Create(2);
        world.Reset();
        Assert.Equal(0, world.Count);
        Assert.Equal(0, world.Create(3).creationIndex);
    }

    sealed class Healthy(params World[] worlds) : MultiReactiveSystem([.. worlds.Select(world => world.CreateCollector(World.WithHealth))])
    {
        public readonly List<string> Runs = [];

        protected override bool Filter(Entity entity) => ((Thing)entity).Health > 0;

        protected override void Execute(List<Entity> entities) => Runs.Add(string.Join(' ', entities.Cast<Thing>().Select(thing => thing.Health)));
    }

    sealed class Nested(World world) : ReactiveSystem<Thing>(world)
    {
        public readonly List<string> Runs = [];

        protected override Collector<Thing> GetTrigger(Context<Thing> context) => context.CreateCollector(World.WithHealth);

        protected override bool Filter(Thing thing) => thing.Health > 0;

        protected override void Execute(List<Thing> things)
        {
            Note(things);
            // The inner run stops here; otherwise each run would start another.
            if (Runs.Count > 1)
                return;
            things[0].Health = 9;
            Execute();
            Note(things);
        }

        void Note(List<Thing> things) => Runs.Add(string.Join(' ', things.Select(thing => thing.Health)));
    }
}
