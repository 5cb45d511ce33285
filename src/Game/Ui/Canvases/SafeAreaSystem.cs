using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Canvases;

/// <summary>
/// Makes canvases so much larger than the reference size that what lies between the safe area's insets keeps that size.
/// </summary>
public sealed class SafeAreaSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem, ITearDownSystem
{
    /// <summary>More than this at the top is taken for a wrong answer of the device.</summary>
    const int LargestTop = 300;

    public void Initialize()
    {
        var safe = Host.Current.SafeArea;
        var top = Screen.Height - (int)safe.Max.Y;
        contexts.app.SetSafeArea(top > LargestTop ? 0 : top, (int)safe.Y, 0, 0);
        SetSafeAreaFactor(contexts.app.safeArea);
        Screen.Changed += FollowWindow;
    }

    public void TearDown() => Screen.Changed -= FollowWindow;

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SafeArea);

    protected override bool Filter(AppEntity entity) => entity.hasSafeArea;

    protected override void Execute(List<AppEntity> entities) => SetSafeAreaFactor(contexts.app.safeArea);

    /// <summary>The insets stay, but are another share of a screen of another size.</summary>
    void FollowWindow()
    {
        var area = contexts.app.safeArea;
        contexts.app.ReplaceSafeArea(area.Top, area.Bottom, area.Left, area.Right);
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
