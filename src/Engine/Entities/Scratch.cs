namespace Dravik.Engine.Entities;

/// <summary>
/// A list that is used again and again. Who asks for it while it is in use gets another one, so that a system
/// can run inside its own run.
/// </summary>
internal struct Scratch<T>
{
    private List<T>? _free;

    public List<T> Take()
    {
        var list = _free ?? [];
        _free = null;
        return list;
    }

    public void Return(List<T> list)
    {
        list.Clear();
        _free = list;
    }
}
