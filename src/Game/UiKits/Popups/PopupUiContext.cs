/*
 * Shows and hides a popup by animating its content's scale and alpha together with the overlay's
 * alpha. The context binds an interactor made from its four fields, which must be set before that
 * interactor is created, and hides it at once on init. That first hide also leaves scale and alpha
 * at the hide targets, from which the first show starts.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.UiKits.Animation;
using Dravik.Util.Injection;
using Dravik.Util.Showing;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.Popups;

/// <summary>A popup that takes input once it stands, and none from the moment it begins to go.</summary>
public interface IPopupUiInteractor : IVisible;

/// <summary>Where content and overlay end up, each in its own time.</summary>
public sealed record PopupUiMove(TweenConfiguration<Vector3> Scale, TweenConfiguration<float> Alpha, TweenConfiguration<float> Overlay);

public sealed record PopupUiTweenConfiguration(PopupUiMove Show, PopupUiMove Hide);

/// <summary>Installed, the popup starts hidden.</summary>
public sealed class PopupUiContext : BehaviourDiContext<IPopupUiInteractor>
{
    public SceneObject Pivot;
    public RectTransform Content;
    public RectTransform Overlay;
    public PopupUiTweenConfiguration Timings;

    protected override void InstallBindings(DiContainerBuilder builder) => builder.Bind<IPopupUiInteractor>()
        .FromFunction(() => new PopupUiInteractor(Pivot, Content, Overlay, Timings))
        .WhenInit((_, popup) => popup.SetVisible(false, instantly: true, default).FireAndForget());
}

sealed class PopupUiInteractor(SceneObject pivot, RectTransform content, RectTransform overlay, PopupUiTweenConfiguration timings) : IPopupUiInteractor
{
    readonly TweenSlot slot = new();

    public Task SetVisible(bool visible, bool instantly, CancellationToken cancellation)
    {
        // A cancelled call or a dead pivot leaves everything as it is and counts as completed.
        if (cancellation.IsCancellationRequested || !pivot.IsAlive) return Task.CompletedTask;
        // The pivot is activated before its tweens start, while input is blocked right away when
        // hiding. The opposite steps, allowing input and deactivating, are appended below and so
        // wait for the longest of the three tweens.
        if (visible) pivot.SetActive(true);
        else pivot.SetInteractable(false);
        var move = visible ? timings.Show : timings.Hide;
        var sequence = Tweens.Sequence().Target(pivot)
            .Append(move.Scale.Build(content.ScaleTo))
            .Join(move.Alpha.Build(content.SceneObject.FadeTo))
            .Join(move.Overlay.Build(overlay.SceneObject.FadeTo));
        if (visible) sequence.AppendSceneObjectSetInteractable(pivot, true);
        else sequence.AppendSceneObjectSetActive(pivot, false);
        return slot.Play(sequence, instantly, cancellation);
    }
}
