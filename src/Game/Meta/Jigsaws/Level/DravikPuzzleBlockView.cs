using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Levels.Objects;
using Dravik.Puzzle;
using Dravik.Ui.Views;

namespace Dravik.Meta.Jigsaws.Level;

/// <summary>The piece among the blocks. A tap collects it, and at the latest the level's end does.</summary>
public sealed class DravikPuzzleBlockView : LevelObjectView, IDravikCollectedListener, IAnyLevelCompleteRequestedListener
{
    const float Sway = 24;
    static readonly AudioClip sound = new("PieceCollected");

    /// <summary>It is flat, so it keeps its face to the player.</summary>
    public Transform Model;

    public event Action? CollectedEvent;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddDravikCollectedListener(this);
        entity.AddAnyLevelCompleteRequestedListener(this);
    }

    public override void Update()
    {
        base.Update();
        if (DravikUtil.GetCameraTransform(Contexts) is not { } rig) return;
        var facing = rig.Rotation * Rotations.Euler(new(-12, Sway, 10));
        if (MathF.Abs(Quaternion.Dot(Model.Rotation, facing)) < 0.99999f) Model.Rotation = facing;
    }

    public void OnAnyLevelCompleteRequested(GameEntity entity) => OnTapped();

    public void OnDravikCollected(GameEntity entity)
    {
        CollectedEvent?.Invoke();
        Contexts.audio.CreateGameAudio(sound);
        Vanish();
    }

    protected override void OnTapped()
    {
        if (LinkedEntity is { isEnabled: true, isDestroyed: false }) LinkedEntity.isDravikCollected = true;
    }
}

/// <summary>A piece without any motion: it stands where it is put, until it is collected.</summary>
public sealed class SimplePuzzlePieceView : EngineView, IDravikCollectedListener, IPosition3Listener
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddDravikCollectedListener(this);
        entity.AddPosition3Listener(this);
        if (entity.hasPosition3) OnPosition3(entity, entity.position3.Value);
    }

    public void OnDravikCollected(GameEntity entity) => SceneObject.SetActive(false);

    public void OnPosition3(GameEntity entity, Vector3 value) => Transform.Position = value;
}
