using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blockers;

namespace Dravik.App.Splash;

/// <summary>Covers the app from its first picture until the first menu stands.</summary>
public sealed class SplashScreenView : Component, IAnyGameReadyListener, IAnySplashScreenBlockersListener
{
    const float FadeDuration = 0.25f;

    public CanvasGroup Group;
    public RectTransform Bar;

    AppEntity listener = null!;

    public static SplashScreenView Show() => new Blueprint("SplashScreen", SplashScreenLayout.SplashScreen).Instantiate<SplashScreenView>();

    public void UpdateProgress(float progress) => Bar.AnchorMax = Bar.AnchorMax with { X = progress };

    public void OnAnySplashScreenBlockers(AppEntity entity, HashSet<SplashScreenBlockerReason> value) =>
        SceneObject.SetActive(value.Count == 0);

    public void OnAnyGameReady(AppEntity entity)
    {
        Group.BlocksRaycasts = false;
        Group.FadeTo(0, FadeDuration).OnComplete(SceneObject.Destroy);
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.app.CreateEntity();
        listener.AddAnyGameReadyListener(this);
        listener.AddAnySplashScreenBlockersListener(this);
    }

    protected override void OnDestroyed() => listener.Destroy();
}
