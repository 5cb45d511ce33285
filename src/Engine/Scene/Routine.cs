namespace Dravik.Engine.Scene;

/// <summary>What a routine yields; none waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Asked once in each frame.</summary>
    public abstract bool IsOver { get; }

    public static Wait Seconds(float seconds) => throw new NotImplementedException();
    public static Wait RealSeconds(float seconds) => throw new NotImplementedException();
    public static Wait Until(Func<bool> condition) => throw new NotImplementedException();
    public static Wait For(IEnumerator<Wait?> routine) => throw new NotImplementedException();
}

/// <summary>A running sequence of steps, one a frame.</summary>
public sealed class Routine
{
    public bool IsRunning => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
