using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Canvases;

/// <summary>Keeps the canvas at its reference size and the content between the safe area's insets.</summary>
public sealed class SafeAreaCanvas : Component, IAnySafeAreaListener
{
    public Canvas Canvas;
    public RectTransform Content;

    AppEntity listener;

    protected override void OnCreated()
    {
        var app = Contexts.sharedInstance.app;
        listener = app.CreateListenerEntity(this);
        listener.AddAnySafeAreaListener(this);
        var area = app.safeArea;
        OnAnySafeArea(app.safeAreaEntity!, area.Top, area.Bottom, area.Left, area.Right);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    public void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right)
    {
        Canvas.ReferenceResolution = Contexts.sharedInstance.app.safeAreaFactor.RequiredCanvasSize;
        Content.SetTop(SafeAreaUtil.CalculatePhysicalHeight(top));
        Content.SetBottom(SafeAreaUtil.CalculatePhysicalHeight(bottom));
    }
}
