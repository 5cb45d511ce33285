using System.Runtime.CompilerServices;

namespace Dravik.Util.Tasks;

/// <summary>Work that goes on over several frames, all on the main thread.</summary>
public static class AsyncExtensions
{
    /// <summary>Goes on in the next frame.</summary>
    public static YieldAwaitable AwaitNextFrame() => Task.Yield();

    /// <summary>Goes on after the next frame and so many more.</summary>
    public static async Task WaitForFrame(int frameCount = 1)
    {
        await Task.Yield();
        for (var i = 0; i < frameCount; i++) await Task.Yield();
    }

    /// <summary>Asks at once and then in every frame. Cancelled, it ends like one that came true.</summary>
    public static async Task AwaitUntil(Func<bool> condition, CancellationToken cancellation = default)
    {
        while (!condition() && !cancellation.IsCancellationRequested) await Task.Yield();
    }
}
