using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Effects;

/// <summary>A part of a block's model that listens to its block, as long as both are there: a new skin brings a new model.</summary>
public abstract class BlockBehaviour : Component
{
    GameEntity? block;

    protected override void OnStarted() => StartRoutine(WaitForBlock());

    protected override void OnDestroyed()
    {
        if (block is { isEnabled: true }) RemoveListeners(block);
    }

    protected abstract void AddListeners(GameEntity block);

    protected abstract void RemoveListeners(GameEntity block);

    IEnumerator<Wait?> WaitForBlock()
    {
        if (SceneObject.GetInParents<EngineView>() is not { } view) yield break;
        while (view.LinkedEntity == null) yield return null;
        AddListeners(block = view.LinkedEntity);
    }
}
