/*
 * Covers a block with a plate that is either blank or shows its number in colour. OnMemoryStep
 * prepares the faces, and the flag for the hidden order reveals or hides them: its two listeners
 * pass the change across the plates in turn, or as a wave from the tapped block. Timed changes go
 * through After, which holds the plate's one tween and drops the one before. Initialize has to run
 * first, since the other methods read the block and the contexts that it sets.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Challenges.Memory;

/// <summary>The plate that stands in for a block's model: blank, or in a colour with its number on every face.</summary>
public sealed class MemoryVisuals : Component, IBlockOverlay, IMemoryStepListener, IAnyMemoryOrderHiddenListener, IAnyMemoryOrderHiddenRemovedListener
{
    const float DefaultPunchDelay = 0.2f, SequentialPunchDelay = 0.2f, PunchIntensity = 0.15f, PunchDuration = 0.3f;

    /// <summary>Seconds that a wave takes from one cell to the next.</summary>
    const float SpreadSpeed = 0.15f;

    /// <summary>The first numbers wait until the blocks have flown in.</summary>
    const float ArrivalDelay = 0.7f;

    public SpriteRenderer[] ValueDisplays;
    public SceneObject[] Underlines;
    public SceneObject VisibleObject, HiddenObject;
    public MeshRenderer Body;
    public Color FailedColor;

    GameEntity block;
    Contexts contexts;
    Tween? tween;

    int CurrentValue => block.hasMemoryStep ? block.memoryStep.Value : MemoryService.None;

    public void Initialize(BlockView view, Contexts contexts)
    {
        (block, this.contexts) = (view.LinkedEntity, contexts);
        view.Visuals.SceneObject.SetActive(false);
        // The conjugate of a unit quaternion is its inverse, so the plate cancels the block's own
        // rotation.
        Transform.LocalRotation = Quaternion.Conjugate(block.orientation.Rotation);
        block.AddMemoryStepListener(this);
        block.AddAnyMemoryOrderHiddenListener(this);
        block.AddAnyMemoryOrderHiddenRemovedListener(this);
        Show(false);
        OnMemoryStep(block, CurrentValue);
        // No event comes for an order that is already in sight, so a plate made late reveals
        // itself here.
        if (!contexts.game.isMemoryOrderHidden) ShowInTurn();
    }

    public void OnMemoryStep(GameEntity entity, int value)
    {
        // A block tapped in its turn has lost its step but keeps its number, to show it on the way
        // out.
        if (block.isCorrectMemoryGuess) return;
        var text = value < 0 ? "" : value.ToText();
        var picture = text == "" ? null : new TextPicture(text);
        foreach (var face in ValueDisplays) face.Picture = picture;
        // Upside down, 6 and 9 can be taken for each other. The test is for the digit, so 16 gets
        // the line as well.
        foreach (var line in Underlines) line.SetActive(text.Contains('6') || text.Contains('9'));
        Body.Color = MemoryService.GetMemoryColor(contexts.config.dravik, value);
        if (value < 1) After(0, () => Show(false), punch: false);
    }

    public void OnAnyMemoryOrderHidden(GameEntity entity)
    {
        // A wrong tap hides the order and brings it back at once; the hiding is ignored here, and
        // the listener for the return paints the failure.
        if (contexts.game.isWrongMemoryGuess || block.isMovedOut) return;
        if (WaveFrom(contexts.game.correctMemoryGuessEntity) is { } delay) After(delay, () => Show(false));
        else After(0, () => Show(false), punch: CurrentValue >= 0);
    }

    public void OnAnyMemoryOrderHiddenRemoved(GameEntity entity)
    {
        // After a wrong tap the block itself shows its number in its own colour, while the others
        // turn to FailedColor, nearest first.
        if (contexts.game.wrongMemoryGuessEntity is not { } wrong) ShowInTurn();
        else if (wrong == block) After(0, () => Show(CurrentValue > 0), punch: false);
        else if (WaveFrom(wrong) is { } delay) After(delay, ShowFailed);
        else InTurn(ShowFailed);
    }

    /// <summary>A block that leaves shows its number; a wrong one stays.</summary>
    public bool OnMove(GameEntity entity, Vector3 throughPoint)
    {
        if (contexts.game.isWrongMemoryGuess) return false;
        After(0, () => Show(true), punch: false);
        return true;
    }

    void ShowInTurn()
    {
        if (CurrentValue < 1) return;
        Show(false);
        InTurn(() =>
        {
            Show(true);
            CommonSounds.Step(CurrentValue - 1);
        });
    }

    /// <summary>
    /// Number 1 comes after 0.2 s and number 3 after 0.6 s, or 1.3 s while the block is still
    /// fading in.
    /// </summary>
    void InTurn(Action show) => After(DefaultPunchDelay + SequentialPunchDelay * (CurrentValue - 1) + (block.isFadingIn ? ArrivalDelay : 0), () =>
    {
        show();
        contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    });

    void ShowFailed()
    {
        Body.Color = FailedColor;
        Show(true);
    }

    void Show(bool isVisible)
    {
        VisibleObject.SetActive(isVisible);
        HiddenObject.SetActive(!isVisible);
    }

    /// <summary>
    /// Two units away makes 0.3 s. The lower bound keeps the delay above zero even for the block
    /// where the wave starts; null means there is no view to measure from.
    /// </summary>
    float? WaveFrom(GameEntity? other) => other is { hasView: true }
        ? Math.Max(0.001f, Vector3.Distance(other.view.Value.sceneObject.Transform.Position, Transform.Position)) * SpreadSpeed
        : null;

    /// <summary>What was still to come doesn't any more.</summary>
    void After(float delay, Action action, bool punch = true)
    {
        tween?.Kill();
        // A punch that is killed midway would otherwise leave the plate at the wrong size.
        Transform.LocalScale = Vector3.One;
        if (delay <= 0) action();
        var steps = Tweens.Sequence().Target(this);
        if (delay > 0) steps.AppendInterval(delay).AppendCallback(action);
        if (punch) steps.Append(Transform.PunchScale(new(PunchIntensity), PunchDuration, 0, 0));
        tween = steps;
    }
}
