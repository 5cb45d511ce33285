/*
 * Covers the app during the start, shows how far the loading is and hands over to the main menu.
 * Events of the app context drive it: progress sets the bar, blockers hide the screen, and game
 * ready starts the farewell, at whose end the screen destroys itself.
 */
using Dravik.App.MainMenu;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blockers;

namespace Dravik.App.Splash;

/// <summary>Covers the app from its first picture until the first menu stands.</summary>
public sealed class SplashScreenView : Component, IAnyGameReadyListener, IAnySplashScreenBlockersListener, IAnyProgressListener
{
    const float MoveDuration = 0.4f, FadeDuration = 0.25f;

    public CanvasGroup Group;
    public CanvasGroup Backdrop;
    public RectTransform Logo;
    public RectTransform Title;
    public CanvasGroup Progress;
    public RectTransform Bar;

    AppEntity listener;

    public static SplashScreenView Show() => new Blueprint("SplashScreen", SplashScreenLayout.SplashScreen).Instantiate<SplashScreenView>();

    public void UpdateProgress(float progress) => Bar.AnchorMax = Bar.AnchorMax with { X = progress };

    /// <summary>All that loads counts alike.</summary>
    public void OnAnyProgress(AppEntity entity, float value) =>
        UpdateProgress(Contexts.sharedInstance.app.GetGroup(AppMatcher.Progress).Select(part => part.progress.Value).DefaultIfEmpty().Average());

    /// <summary>
    /// Steps may block for different reasons at once; the screen comes back when the last reason is
    /// gone.
    /// </summary>
    public void OnAnySplashScreenBlockers(AppEntity entity, HashSet<SplashScreenBlockerReason> value) =>
        SceneObject.SetActive(value.Count == 0);

    /// <summary>Logo and title move to their places in the menu, and the rest of it appears around them.</summary>
    public void OnAnyGameReady(AppEntity entity)
    {
        // The menu can take presses from here on, while this screen still fades above it.
        Group.BlocksRaycasts = false;
        var leaving = Tweens.Sequence().Target(this).Append(Progress.FadeTo(0, MoveDuration / 2));
        // Without a menu nothing moves, and the screen just fades.
        if (Contexts.sharedInstance.game.gameCanvasEntity?.view.Value.sceneObject.GetInChildren<MainMenuView>() is { } menu)
        {
            leaving.Insert(0, Move(Logo, menu.Logo.Rect, menu.Rect, () => menu.Logo.Rect.Size.Y / Logo.Size.Y));
            leaving.Insert(0, Move(Title, menu.Title.Rect, menu.Rect, () => 1));
        }
        // With a menu the fade follows the move and runs from 0.4 to 0.65, without one from 0.2 to
        // 0.45. InQuint keeps logo and title nearly solid until late, so the backdrop clears
        // before they do.
        leaving.Append(Backdrop.FadeTo(0, FadeDuration)).Join(Group.FadeTo(0, FadeDuration).Ease(Ease.InQuint)).OnComplete(SceneObject.Destroy);
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.app.CreateListenerEntity(this);
        listener.AddAnyGameReadyListener(this);
        listener.AddAnyProgressListener(this);
        listener.AddAnySplashScreenBlockersListener(this);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    /// <summary>The menu may still slide in and close its ranks, so the goal is looked up in every step.</summary>
    static Tween Move(RectTransform part, RectTransform goal, RectTransform menu, Func<float> scale)
    {
        var start = part.AnchoredPosition;
        return Tweens.Run(0, 1, MoveDuration, share =>
        {
            // The goal is taken in the menu's own coordinates, so a menu that slides as a whole
            // doesn't drag it along.
            part.AnchoredPosition = Vector2.Lerp(start, menu.ToLocal(goal.Position).AsVector2(), share);
            part.LocalScale = new(float.Lerp(1, scale(), share));
        }).Ease(Ease.InOutCubic);
    }
}
