using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Canvases;

/// <summary>Lets an orthographic camera show within the safe area what it was authored to show on the whole screen.</summary>
public sealed class SafeAreaCamera : AbstractSafeArea
{
    float size;
    Vector3 place;

    public Camera Camera;

    public float TargetAspectRatio { get; set; } = Screen.Aspect;

    public override void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right)
    {
        var safe = CalculateSafeAreaRect(top, bottom, left, right);
        Camera.OrthographicSize = Screen.Height / Math.Min(safe.Height, safe.Width / TargetAspectRatio) * size;
        Transform.Position = place + Vector3.UnitY * (Camera.OrthographicSize / Screen.Height * (top - bottom));
    }

    protected override void OnCreated()
    {
        (size, place) = (Camera.OrthographicSize, Transform.Position);
        base.OnCreated();
    }
}
