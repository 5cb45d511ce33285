/*
 * Runs a cross-promotion tile from its entrance to the click. OnCreated records the authored
 * placement and picks the entries; each OnEnabled then either switches the tile off or starts a
 * random clip and the entrance. Play keeps `current` in step with clip and title, so clicks and
 * the end of a clip refer to the entry on show.
 */
using Dravik.App.Config;
using Dravik.App.Platform;
using Dravik.App.Rating;
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.App.CrossPromo;

/// <summary>A tile that plays clips of other games, one after the other. A click leads to the store page of the one it shows.</summary>
public sealed class XpromoView : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float PressedScale = 0.95f, Pause = 0.15f, MoveTime = 0.8f, FadeTime = 0.3f;

    public VideoPlayer VideoPlayer;
    public UiLabel Title;
    public CanvasGroup Group;

    XpromoEntry[] entries = [];
    int current;
    Vector2 place;
    Vector3 angles, scale;
    Tween? entrance;

    public Vector2 ShowAnimationPositionOffset { get; set; } = new(600, -400);
    public Vector3 ShowAnimationRotationOffset { get; set; } = new(0, 0, -180);
    public float ShowDelay { get; set; }

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>
    /// Works from the recorded scale, not the present one, so two presses without a release still
    /// give 0.95 of it.
    /// </summary>
    void IPointerDown.OnPointerDown(PointerEvent e) => Transform.LocalScale = scale * PressedScale;

    void IPointerUp.OnPointerUp(PointerEvent e) => Transform.LocalScale = scale;

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        // Read before tracking starts: the clip may end and `current` move on before the
        // continuation runs, and the store page must be that of the game clicked.
        var entry = entries[current];
        Tracking.Instance.TrackXpromo(entry, () => AppStoreService.OpenPlayStore(entry.GooglePlayAppId));
    }

    protected override void OnCreated()
    {
        (place, angles, scale) = (Rect.AnchoredPosition, Transform.LocalAngles, Transform.LocalScale);
        // The running game is left out, so it never advertises itself. This can leave the list
        // empty.
        entries = Array.FindAll(Contexts.config.service.XpromoEntries, entry => entry.GooglePlayAppId != AppInfo.Identifier);
        // Of three entries, index 2 leads to (2 + 1) % 3 = 0, and a lone entry follows itself. The
        // remainder needs a non-empty list; OnEnabled plays nothing from an empty one.
        VideoPlayer.Ended += () => Play((current + 1) % entries.Length);
    }

    protected override void OnEnabled()
    {
        var isOff = Contexts.app.areAdsDisabled || entries.Length == 0;
        // Set both ways, as the flag sits on the parent and outlasts this showing: a tile that is
        // off leaves no gap, and one that is shown again gets its room back.
        Transform.Parent?.SceneObject.Get<LayoutElement>()?.IgnoresLayout = isOff;
        if (isOff)
        {
            SceneObject.SetActive(false);
            return;
        }
        Play(RandomService.View.Int(0, entries.Length));
        Enter();
    }

    protected override void OnDisabled()
    {
        VideoPlayer.Stop();
        entrance?.Kill();
    }

    void Play(int index)
    {
        current = index;
        (VideoPlayer.Clip, Title.Text) = (entries[index].VideoClip, entries[index].Name);
        VideoPlayer.Play();
    }

    /// <summary>In the first session it stays out of sight, and out of the pointer's way.</summary>
    void Enter()
    {
        (Rect.AnchoredPosition, Transform.LocalAngles, Group.Alpha) = (place + ShowAnimationPositionOffset, ShowAnimationRotationOffset, 0);
        Group.BlocksRaycasts = !Contexts.app.isFirstSession;
        if (Contexts.app.isFirstSession) return;
        // All three start together at Pause. Counted after ShowDelay, the fade ends at 0.15 + 0.3
        // = 0.45 s and the movement at 0.15 + 0.8 = 0.95 s.
        entrance = Tweens.Sequence().Delay(ShowDelay).Target(this)
            .Insert(Pause, Rect.AnchorTo(place, MoveTime).Ease(Ease.OutExpo))
            .Insert(Pause, Transform.LocalRotateTo(angles, MoveTime).Ease(Ease.OutExpo))
            .Insert(Pause, Group.FadeTo(1, FadeTime));
    }
}
