using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Levels.End;

/// <summary>A part that a feature brings into the popup at a level's end. The way on opens when it is done.</summary>
public abstract class LevelEndWidget : Component
{
    /// <summary>A part that has nothing to show switches its object off.</summary>
    public abstract void Setup(Contexts contexts);

    public abstract void Show(float delay, Action onComplete);

    /// <summary>What a hurried player has to wait for.</summary>
    public virtual Tween? Motion => null;
}
