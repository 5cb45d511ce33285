/*
 * Shows the state of a needle entity without changing it. Setup must come first, as it builds the
 * pieces and keeps the entity; then InteractiveCoinMultiplierView calls Light when the index
 * changes and Stop when the video button is clicked. The needle's picture follows the entity's
 * position in each late update.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>The row of factors and the needle below it. The piece under the needle stands out; the others lie in the shade.</summary>
public sealed class MultiplierGauge : Component, ILateUpdated
{
    const float LitScale = 1.14f;
    static readonly AudioClip stop = new("MultiplierStop");
    static readonly Color[] colors = [Palette.Green, Palette.Orange, Palette.Red, Palette.Orange, Palette.Green];

    public RectTransform Row;
    public RectTransform Needle;

    InteractiveCoinMultiplierPiece[] pieces = [];
    GameEntity? needle;

    public InteractiveCoinMultiplierPiece? Lit { get; private set; }

    public void Setup(int[] factors, GameEntity needle)
    {
        this.needle = needle;
        // The pieces are built once, and a later call only swaps the needle entity.
        if (pieces.Length > 0) return;
        var row = Box.On(Row);
        pieces = [.. factors.Select((factor, i) => row.MultiplierPiece(factor, colors.GetAtIndexWrapped(i), i, factors.Length))];
    }

    public void Light(int index)
    {
        if (Lit != null) Pose(Lit, isLit: false);
        // An index outside the row, such as the -1 of a needle just set up, leaves no piece lit.
        Lit = pieces.ElementAtOrDefault(index);
        if (Lit != null) Pose(Lit, isLit: true);
    }

    /// <summary>The needle has been stopped.</summary>
    public void Stop()
    {
        Contexts.sharedInstance.audio.CreateAppAudio(stop);
        if (Lit == null) return;
        // Ends a running scale tween at its target, so that the punch starts from the full lit
        // size.
        Tweens.Complete(Lit.Transform);
        Lit.Transform.PunchScale(new(0.22f), 0.45f, vibrato: 5).Unscaled();
    }

    void ILateUpdated.LateUpdate()
    {
        // Position 0.5 is the centre: on a row 706 wide, 0.25 gives X = -176.5.
        if (needle is { isEnabled: true })
            Needle.AnchoredPosition = Needle.AnchoredPosition with { X = (needle.interactiveCoinMultiplierNormalizedPosition.Value - 0.5f) * Row.SizeDelta.X };
    }

    static void Pose(InteractiveCoinMultiplierPiece piece, bool isLit)
    {
        piece.Overlay.SceneObject.SetActive(!isLit);
        piece.Edge.SceneObject.SetActive(isLit);
        // Drawn last, the enlarged piece lies over its neighbours. The pieces have fixed
        // positions, so the new order moves none.
        if (isLit) piece.Transform.SetAsLastSibling();
        Tweens.Kill(piece.Transform);
        piece.Transform.ScaleTo(isLit ? LitScale : 1, 0.12f).Ease(Ease.OutBack).Unscaled();
    }
}

public sealed class InteractiveCoinMultiplierPiece : Component
{
    public UiLabel Text;
    public UiImage Overlay;
    public UiImage Edge;
}
