using Dravik.Util.Delegates;

namespace Dravik.Util.Disposing;

/// <summary>Disposes many things at once, the last added first. Afterwards it is empty and can be filled again.</summary>
public sealed class DisposablesContainer : IDisposable
{
    readonly Stack<Action> toDispose = [];

    public void Add(Action dispose) => toDispose.Push(dispose);
    public void Add(IDisposable disposable) => Add(disposable.Dispose);

    public void Dispose()
    {
        var taken = toDispose.ToArray();
        toDispose.Clear();
        try
        {
            taken.InvokeAll();
        }
        finally
        {
            toDispose.Clear();
        }
    }
}
