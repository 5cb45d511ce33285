using Dravik.Engine.Scene;

namespace Dravik.Ui.Canvases;

/// <summary>
/// Makes canvases so much larger than the reference size that what lies between the safe area's insets keeps that size.
/// </summary>
public sealed class SafeAreaSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        Measure();
        Screen.Changed += Measure;
    }

    public void TearDown() => Screen.Changed -= Measure;

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SafeArea);

    protected override bool Filter(AppEntity entity) => entity.hasSafeArea;

    protected override void Execute(List<AppEntity> entities) => SetSafeAreaFactor(contexts.app.safeArea);

    /// <summary>The portrait screen in a window is safe up to its edges.</summary>
    void Measure()
    {
        contexts.app.ReplaceSafeArea(0, 0, 0, 0);
        SetSafeAreaFactor(contexts.app.safeArea);
    }

    void SetSafeAreaFactor(SafeAreaComponent area)
    {
        var border = new Vector2(area.Left + area.Right, area.Top + area.Bottom);
        var required = (border + Screen.Size) / Screen.Size * contexts.config.app.ReferenceResolution;
        contexts.app.ReplaceSafeAreaFactor(border, border / Screen.Size * required, required);
    }
}

public static class SafeAreaUtil
{
    /// <summary>Pixels of an inset in the units of a safe canvas.</summary>
    public static int CalculatePhysicalHeight(float height)
    {
        var factor = Contexts.sharedInstance.app.safeAreaFactor;
        return (int)(factor.BorderScreenSize.Y > 0 ? factor.BorderCanvasSize.Y * height / factor.BorderScreenSize.Y : height);
    }
}
