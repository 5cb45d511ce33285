namespace Dravik.Engine.Tweening;

/// <summary>Makes tweens and runs them.</summary>
public static class Tweens
{
    public static Sequence Sequence() => throw new NotImplementedException();

    public static Tween To(Func<float> get, Action<float> set, float end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Quaternion> get, Action<Quaternion> set, Quaternion end, float duration) => throw new NotImplementedException();

    /// <summary>Runs a number from one value to another.</summary>
    public static Tween Run(float from, float to, float duration, Action<float> set) => throw new NotImplementedException();

    /// <summary>One call after a while, in game time unless set to unscaled.</summary>
    public static Tween After(float seconds, Action callback) => throw new NotImplementedException();

    /// <summary>Kills every tween with this target or id.</summary>
    public static int Kill(object targetOrId) => throw new NotImplementedException();

    /// <summary>Completes every tween with this target or id.</summary>
    public static int Complete(object targetOrId) => throw new NotImplementedException();

    public static bool IsTweening(object targetOrId) => throw new NotImplementedException();

    internal static void Update(double delta, double unscaledDelta) => throw new NotImplementedException();

    internal static void Clear() => throw new NotImplementedException();
}
