using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Engine.Tests.Entities;

public sealed class SystemsTests
{
    private static readonly List<string> Ran = [];

    private readonly Root _root = new();
    private readonly Host _host = new();

    public SystemsTests() => Ran.Clear();

    [Fact]
    public void SystemsAddedRunInTheirOrderOnceCommitted()
    {
        _root.Add(new K()).Add(new L()).Add(new M());
        Assert.Equal("", Run());
        _root.CommitChanges();
        Assert.Equal("K L M", Run());
    }

    [Theory]
    [InlineData(null, typeof(L), "K S L M")]
    [InlineData(typeof(K), typeof(L), "K S L M")]
    [InlineData(typeof(K), null, "K L M S")]
    [InlineData(null, null, "K L M S")]
    public void AFeaturePlacesASystemIntoAnother(Type? after, Type? before, string expected)
    {
        _root.Add(_host);
        _host.Add(new K()).Add(new L()).Add(new M());
        var guest = new Guest();
        guest.Insert(new S(), typeof(Host), after, before);
        _root.Add(guest);
        _root.CommitChanges();
        Assert.Equal(expected, Run());

        _root.Remove(guest);
        _root.CommitChanges();
        Assert.Equal("K L M", Run());

        _root.Add(guest);
        _root.CommitChanges();
        Assert.Equal(expected, Run());
    }

    [Fact]
    public void ASystemWaitsForAFeatureThatIsNotThereYet()
    {
        _root.Insert(new S(), typeof(Host));
        _root.CommitChanges();
        Assert.Equal("", Run());
        _root.Add(_host);
        _root.CommitChanges();
        Assert.Equal("S", Run());
    }

    [Fact]
    public void MistakesAreNamed()
    {
        _root.Add(new K()).Add(_host);
        _root.CommitChanges();
        Assert.Contains("There is no system", Assert.Throws<EntityException>(() => _root.Remove(new K())).Message);
        _root.Remove(null);

        var twin = new K();
        _host.Add(twin);
        Assert.Contains($"{typeof(K)} has been added twice", Assert.Throws<EntityException>(_root.CommitChanges).Message);
        _host.Remove(twin);

        var circular = new S();
        _root.Insert(circular, after: typeof(L), before: typeof(K)).Insert(new L(), after: typeof(K));
        Assert.Contains("Dependency Recursion found", Assert.Throws<RecursiveDependencyException>(_root.CommitChanges).Message);
        Assert.Equal("K", Run());
    }

    [Fact]
    public void AFailingSystemStopsNoOther()
    {
        _root.Add(new K()).Add(new Failing()).Add(new L());
        _root.CommitChanges();
        Assert.Equal("K L", Run());
    }

    [Fact]
    public void ACommitInTheMiddleOfARunCountsForTheRest()
    {
        _root.Add(new Switching(_root)).Add(new K());
        _root.CommitChanges();
        Assert.Equal("K S", Run());
    }

    private string Run()
    {
        Ran.Clear();
        _root.Execute();
        return string.Join(' ', Ran);
    }

    private abstract class Named : IExecuteSystem
    {
        public virtual void Execute() => Ran.Add(GetType().Name);
    }

    private sealed class K : Named;

    private sealed class L : Named;

    private sealed class M : Named;

    private sealed class S : Named;

    private sealed class Failing : Named
    {
        public override void Execute() => throw new InvalidOperationException("on purpose");
    }

    private sealed class Switching(Systems root) : Named
    {
        public override void Execute()
        {
            root.Add(new S());
            root.CommitChanges();
        }
    }

    private sealed class Root : Feature;

    private sealed class Host : Feature;

    private sealed class Guest : Feature;
}
