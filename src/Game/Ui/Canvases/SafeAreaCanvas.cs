using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Canvases;

/// <summary>Keeps the canvas at its reference size and the content between the safe area's insets, above a banner.</summary>
public sealed class SafeAreaCanvas : AbstractSafeArea, IAnyBannerRoomListener
{
    public Canvas Canvas;
    public RectTransform Content;

    public override void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right)
    {
        Canvas.ReferenceResolution = App.safeAreaFactor.RequiredCanvasSize;
        Content.SetTop(SafeAreaUtil.CalculatePhysicalHeight(top));
        Content.SetBottom(SafeAreaUtil.CalculatePhysicalHeight(bottom) + (App.hasBannerRoom ? App.bannerRoom.Height : 0));
    }

    public void OnAnyBannerRoom(AppEntity entity, int height) => Follow();

    protected override void OnCreated()
    {
        base.OnCreated();
        Listener.AddAnyBannerRoomListener(this);
    }
}
