namespace Dravik.Engine.Entities;

/// <summary>
/// A list that is used again and again. Who asks for it while it is in use gets another one, so that a system
/// can run inside its own run.
/// </summary>
struct Scratch<T>
{
    List<T>? free;

    public List<T> Take()
    {
        var list = free ?? [];
        free = null;
        return list;
    }

    public void Return(List<T> list)
    {
        list.Clear();
        free = list;
    }
}
