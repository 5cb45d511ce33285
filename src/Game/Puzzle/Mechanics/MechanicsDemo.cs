using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.Mechanics;

/// <summary>A pointer that plays a few real blocks, over and over.</summary>
public sealed class MechanicsDemo : Component
{
    const float Arrival = 0.35f, Reaching = 0.7f, Press = 0.14f, Flight = 0.55f;

    public ModelImage Image;
    public UiImage Pointer;

    /// <summary>Puts the blocks into <see cref="Blocks"/>, and says what is done with them.</summary>
    public Action<MechanicsDemo> Script;

    Sequence steps;

    public Transform Blocks { get; private set; }

    /// <summary>The pointer goes to a point among the blocks, and what its click does follows.</summary>
    public void Click(Vector3 point, Func<Tween> answer)
    {
        var from = Vector3.Zero;
        steps.AppendCallback(() => from = Pointer.Transform.LocalPosition)
            .Append(Tweens.Run(0, 1, Reaching, share => Pointer.Transform.LocalPosition = Vector3.Lerp(from, Over(point), share)).Ease(Ease.InOutSine))
            .AppendCallback(() => Pointer.Sprite = Picture.Find("CursorPressed"))
            .AppendInterval(Press)
            .AppendCallback(() => answer().Unscaled())
            .AppendInterval(Press)
            .AppendCallback(() => Pointer.Sprite = Picture.Find("Cursor"))
            .AppendInterval(Flight);
    }

    /// <summary>It is gone before it reaches the picture's edge.</summary>
    public static Tween FlyOff(Transform block) => Tweens.Sequence().Target(block)
        .Append(block.LocalMoveTo(block.LocalPosition + 1.3f * WayOf(block), Flight).Ease(Ease.InQuad))
        .Insert(Flight / 2, block.ScaleTo(0, Flight / 2).Ease(Ease.InQuad));

    public static Tween Bump(Transform block) =>
        block.LocalMoveTo(block.LocalPosition + 0.16f * WayOf(block), 0.13f).Loops(2, LoopType.Yoyo);

    protected override void OnStarted() => Play();

    void Play()
    {
        Blocks?.SceneObject.Destroy();
        Blocks = new SceneObject("Blocks", Image.Root).Transform;
        Blocks.LocalScale = Vector3.Zero;
        steps = Tweens.Sequence().Unscaled().Target(this).Append(Blocks.ScaleTo(1, Arrival).Ease(Ease.OutBack)).AppendInterval(0.8f);
        Script(this);
        steps.AppendInterval(Arrival).Append(Blocks.ScaleTo(0, Arrival).Ease(Ease.InBack)).OnComplete(Play);
    }

    Vector3 Over(Vector3 point) => Pointer.Transform.Parent!.ToLocal(new(Image.WorldToScreenPoint(point), 0));

    static Vector3 WayOf(Transform block) => Vector3.Transform(Vector3.UnitZ, block.LocalRotation);
}
