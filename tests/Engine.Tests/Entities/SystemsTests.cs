/*
 * Checks how features order their systems, place them into one another and run them. The systems
 * K, L, M and S write their class names into the list ran; Run empties it, executes the root and
 * joins the names, so that an order reads as "K L M". Changes to a feature are gathered first and
 * count from CommitChanges on.
 */
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Engine.Tests.Entities;

public sealed class SystemsTests
{
    /// <summary>
    /// Static, since the nested system classes have no hold on the test instance; the constructor
    /// empties it for each test.
    /// </summary>
    static readonly List<string> ran = [];

    readonly Root root = new();
    readonly Host host = new();

    public SystemsTests() => ran.Clear();

    [Fact]
    public void Systems_added_run_in_their_order_once_committed()
    {
        root.Add(new K()).Add(new L()).Add(new M());
        Assert.Equal("", Run());
        root.CommitChanges();
        Assert.Equal("K L M", Run());
    }

    /// <summary>
    /// A system with a "before" stands directly in front of that one, even if it needs only follow
    /// K. Without one it goes to the end: "after K" means somewhere after, not next to it.
    /// </summary>
    [Theory]
    [InlineData(null, typeof(L), "K S L M")]
    [InlineData(typeof(K), typeof(L), "K S L M")]
    [InlineData(typeof(K), null, "K L M S")]
    [InlineData(null, null, "K L M S")]
    public void A_feature_places_a_system_into_another(Type? after, Type? before, string expected)
    {
        root.Add(host);
        host.Add(new K()).Add(new L()).Add(new M());
        var guest = new Guest();
        // S belongs to the guest but runs inside the host, so it comes and goes with the guest, as
        // the steps below show.
        guest.Insert(new S(), typeof(Host), after, before);
        root.Add(guest);
        root.CommitChanges();
        Assert.Equal(expected, Run());

        root.Remove(guest);
        root.CommitChanges();
        Assert.Equal("K L M", Run());

        root.Add(guest);
        root.CommitChanges();
        Assert.Equal(expected, Run());
    }

    [Fact]
    public void A_system_waits_for_a_feature_that_is_not_there_yet()
    {
        root.Insert(new S(), typeof(Host));
        // A missing target is no error: S waits until a commit finds the host.
        root.CommitChanges();
        Assert.Equal("", Run());
        root.Add(host);
        root.CommitChanges();
        Assert.Equal("S", Run());
    }

    [Fact]
    public void Mistakes_are_named()
    {
        root.Add(new K()).Add(host);
        root.CommitChanges();
        // Systems are removed by instance, so another K is not the one that was added; null is
        // passed over.
        Assert.Contains("There is no system", Assert.Throws<EntityException>(() => root.Remove(new K())).Message);
        root.Remove(null);

        var twin = new K();
        // One K stands in the root and one in the host, so a type must be unique across the whole
        // tree. The clash shows at the commit, not at Add.
        host.Add(twin);
        Assert.Contains($"{typeof(K)} has been added twice", Assert.Throws<EntityException>(root.CommitChanges).Message);
        // Must go before the next commit, which would otherwise fail for the same reason.
        host.Remove(twin);

        var circular = new S();
        // L after K, S after L and S before K form a ring.
        root.Insert(circular, after: typeof(L), before: typeof(K)).Insert(new L(), after: typeof(K));
        Assert.Contains("Dependency Recursion found", Assert.Throws<RecursiveDependencyException>(root.CommitChanges).Message);
        // After a failed commit the order of the last good one goes on running.
        Assert.Equal("K", Run());
    }

    [Fact]
    public void A_failing_system_stops_no_other()
    {
        root.Add(new K()).Add(new Failing()).Add(new L());
        root.CommitChanges();
        Assert.Equal("K L", Run());
    }

    [Fact]
    public void A_commit_in_the_middle_of_a_run_counts_for_the_rest()
    {
        root.Add(new Switching(root)).Add(new K());
        root.CommitChanges();
        // Switching does not write its own name. S, added during the run, still gets its turn in
        // it.
        Assert.Equal("K S", Run());
    }

    string Run()
    {
        ran.Clear();
        root.Execute();
        return string.Join(' ', ran);
    }

    abstract class Named : IExecuteSystem
    {
        /// <summary>
        /// The expected strings are these class names, so renaming a system class breaks the tests.
        /// </summary>
        public virtual void Execute() => ran.Add(GetType().Name);
    }

    sealed class K : Named;

    sealed class L : Named;

    sealed class M : Named;

    sealed class S : Named;

    sealed class Failing : Named
    {
        public override void Execute() => throw new InvalidOperationException("on purpose");
    }

    sealed class Switching(Systems root) : Named
    {
        public override void Execute()
        {
            root.Add(new S());
            root.CommitChanges();
        }
    }

    sealed class Root : Feature;

    sealed class Host : Feature;

    sealed class Guest : Feature;
}
