namespace Dravik.Engine.Entities;

/// <summary>
/// The components of one entity. Of its context's hundreds of kinds it has a few, so each kind gets a bit and only what
/// is there gets a place, in the order of the kinds.
/// </summary>
struct ComponentSet(int kinds)
{
    readonly ulong[] present = new ulong[(kinds + 63) / 64];
    IComponent[] held = [];
    int count;

    public readonly ReadOnlySpan<IComponent> All => held.AsSpan(0, count);

    /// <summary>Below 0 when it is empty.</summary>
    public readonly int FirstKind =>
        present.AsSpan().IndexOfAnyExcept(0UL) is >= 0 and var word ? word * 64 + BitOperations.TrailingZeroCount(present[word]) : -1;

    public readonly bool Has(int kind) => (present[kind >> 6] & Bit(kind)) != 0;

    public readonly IComponent? Find(int kind) => Has(kind) ? held[PlaceOf(kind)] : null;

    /// <summary>False when it took the place of another.</summary>
    public bool Put(int kind, IComponent component)
    {
        var (place, isNew) = (PlaceOf(kind), !Has(kind));
        if (isNew)
        {
            if (count == held.Length) Array.Resize(ref held, Math.Max(8, count * 2));
            Array.Copy(held, place, held, place + 1, count++ - place);
            present[kind >> 6] |= Bit(kind);
        }
        held[place] = component;
        return isNew;
    }

    /// <summary>The kind must be there.</summary>
    public void Remove(int kind)
    {
        var place = PlaceOf(kind);
        Array.Copy(held, place + 1, held, place, --count - place);
        held[count] = null!;
        present[kind >> 6] &= ~Bit(kind);
    }

    static ulong Bit(int kind) => 1UL << (kind & 63);

    readonly int PlaceOf(int kind)
    {
        var place = BitOperations.PopCount(present[kind >> 6] & (Bit(kind) - 1));
        for (var word = 0; word < kind >> 6; word++) place += BitOperations.PopCount(present[word]);
        return place;
    }
}
