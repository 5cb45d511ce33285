/*
 * Base class for clips that write to a bound object, with one track type for each kind of object
 * and the clips for canvas group alpha and for an object's active state. A clip does its work in
 * Process, and Drives tells which properties that touches. Unless overridden, blending is allowed
 * and nothing is reported as driven.
 */
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.Timelines;

/// <summary>What of its object a clip writes, for whoever wants to put that back after a preview.</summary>
[Flags]
public enum DrivenProperties
{
    None = 0,
    Active = 1,
    /// <summary>
    /// Each axis has its own bit, so a clip can report a single axis; the combined members below
    /// come to 14 for position and 224 for scale.
    /// </summary>
    LocalPositionX = 2, LocalPositionY = 4, LocalPositionZ = 8,
    LocalRotation = 16,
    LocalScaleX = 32, LocalScaleY = 64, LocalScaleZ = 128,
    LocalPosition = LocalPositionX | LocalPositionY | LocalPositionZ,
    LocalScale = LocalScaleX | LocalScaleY | LocalScaleZ,
}

/// <summary>What a clip has written stays when it ends.</summary>
public abstract class TweenClip<TBound> : TimelineClip<TBound> where TBound : class
{
    public virtual bool AllowsBlending => true;
    public virtual DrivenProperties Drives => DrivenProperties.None;
}

public sealed class CanvasGroupTweenTrackAsset(params TweenClip<CanvasGroup>[] clips) : Track<CanvasGroup>(clips);

public sealed class SceneObjectSetActiveTweenTrackAsset(params TweenClip<SceneObject>[] clips) : Track<SceneObject>(clips);

public sealed class TransformTweenTrackAsset(params TweenClip<Transform>[] clips) : Track<Transform>(clips);

public sealed class CanvasGroupAlphaTweenClip : TweenClip<CanvasGroup>
{
    public float StartValue { get; init; }
    public float EndValue { get; init; }
    public Curve Curve { get; init; } = Curve.Linear;

    /// <summary>
    /// From 0.2 to 1, a curve result of 0.5 gives an alpha of 0.6.
    /// </summary>
    public override void Process(ClipTime time, CanvasGroup bound) =>
        bound.Alpha = new StartEndFloat(StartValue, EndValue).At(Curve.Evaluate(time.GetNormalizedProgress()));
}

public sealed class SceneObjectSetActiveTweenClip : TweenClip<SceneObject>
{
    public bool Active { get; init; }
    public override bool AllowsBlending => false;
    public override DrivenProperties Drives => DrivenProperties.Active;

    /// <summary>
    /// Ignores the time, so repeated calls write the same state.
    /// </summary>
    public override void Process(ClipTime time, SceneObject bound) => bound.SetActive(Active);
}
