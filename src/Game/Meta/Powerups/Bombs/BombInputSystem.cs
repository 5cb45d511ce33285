/*
 * Turns the pointer into grabbing, carrying and throwing a bomb, one decision in each Execute.
 * With no bomb held, a press may Grab one; with one held, the pointer's state picks Carry or
 * ThrowOrLetGo, and anything else, such as an open modal, lets it go. Grab has to put the first
 * sample into the queue, since Start and IsStartOld peek at it.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Powerups.Bombs;

/// <summary>A click on the bomb throws it at any block, a flick aims it. One that is only carried about is let go.</summary>
public sealed class BombInputSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> bombs = contexts.game.GetGroup(BombService.BombMatcher);

    /// <summary>The last moments of the pointer's way, the oldest first.</summary>
    readonly Queue<(double Time, Vector2 Point)> samples = [];

    bool isDragged;

    DravikBombConfig Config => contexts.config.dravikBomb;

    Vector2 Start => samples.Peek().Point;

    bool HasTravelled => Vector2.Distance(Start, Pointer.Position) > Config.MinThrowPixelDistance;

    bool IsStartOld => Clock.Time - samples.Peek().Time > Config.ThrowBufferMaxTime;

    Vector3 UnderPointer => contexts.game.camera.Value.ScreenPointToRay(Pointer.Position).At(Config.RelativeScreenPosition.Z);

    public void Execute()
    {
        var isOpen = bombs.Count > 0 && !ModalService.HasAnyModalUi;
        if (contexts.game.grabbedBombEntity is not { } held)
        {
            if (isOpen && Pointer.WentDown() && !Pointer.IsOverInterface) Grab();
        }
        else if (isOpen && Pointer.IsHeld()) Carry(held);
        else if (isOpen && Pointer.WentUp()) ThrowOrLetGo(held);
        else LetGo(held);
    }

    void Grab()
    {
        if (BlockService.Raycast(contexts, Pointer.Position)?.SceneObject.Get<BlockBombView>()?.LinkedEntity is not { hasThrowData: false } bomb) return;
        isDragged = false;
        samples.Clear();
        samples.Enqueue((Clock.Time, Pointer.Position));
        bomb.isGrabbedBomb = true;
        bomb.ReplacePosition3(UnderPointer);
    }

    void Carry(GameEntity bomb)
    {
        samples.Enqueue((Clock.Time, Pointer.Position));
        if (!isDragged)
        {
            // Until the press becomes a drag no sample is dropped, so Start is still the point of
            // the press and the bomb doesn't move with a shaky click.
            isDragged = HasTravelled || IsStartOld;
            return;
        }
        DropOldSamples();
        bomb.ReplacePosition3(UnderPointer);
    }

    void ThrowOrLetGo(GameEntity bomb)
    {
        // The aim reads Position3, so it has to be made before LetGo removes it.
        var aim = new BombAim(contexts, bomb.position3.Value);
        if (HasTravelled)
        {
            DropOldSamples();
            bomb.ReplaceThrowData(aim.Along(Start, Pointer.Position));
        }
        else if (!isDragged) bomb.ReplaceThrowData(aim.AtAnyBlock());
        LetGo(bomb);
        BombService.TrackBomb(bomb, isUsed: true);
    }

    /// <summary>
    /// The last sample stays whatever its age, so that Start has a point. With a limit of 0.1
    /// seconds, samples aged 0.25, 0.15 and 0.05 shrink to the last one.
    /// </summary>
    void DropOldSamples()
    {
        while (samples.Count > 1 && IsStartOld) samples.Dequeue();
    }

    static void LetGo(GameEntity bomb)
    {
        bomb.isGrabbedBomb = false;
        bomb.RemovePosition3();
    }
}
