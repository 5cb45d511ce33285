using Dravik.Engine.Scene;

namespace Dravik.Engine.Tweening;

/// <summary>Tweens of place, turn and size. Each targets the transform.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 end, float duration) => throw new NotImplementedException();
    public static Tween LocalMoveTo(this Transform transform, Vector3 end, float duration) => throw new NotImplementedException();
    public static Tween ScaleTo(this Transform transform, Vector3 end, float duration) => throw new NotImplementedException();
    public static Tween ScaleTo(this Transform transform, float end, float duration) => throw new NotImplementedException();
    public static Tween RotateTo(this Transform transform, Vector3 angles, float duration, RotateMode mode = RotateMode.Fast) => throw new NotImplementedException();
    public static Tween LocalRotateTo(this Transform transform, Vector3 angles, float duration, RotateMode mode = RotateMode.Fast) => throw new NotImplementedException();
    public static Tween LocalRotateTo(this Transform transform, Quaternion end, float duration) => throw new NotImplementedException();

    /// <summary>Swings out along a vector and back. Elasticity 0 to 1 is how far it swings to the other side.</summary>
    public static Tween PunchPosition(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) => throw new NotImplementedException();
    public static Tween PunchRotation(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) => throw new NotImplementedException();
    public static Tween PunchScale(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) => throw new NotImplementedException();
    public static Tween ShakePosition(this Transform transform, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();
    public static Tween ShakeRotation(this Transform transform, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();

    /// <summary>Along a path through the points.</summary>
    public static Tween PathTo(this Transform transform, IReadOnlyList<Vector3> points, float duration, bool smooth = true) => throw new NotImplementedException();

    public static Tween AnchorTo(this RectTransform rect, Vector2 anchoredPosition, float duration) => throw new NotImplementedException();
    public static Tween SizeTo(this RectTransform rect, Vector2 sizeDelta, float duration) => throw new NotImplementedException();
}
