namespace Dravik.Engine.Entities;

/// <summary>A condition on the components of an entity: all of some, any of some, none of some.</summary>
public sealed class Matcher<TEntity> : IEquatable<Matcher<TEntity>> where TEntity : Entity
{
    public static readonly Matcher<TEntity> Empty = new([], [], [], null);

    private readonly int[] _all;
    private readonly int[] _any;
    private readonly int[] _none;
    private readonly string[]? _names;
    private readonly int _hash;

    private Matcher(int[] all, int[] any, int[] none, string[]? names)
    {
        _all = all;
        _any = any;
        _none = none;
        _names = names;
        var hash = new HashCode();
        foreach (var indices in (ReadOnlySpan<int[]>)[all, any, none])
        {
            hash.Add(indices.Length);
            foreach (var index in indices)
                hash.Add(index);
        }
        _hash = hash.ToHashCode();
    }

    /// <summary>Every component whose coming or going can change the answer.</summary>
    public IEnumerable<int> Indices => _all.Concat(_any).Concat(_none).Distinct();

    /// <param name="names">The names of all components of the context, for the text form.</param>
    public static Matcher<TEntity> Of(int index, string[] names) => new([index], [], [], names);

    public Matcher<TEntity> AllOf(params ReadOnlySpan<int> indices) => new(Union(_all, indices), _any, _none, _names);

    public Matcher<TEntity> AnyOf(params ReadOnlySpan<int> indices) => new(_all, Union(_any, indices), _none, _names);

    public Matcher<TEntity> NoneOf(params ReadOnlySpan<int> indices) => new(_all, _any, Union(_none, indices), _names);

    public Matcher<TEntity> AllOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(Union(_all, matchers), _any, _none, NamesOf(matchers));

    public Matcher<TEntity> AnyOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(_all, Union(_any, matchers), _none, NamesOf(matchers));

    public Matcher<TEntity> NoneOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(_all, _any, Union(_none, matchers), NamesOf(matchers));

    public bool Matches(Entity entity)
    {
        foreach (var index in _all)
        {
            if (!entity.HasComponent(index))
                return false;
        }
        foreach (var index in _none)
        {
            if (entity.HasComponent(index))
                return false;
        }
        if (_any.Length == 0)
            return true;
        foreach (var index in _any)
        {
            if (entity.HasComponent(index))
                return true;
        }
        return false;
    }

    public bool Equals(Matcher<TEntity>? other) => other != null && _hash == other._hash
        && _all.AsSpan().SequenceEqual(other._all) && _any.AsSpan().SequenceEqual(other._any) && _none.AsSpan().SequenceEqual(other._none);

    public override bool Equals(object? other) => Equals(other as Matcher<TEntity>);

    public override int GetHashCode() => _hash;

    public override string ToString()
    {
        var parts = new[] { ("AllOf", _all), ("AnyOf", _any), ("NoneOf", _none) };
        return string.Join('.', parts.Where(part => part.Item2.Length > 0).Select(part => $"{part.Item1}({string.Join(", ", part.Item2.Select(Name))})"));
    }

    private string Name(int index) => _names?[index] ?? index.ToString();

    private string[]? NamesOf(ReadOnlySpan<Matcher<TEntity>> matchers) => _names ?? (matchers.IsEmpty ? null : matchers[0]._names);

    private static int[] Union(int[] known, ReadOnlySpan<Matcher<TEntity>> matchers)
    {
        foreach (var matcher in matchers)
            known = Union(known, [.. matcher.Indices]);
        return known;
    }

    private static int[] Union(int[] known, ReadOnlySpan<int> indices) => [.. new SortedSet<int>([.. known, .. indices])];
}
