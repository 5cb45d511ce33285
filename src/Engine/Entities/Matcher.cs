/*
 * Tests the components of an entity against three lists of indices. Building starts at Empty or
 * Of, and each AllOf, AnyOf or NoneOf call returns a new matcher with one list widened. The lists
 * are sorted, free of duplicates and hashed once in the constructor, so matchers built in a
 * different order are equal and work as dictionary keys.
 */
namespace Dravik.Engine.Entities;

/// <summary>A condition on the components of an entity: all of some, any of some, none of some.</summary>
public sealed class Matcher<TEntity> : IEquatable<Matcher<TEntity>> where TEntity : Entity
{
    /// <summary>
    /// Has no conditions, so it matches every entity.
    /// </summary>
    public static readonly Matcher<TEntity> Empty = new([], [], [], null);

    readonly int[] all;
    readonly int[] any;
    readonly int[] none;
    readonly string[]? names;
    readonly int hash;

    Matcher(int[] all, int[] any, int[] none, string[]? names)
    {
        this.all = all;
        this.any = any;
        this.none = none;
        this.names = names;
        var hash = new HashCode();
        foreach (var indices in (ReadOnlySpan<int[]>)[all, any, none])
        {
            // The length marks where a list ends, so that all [1], any [2] feeds other values than
            // all [1, 2], any [].
            hash.Add(indices.Length);
            foreach (var index in indices)
                hash.Add(index);
        }
        this.hash = hash.ToHashCode();
    }

    /// <summary>Every component whose coming or going can change the answer.</summary>
    public IEnumerable<int> Indices => all.Concat(any).Concat(none).Distinct();

    /// <param name="names">The names of all components of the context, for the text form.</param>
    public static Matcher<TEntity> Of(int index, string[] names) => new([index], [], [], names);

    public Matcher<TEntity> AllOf(params ReadOnlySpan<int> indices) => new(Union(all, indices), any, none, names);

    public Matcher<TEntity> AnyOf(params ReadOnlySpan<int> indices) => new(all, Union(any, indices), none, names);

    public Matcher<TEntity> NoneOf(params ReadOnlySpan<int> indices) => new(all, any, Union(none, indices), names);

    public Matcher<TEntity> AllOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(Union(all, matchers), any, none, NamesOf(matchers));

    public Matcher<TEntity> AnyOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(all, Union(any, matchers), none, NamesOf(matchers));

    public Matcher<TEntity> NoneOf(params ReadOnlySpan<Matcher<TEntity>> matchers) => new(all, any, Union(none, matchers), NamesOf(matchers));

    public bool Matches(Entity entity)
    {
        foreach (var index in all)
        {
            if (!entity.HasComponent(index))
                return false;
        }
        foreach (var index in none)
        {
            if (entity.HasComponent(index))
                return false;
        }
        // An empty list sets no condition; without this return the code below would reject the
        // entity.
        if (any.Length == 0)
            return true;
        foreach (var index in any)
        {
            if (entity.HasComponent(index))
                return true;
        }
        return false;
    }

    /// <summary>
    /// A different hash settles it cheaply; an equal one still needs the lists, as hashes can
    /// collide. Names do not count.
    /// </summary>
    public bool Equals(Matcher<TEntity>? other) => other != null && hash == other.hash
        && all.AsSpan().SequenceEqual(other.all) && any.AsSpan().SequenceEqual(other.any) && none.AsSpan().SequenceEqual(other.none);

    public override bool Equals(object? other) => Equals(other as Matcher<TEntity>);

    public override int GetHashCode() => hash;

    public override string ToString()
    {
        var parts = new[] { ("AllOf", all), ("AnyOf", any), ("NoneOf", none) };
        return string.Join('.', parts.Where(part => part.Item2.Length > 0).Select(part => $"{part.Item1}({string.Join(", ", part.Item2.Select(Name))})"));
    }

    string Name(int index) => names?[index] ?? index.ToString();

    /// <summary>
    /// Own names win, then those of the first matcher; without either, the text form shows bare
    /// numbers.
    /// </summary>
    string[]? NamesOf(ReadOnlySpan<Matcher<TEntity>> matchers) => names ?? (matchers.IsEmpty ? null : matchers[0].names);

    /// <summary>
    /// Takes the indices of the given matchers, whichever list they stood in: AnyOf with a matcher
    /// of all [1, 2] asks for 1 or 2.
    /// </summary>
    static int[] Union(int[] known, ReadOnlySpan<Matcher<TEntity>> matchers)
    {
        foreach (var matcher in matchers)
            known = Union(known, [.. matcher.Indices]);
        return known;
    }

    /// <summary>
    /// The sorted set gives the order that Equals and the hash rely on: [1, 3] with [2, 1] becomes
    /// [1, 2, 3].
    /// </summary>
    static int[] Union(int[] known, ReadOnlySpan<int> indices) => [.. new SortedSet<int>([.. known, .. indices])];
}
