using Dravik.Engine.Scene;

namespace Dravik.UiKits.SafeAreas;

/// <summary>Keeps the anchors of a rectangle within the safe area. The screen always stands upright, also in a wide window.</summary>
public sealed class ScreenSafeArea : Component, IUpdated
{
    Rect? applied;

    public RectTransform? Target;
    public ScreenSafeAreaConfiguration? Settings;

    // The anchor of a side that is switched off stays as it was authored.
    public bool LeftEnabled { get; set; } = true;
    public bool RightEnabled { get; set; } = true;
    public bool UpEnabled { get; set; } = true;
    public bool DownEnabled { get; set; } = true;

    protected override void OnCreated()
    {
        if (Settings == null) Log.Error($"ScreenSafeAreaConfiguration is null on {SceneObject.Name}. Screen safe area won't work, at ScreenSafeArea");
        Update();
    }

    public void Update()
    {
        if (Settings == null || Target == null) return;
        if (!SafeAreaCache.TryGetSafeAreaData(Settings, out var data)) SafeAreaCache.AddSafeAreaData(Settings, data = Settings.GetSafeAreaDataToUse());
        var insets = Contexts.sharedInstance.app.safeArea;
        var safeArea = Engine.Maths.Rect.FromMinMax(new(insets.Left, insets.Bottom), Screen.Size - new Vector2(insets.Right, insets.Top));
        var anchors = data.GetAnchors(Screen.Size, safeArea, Settings.GetReferenceOrientationStepsDifference(ScreenOrientation.Portrait));
        if (applied == anchors) return;
        applied = anchors;
        Target.AnchorMin = new(LeftEnabled ? anchors.Min.X : Target.AnchorMin.X, DownEnabled ? anchors.Min.Y : Target.AnchorMin.Y);
        Target.AnchorMax = new(RightEnabled ? anchors.Max.X : Target.AnchorMax.X, UpEnabled ? anchors.Max.Y : Target.AnchorMax.Y);
    }
}
