using System.Runtime.ExceptionServices;

namespace Dravik.Util.Delegates;

public delegate void GenericEvent<in TSender, in TEventArgs>(TSender sender, TEventArgs eventArgs);

/// <summary>An animation whose task ends with it. Instantly, it jumps to its end.</summary>
public delegate Task TaskAnimationEvent(bool instantly, CancellationToken cancellation);

public static class ActionExtensions
{
    /// <summary>Runs every action, also after one has failed, and then throws the first error.</summary>
    public static void InvokeAll(this IEnumerable<Action> actions)
    {
        ExceptionDispatchInfo? first = null;
        foreach (var action in actions)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                first ??= ExceptionDispatchInfo.Capture(error);
            }
        }
        first?.Throw();
    }
}
