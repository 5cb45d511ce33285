/*
 * Shows how far the player is in the sequence and floats a sign up from each judged block.
 * MemoryProgressSystem marks the tapped block and moves the next step on; the listeners turn the
 * step into the title, and the mark into a number, a tick or a cross. The title has one tween, and
 * Punch ends it before a new one starts, so that the rewrite pending after a flash can't land in
 * the middle of the next.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Ui.Blockers;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Tweening;

namespace Dravik.Meta.Challenges.Memory;

/// <summary>Counts through the sequence, and answers each tap where it was made.</summary>
public sealed class MemoryGameUiView : GameUiView, IAnyNextMemoryStepListener, IAnyCorrectMemoryGuessListener, IAnyWrongMemoryGuessListener
{
    const float NumberDuration = 2, NumberRise = 220, PictureRise = 50;

    public UiLabel Title;
    public Blueprint NumberAsset, FailAsset, SequenceCompleteAsset;

    Tween? titleTween;
    int total;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyNextMemoryStepListener(this);
        entity.AddAnyCorrectMemoryGuessListener(this);
        entity.AddAnyWrongMemoryGuessListener(this);
        Write(0, MemoryService.HighestStep);
    }

    public void OnAnyNextMemoryStep(GameEntity entity, int value)
    {
        // Below 2 after a correct tap, the sequence is done or the next one has just been
        // numbered: the full count stays up in green, and 0 of the new length follows the flash.
        // Without such a tap, as at the start of a level, a 1 goes straight to 0 of the length.
        if (value < 2 && (Contexts.game.isCorrectMemoryGuess || Contexts.game.isLevelComplete))
        {
            Flash(Palette.Green).AppendCallback(() =>
            {
                if (!LevelService.IsSolved) Write(0, MemoryService.HighestStep);
            });
            Write(total, total);
            return;
        }
        Punch();
        Write(value - 1, MemoryService.HighestStep);
    }

    public void OnAnyCorrectMemoryGuess(GameEntity block)
    {
        // This counts on the step having moved on already: after a tap on 3 it is 4, which gives
        // 3. After the last block it is -1, which gives -2 and so the tick.
        var step = Contexts.game.nextMemoryStep.Value - 1;
        if (step < 1)
        {
            ShowPicture(SequenceCompleteAsset, block);
            return;
        }
        var number = NumberAsset.Instantiate(Transform).GetInChildren<UiLabel>()!;
        (number.Text, number.Tint) = (step.ToText(), MemoryService.GetMemoryColor(Contexts.config.dravik, step));
        Float(number.Transform.Parent!.SceneObject, block, NumberRise);
    }

    public void OnAnyWrongMemoryGuess(GameEntity block)
    {
        Flash(Palette.Red);
        ShowPicture(FailAsset, block);
    }

    /// <summary>
    /// Keeps the length in total for the end of a sequence, when the numbered blocks can no longer
    /// tell it. A length of -1, from no numbered blocks, is written as 0.
    /// </summary>
    void Write(int cleared, int length) =>
        Title.Text = FormattableString.Invariant($"{Math.Max(0, cleared)} / {Math.Max(0, total = length)}");

    Sequence Punch()
    {
        titleTween?.Kill();
        (Title.Transform.LocalScale, Title.Tint) = (Vector3.One, null);
        var punch = Tweens.Sequence().Target(this).Append(Title.Transform.PunchScale(new(0.1f), 0.2f, 0, 0));
        titleTween = punch;
        return punch;
    }

    Sequence Flash(Color color)
    {
        var flash = Punch().Append(Tweens.Run(0, 1, 1, share => Title.Tint = Color.Lerp(color, Palette.Ink, share)));
        // Set after Punch, which clears the tint. The colour holds through the 0.2 s punch and
        // then fades for 1 s.
        Title.Tint = color;
        return flash;
    }

    void ShowPicture(Blueprint asset, GameEntity block)
    {
        var picture = asset.Instantiate(Transform);
        picture.Transform.LocalScale = new(0.6f);
        picture.Transform.ScaleTo(1, 1).Ease(Ease.OutBounce);
        Float(picture, block, PictureRise);
    }

    void Float(SceneObject sign, GameEntity block, float rise)
    {
        sign.Transform.Position = Contexts.game.camera.Value.WorldToScreenPoint(block.orientation.Position) with { Z = 0 };
        sign.Rect.AnchorYTo(sign.Rect.AnchoredPosition.Y + rise, NumberDuration).Ease(Ease.OutCubic);
        sign.GetOrAdd<CanvasGroup>().FadeTo(0, NumberDuration).Ease(Ease.InQuad).OnComplete(sign.Destroy);
    }
}
