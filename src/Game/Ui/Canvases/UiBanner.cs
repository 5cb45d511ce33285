using Dravik.Ui.Widgets;

namespace Dravik.Ui.Canvases;

/// <summary>
/// The strip at the window's lower or upper edge that a banner stands on. It is there while a game runs with ads, but is seen and
/// takes room from all views only while a banner is shown.
/// </summary>
public sealed class UiBanner : AbstractSafeArea,
    IAnyAdsDisabledListener, IAnyAdsDisabledRemovedListener, IAnyActiveGameListener, IAnyActiveGameRemovedListener
{
    public UiImage Strip;

    /// <summary>In pixels of the screen.</summary>
    public int Height { get; set; } = 150;

    public bool IsAtTop
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    }

    /// <summary>Whoever shows a banner says so here, and hangs it under the strip.</summary>
    public bool HasBanner
    {
        get;
        set
        {
            field = value;
            UpdateVisible();
        }
    }

    /// <summary>None before the canvases are made.</summary>
    public static UiBanner? Current =>
        Contexts.sharedInstance.game.appUnsafeForegroundCanvasEntity?.view.Value.sceneObject.GetInChildren<UiBanner>(includeInactive: true);

    public void SetBannerBackgroundColor(Color color) => Strip.Color = color;

    public void UpdateVisible()
    {
        SceneObject.SetActive(App is { areAdsDisabled: false, isActiveGame: true });
        Strip.SceneObject.SetActive(HasBanner);
        var room = SceneObject.ActiveSelf && HasBanner ? SafeAreaUtil.CalculatePhysicalHeight(Height) : 0;
        App.ReplaceBannerRoom(IsAtTop ? room : 0, IsAtTop ? 0 : room);
    }

    public override void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right)
    {
        var edge = IsAtTop ? 1 : 0;
        (Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        Rect.SizeDelta = new(0, SafeAreaUtil.CalculatePhysicalHeight(Height));
        Rect.AnchoredPosition = new(0, IsAtTop ? -SafeAreaUtil.CalculatePhysicalHeight(top) : SafeAreaUtil.CalculatePhysicalHeight(bottom));
        UpdateVisible();
    }

    public void OnAnyAdsDisabled(AppEntity entity) => UpdateVisible();
    public void OnAnyAdsDisabledRemoved(AppEntity entity) => UpdateVisible();
    public void OnAnyActiveGame(AppEntity entity) => UpdateVisible();
    public void OnAnyActiveGameRemoved(AppEntity entity) => UpdateVisible();

    protected override void OnCreated()
    {
        Strip.Color = Contexts.sharedInstance.config.theme.BannerBackgroundColor;
        base.OnCreated();
        Listener.AddAnyAdsDisabledListener(this);
        Listener.AddAnyAdsDisabledRemovedListener(this);
        Listener.AddAnyActiveGameListener(this);
        Listener.AddAnyActiveGameRemovedListener(this);
    }
}
