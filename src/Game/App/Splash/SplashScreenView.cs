using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blockers;

namespace Dravik.App.Splash;

/// <summary>Covers the app from its first picture until the first menu stands.</summary>
public sealed class SplashScreenView : Component, IAnyGameReadyListener, IAnySplashScreenBlockersListener
{
    const float MoveDuration = 0.4f, FadeDuration = 0.25f;

    // Where the menu has its logo and its title, and how much larger they are there.
    static readonly (Vector2 Place, float Scale) logoInMenu = (new(0, 30), 1.2f), titleInMenu = (new(0, 724), 1.0356f);

    public CanvasGroup Group;
    public CanvasGroup Backdrop;
    public RectTransform Logo;
    public RectTransform Title;
    public CanvasGroup Progress;
    public RectTransform Bar;

    AppEntity listener;

    public static SplashScreenView Show() => new Blueprint("SplashScreen", SplashScreenLayout.SplashScreen).Instantiate<SplashScreenView>();

    public void UpdateProgress(float progress) => Bar.AnchorMax = Bar.AnchorMax with { X = progress };

    public void OnAnySplashScreenBlockers(AppEntity entity, HashSet<SplashScreenBlockerReason> value) =>
        SceneObject.SetActive(value.Count == 0);

    /// <summary>Logo and title move to their places in the menu, and the rest of it appears around them.</summary>
    public void OnAnyGameReady(AppEntity entity)
    {
        Group.BlocksRaycasts = false;
        Tweens.Sequence().Target(this)
            .Append(Progress.FadeTo(0, MoveDuration / 2))
            .Insert(0, Logo.AnchorTo(logoInMenu.Place, MoveDuration).Ease(Ease.InOutCubic))
            .Insert(0, Logo.ScaleTo(logoInMenu.Scale, MoveDuration).Ease(Ease.InOutCubic))
            .Insert(0, Title.AnchorTo(titleInMenu.Place, MoveDuration).Ease(Ease.InOutCubic))
            .Insert(0, Title.ScaleTo(titleInMenu.Scale, MoveDuration).Ease(Ease.InOutCubic))
            .Append(Backdrop.FadeTo(0, FadeDuration))
            .OnComplete(SceneObject.Destroy);
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.app.CreateListenerEntity(this);
        listener.AddAnyGameReadyListener(this);
        listener.AddAnySplashScreenBlockersListener(this);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);
}
