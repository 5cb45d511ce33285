/*
 * Draws one puzzle and plays the motions of a newly won piece. Setup puts the view in a resting
 * state, and can leave out a piece that Reveal then drops into place. Reveal ends in Fit, which
 * adds sound, haptics, particles and a shine; Finish fades the whole picture in over the pieces.
 * The tweens run on unscaled time, and Setup stops those held in motion and shine before it resets
 * what they change.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Views;

/// <summary>Draws a puzzle: the pieces that the player has on its pale board, or the finished picture.</summary>
public sealed class JigsawView : Component
{
    /// <summary>Seconds from <see cref="Reveal"/> until the piece is in its place.</summary>
    public const float RevealTime = 1.45f;

    const float DropHeight = 1000;
    static readonly AudioClip fitSound = new("PieceFits");

    public UiImage Pattern;
    public UiImage CompleteImage;
    /// <summary>
    /// The position in the array is the piece's number, so it can't hold more than
    /// PuzzleData.PieceCount images.
    /// </summary>
    public UiImage[] Pieces = [];
    public UiShine Gleam;

    /// <summary>Only a puzzle that is shown large has them.</summary>
    public ParticleEmitter? FitParticles;

    Tween? motion, shine;

    /// <param name="without">A piece that is yet to be revealed.</param>
    public void Setup(GameEntity puzzle, int without = -1)
    {
        motion?.Kill();
        shine?.Kill();
        Gleam.EffectFactor = 0;
        // A piece is stored before it is revealed, so the puzzle may already count as complete;
        // with a piece left out the board is shown still.
        var (data, isComplete) = (puzzle.puzzleData.Value, puzzle.isPuzzleCompleted && without < 0);
        (Pattern.Sprite, CompleteImage.Sprite, CompleteImage.Alpha) = (data.Pattern, data.Finished, 1);
        Pattern.SceneObject.SetActive(!isComplete);
        CompleteImage.SceneObject.SetActive(isComplete);
        foreach (var (index, piece) in Pieces.Index())
        {
            piece.Sprite = data.Pieces[index];
            (piece.Rect.AnchoredPosition, piece.Transform.LocalScale, piece.Transform.LocalAngles) = (PlaceOf(index), Vector3.One, default);
            piece.SceneObject.SetActive(!isComplete && index != without && puzzle.puzzleState.Value.Contains(index));
        }
    }

    /// <summary>The piece whirls in from above and snaps into its place.</summary>
    public void Reveal(int number, Action onComplete)
    {
        var (piece, place) = (Pieces[number].Rect, PlaceOf(number));
        piece.SceneObject.SetActive(true);
        // Last among its siblings, it is drawn above the other pieces as it falls.
        piece.SetAsLastSibling();
        (piece.AnchoredPosition, piece.LocalScale) = (place with { Y = DropHeight }, Vector3.Zero);
        // After 0.5 s of rest the piece falls until 1.2 s, grows until 1.3 s and shrinks to its
        // size by 1.45 s; then Fit runs. RevealTime must therefore stay above 1.3.
        motion = Tweens.Sequence().Unscaled().Target(this)
            .Insert(0.5f, Tweens.Run(-360, 0, 0.7f, angle => piece.LocalAngles = new(0, 0, angle)))
            .Insert(0.5f, piece.AnchorTo(place, 0.7f))
            .Insert(0.6f, piece.ScaleTo(1.5f, 0.7f))
            .Insert(1.3f, piece.ScaleTo(1, RevealTime - 1.3f).Ease(Ease.OutBack))
            .AppendCallback(() => Fit(place))
            .OnComplete(onComplete);
    }

    /// <summary>The seams melt away.</summary>
    public Tween Finish(float duration)
    {
        // Setup left it at 1, so it is made invisible before it is switched on; otherwise the full
        // picture would flash up.
        CompleteImage.Alpha = 0;
        CompleteImage.SceneObject.SetActive(true);
        return motion = Tweens.Run(0, 1, duration, alpha => CompleteImage.Alpha = alpha).Unscaled().Target(this);
    }

    public Tween Shine(float duration)
    {
        // Fit starts a shine of 2 s, and two at once would both drive EffectFactor.
        shine?.Kill();
        return shine = Tweens.Run(0, 1, duration, share => Gleam.EffectFactor = share).Ease(Ease.InOutSine).Unscaled().Target(this);
    }

    Vector2 PlaceOf(int piece)
    {
        // A middle at (0.25, 0.25) of the side is (-0.25, 0.25) from the centre once Y is flipped
        // to point up; on a board 600 wide that is (-150, 150). The width serves for both axes, so
        // the board has to be square.
        var fromMiddle = (JigsawCut.CornerOf(piece) + new Vector2(JigsawCut.Cell / 2)) / JigsawCut.Side - new Vector2(0.5f);
        return fromMiddle * new Vector2(1, -1) * Rect.SizeDelta.X;
    }

    void Fit(Vector2 place)
    {
        Contexts.sharedInstance.audio.CreateGameAudio(fitSound);
        Contexts.sharedInstance.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
        Shine(2);
        if (FitParticles == null) return;
        FitParticles.Rect.AnchoredPosition = place;
        FitParticles.Stop(clear: true);
        FitParticles.Play();
    }
}
