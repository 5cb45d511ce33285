using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Canvases;

/// <summary>Keeps the canvas at its reference size and the content between the safe area's insets, clear of a banner.</summary>
public sealed class SafeAreaCanvas : AbstractSafeArea, IAnyBannerRoomListener
{
    public Canvas Canvas;
    public RectTransform Content;

    public override void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right)
    {
        Canvas.ReferenceResolution = App.safeAreaFactor.RequiredCanvasSize;
        var banner = App.hasBannerRoom ? App.bannerRoom : new();
        Content.SetTop(SafeAreaUtil.CalculatePhysicalHeight(top) + banner.Top);
        Content.SetBottom(SafeAreaUtil.CalculatePhysicalHeight(bottom) + banner.Bottom);
    }

    public void OnAnyBannerRoom(AppEntity entity, int top, int bottom) => Follow();

    protected override void OnCreated()
    {
        base.OnCreated();
        Listener.AddAnyBannerRoomListener(this);
    }
}
