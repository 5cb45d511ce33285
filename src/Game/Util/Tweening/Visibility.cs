using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

/// <summary>
/// Shows and hides objects of the interface. A fading one takes input only once it stands; a hidden one ends inactive.
/// Kill a hiding that still runs before showing again.
/// </summary>
public static class Visibility
{
    public static Sequence Fade(this SceneObject sceneObject, bool visible, TweenConfiguration fade) =>
        Change(sceneObject, visible, null, fade);

    public static Sequence Scale(this SceneObject sceneObject, bool visible, TweenConfiguration scale) =>
        Change(sceneObject, visible, scale, null);

    public static Sequence ScaleAndFade(this SceneObject sceneObject, bool visible, TweenConfiguration scale, TweenConfiguration fade) =>
        Change(sceneObject, visible, scale, fade);

    static Sequence Change(SceneObject sceneObject, bool visible, TweenConfiguration? scale, TweenConfiguration? fade)
    {
        var sequence = Tweens.Sequence().Target(sceneObject);
        if (fade != null) sequence.AppendSceneObjectSetInteractable(sceneObject, false);
        if (visible) sequence.AppendSceneObjectSetActive(sceneObject, true);
        var start = sequence.Duration;
        if (scale != null) sequence.Insert(start, scale.To(visible ? Vector3.One : Vector3.Zero).Build(sceneObject.Transform.ScaleTo));
        if (fade != null) sequence.Insert(start, fade.To(visible ? 1f : 0f).Build(sceneObject.FadeTo));
        if (!visible) sequence.AppendSceneObjectSetActive(sceneObject, false);
        else if (fade != null) sequence.AppendSceneObjectSetInteractable(sceneObject, true);
        return sequence;
    }
}
