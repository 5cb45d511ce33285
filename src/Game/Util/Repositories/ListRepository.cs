/*
 * Keeps objects in a list, in the order of adding and inserting and with duplicates allowed,
 * behind a read-only and a writable interface.
 */
namespace Dravik.Util.Repositories;

public interface IReadOnlyListRepository<TObject>
{
    IReadOnlyList<TObject> Items { get; }

    bool Contains(TObject obj);
}

public interface IListRepository<TObject> : IReadOnlyListRepository<TObject>
{
    void Add(TObject obj);
    void Insert(TObject obj, int index);
    void Remove(TObject obj);
    void Clear();
}

public sealed class ListRepository<TObject> : IListRepository<TObject>
{
    readonly List<TObject> items = [];

    /// <summary>
    /// The list itself, so whoever holds it sees later changes.
    /// </summary>
    public IReadOnlyList<TObject> Items => items;

    public bool Contains(TObject obj) => items.Contains(obj);
    public void Add(TObject obj) => items.Add(obj);
    public void Insert(TObject obj, int index) => items.Insert(index, obj);
    /// <summary>
    /// Takes out the first equal object only, and does nothing if there is none.
    /// </summary>
    public void Remove(TObject obj) => items.Remove(obj);
    public void Clear() => items.Clear();
}
