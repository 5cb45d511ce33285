/*
 * Shows a collected piece flying over the level's interface from its cell to a target. PieceFlight
 * listens for collected pieces, takes the picture from the pending puzzlePieceReward, puts the
 * image at the piece's screen point and leaves the motion to Fly. DravikFlyingPuzzle keeps the
 * landed image up until no collected piece remains, while FlyingPuzzle fades its widget in, hides
 * the image on arrival and fades out again. The reward has to be set before a piece is collected,
 * as PuzzleService.TryRewardRandomPuzzlePiece does.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Level;

/// <summary>A part of the level's interface that shows a collected piece on its way from its cell.</summary>
public abstract class PieceFlight : Component, IAnyDravikCollectedListener
{
    public UiImage FlyingPuzzlePiece;

    /// <summary>Without one the piece flies to this part itself.</summary>
    public Transform? Target;

    protected GameEntity Listener { get; private set; } = null!;
    protected Tween? Flight { get; private set; }
    protected Vector3 End => (Target ?? Transform).Position;
    protected static Contexts Contexts => Contexts.sharedInstance;

    public void OnAnyDravikCollected(GameEntity entity)
    {
        if (!entity.isDravikPuzzlePiece) return;
        // Both flights would move the same image, so an earlier one is stopped first.
        Flight?.Kill();
        var pending = Contexts.game.puzzlePieceReward;
        FlyingPuzzlePiece.Sprite = PuzzleService.Find(pending.Value)!.puzzleData.Value.Pieces[pending.Piece];
        FlyingPuzzlePiece.SceneObject.SetActive(true);
        var place = entity.hasView ? entity.view.Value.sceneObject.Transform.Position : entity.position3.Value;
        FlyingPuzzlePiece.Transform.Position = Contexts.game.camera.Value.WorldToScreenPoint(place) with { Z = 0 };
        Flight = Fly(FlyingPuzzlePiece.Transform).Target(this);
    }

    protected abstract Tween Fly(Transform piece);

    protected override void OnCreated()
    {
        FlyingPuzzlePiece.SceneObject.SetActive(false);
        Listener = Contexts.game.CreateListenerEntity(this);
        Listener.AddAnyDravikCollectedListener(this);
    }

    protected override void OnDestroyed() => Listener?.DestroyListenerEntity(this);
}

/// <summary>The piece pops up, flies to its target and stays there until the level is over.</summary>
public sealed class DravikFlyingPuzzle : PieceFlight, IAnyDravikCollectedRemovedListener
{
    public void OnAnyDravikCollectedRemoved(GameEntity entity)
    {
        // The image stays while another collected piece that isn't destroyed remains, and goes
        // with the last of them.
        if (Contexts.game.GetGroup(GameMatcher.DravikPuzzlePiece).Any(piece => piece is { isDravikCollected: true, isDestroyed: false })) return;
        Flight?.Kill();
        FlyingPuzzlePiece.SceneObject.SetActive(false);
    }

    protected override void OnCreated()
    {
        // The base creates Listener, so it has to run before the second listener is added.
        base.OnCreated();
        Listener.AddAnyDravikCollectedRemovedListener(this);
    }

    protected override Tween Fly(Transform piece)
    {
        (piece.LocalScale, FlyingPuzzlePiece.Alpha) = (Vector3.Zero, 0);
        // The pop takes 0.8 s and the flight 0.5 s, so the landing sounds at 1.3 s and the punch
        // ends at 1.5 s. End is read once, here, so a target that moves later isn't followed.
        return Tweens.Sequence()
            .Append(piece.ScaleTo(1.8f, 0.8f).Ease(Ease.OutBounce))
            .Join(Tweens.Run(0, 1, 0.5f, alpha => FlyingPuzzlePiece.Alpha = alpha))
            .Append(piece.MoveTo(End, 0.5f).Ease(Ease.InQuart))
            .Join(piece.ScaleTo(1, 0.5f).Ease(Ease.InQuart))
            .AppendCallback(CommonSounds.Landing)
            .Append(piece.PunchScale(new(0.3f), 0.2f));
    }
}

/// <summary>For an interface without a button to the collection: a widget that shows itself just to catch the piece.</summary>
public sealed class FlyingPuzzle : PieceFlight
{
    public CanvasGroup CanvasGroup;

    Tween? showing;

    protected override void OnCreated()
    {
        base.OnCreated();
        CanvasGroup.Alpha = 0;
    }

    protected override Tween Fly(Transform piece)
    {
        showing?.Complete();
        // 0.2 s in, 3 s shown and 0.5 s out make 3.7 s, which outlasts the 1.2 s of flight and
        // punch.
        showing = Tweens.Sequence().Append(CanvasGroup.FadeTo(1, 0.2f)).AppendInterval(3).Append(CanvasGroup.FadeTo(0, 0.5f));
        return Tweens.Sequence()
            .Append(piece.PathTo([piece.Position, End], 1).Ease(Ease.InQuad))
            .AppendCallback(Arrive)
            .Append((Target ?? Transform).PunchScale(new(0.2f), 0.2f, vibrato: 0));
    }

    void Arrive()
    {
        CommonSounds.Landing();
        Contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Light);
        FlyingPuzzlePiece.SceneObject.SetActive(false);
    }
}
