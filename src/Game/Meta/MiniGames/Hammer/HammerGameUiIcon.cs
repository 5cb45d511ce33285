/*
 * Shows an icon for as long as a hammer game exists, driven by the events of its arrival and
 * removal. OnEnabled registers for both and sets the icon to the present state without a flight;
 * OnDisabled takes the registration back. Rest is the common ground: it stops the running motion
 * and puts the icon back in its place at normal size.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>Says that a game waits. It pops up where the hammer was taken, and flies to its place.</summary>
public sealed class HammerGameUiIcon : Component, IAnyHammerGameListener, IAnyHammerGameRemovedListener
{
    const float PopDuration = 0.5f, PopSize = 2, FlyDelay = 0.5f, FlyDuration = 1;

    static readonly AudioClip pop = new("HammerFound"), fly = new("HammerSwing");

    public RectTransform HammerGameIcon;

    GameEntity? listener;
    Tween? motion;

    static Contexts Contexts => Contexts.sharedInstance;

    public void OnAnyHammerGame(GameEntity entity)
    {
        // Ends a shrinking or a flight that still runs and switches the icon on before the new
        // motion starts.
        Rest(isShown: true);
        Contexts.audio.CreateGameAudio(pop);
        var icon = HammerGameIcon;
        icon.LocalScale = Vector3.Zero;
        var arrival = Tweens.Sequence().Target(this).Append(icon.ScaleTo(PopSize, PopDuration).Ease(Ease.OutBounce));
        motion = arrival;
        // A game kept from the last run or brought by the debug key has no position, so the icon
        // only shrinks from double to normal size in its place.
        if (!entity.hasPosition3)
        {
            Log.Info("no position of hammer game found");
            arrival.Append(icon.ScaleTo(1, FlyDuration).Ease(Ease.OutSine));
            return;
        }

        // Its place is asked for at each step: it had none while it was hidden.
        var from = icon.Position = Contexts.game.camera.Value.WorldToScreenPoint(entity.position3.Value) with { Z = 0 };
        // The icon is held at the start while it pops, waits, flies for a second and ends with a
        // punch: 0.5 + 0.5 + 1 + 0.2 = 2.2 seconds.
        arrival.Join(Tweens.Run(0, 1, PopDuration, _ => icon.Position = from))
            .AppendInterval(FlyDelay).AppendCallback(() => Contexts.audio.CreateGameAudio(fly))
            .Append(Tweens.Run(0, 1, FlyDuration, share => icon.Position = Vector3.Lerp(from, Rect.ToWorld(new(Rect.LocalRect.Center, 0)), share))
                .Ease(Ease.OutQuad))
            .Join(icon.ScaleTo(1, FlyDuration).Ease(Ease.OutQuad))
            .Append(icon.PunchScale(new(0.3f), 0.2f));
    }

    public void OnAnyHammerGameRemoved(GameEntity entity)
    {
        motion?.Kill();
        // Rest has to wait for the end of the shrinking, as it hides the icon at once.
        motion = HammerGameIcon.ScaleTo(0, PopDuration).Ease(Ease.InBounce).OnComplete(() => Rest(isShown: false));
    }

    protected override void OnEnabled()
    {
        listener = Contexts.game.CreateListenerEntity(this);
        listener.AddAnyHammerGameListener(this);
        listener.AddAnyHammerGameRemovedListener(this);
        Rest(Contexts.game.isHammerGame);
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
        motion?.Kill();
    }

    void Rest(bool isShown)
    {
        motion?.Kill();
        // The layout adds this component before it assigns the icon, so an early call can find
        // none.
        if (HammerGameIcon == null) return;
        (HammerGameIcon.AnchoredPosition, HammerGameIcon.LocalScale) = (default, Vector3.One);
        HammerGameIcon.SceneObject.SetActive(isShown);
    }
}

public static class HammerGameUiIconLayout
{
    const float Size = 120;

    /// <summary>For a side of a level's interface. It takes room only while a game waits.</summary>
    public static HammerGameUiIcon HammerIcon(this Box box)
    {
        var place = box.Area(Size, Size);
        var icon = place.Area(Size, Size);
        icon.Rays(2 * Size, Palette.Yellow.WithAlpha(0.7f));
        icon.Layer("Disc", Shapes.FloatingPill);
        icon.Picture("Hammer", Size * 0.72f).At(0.5f, 0.5f);
        // The icon crosses the level on its way and mustn't catch taps there.
        icon.SceneObject.Add<CanvasGroup>().BlocksRaycasts = false;
        icon.SceneObject.SetActive(false);

        var (view, element) = (place.SceneObject.Add<HammerGameUiIcon>(), place.SceneObject.GetOrAdd<LayoutElement>());
        view.HammerGameIcon = icon.Rect.At(0.5f, 0.5f);
        // The view sits on the place, not on the icon, so hiding the icon doesn't disable the view
        // and its listeners; the place only drops out of the layout meanwhile.
        return view.Watch(() => element.IgnoresLayout = !icon.SceneObject.ActiveSelf);
    }
}
