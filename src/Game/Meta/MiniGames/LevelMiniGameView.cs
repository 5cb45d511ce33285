using Dravik.App.Audio;
using Dravik.Engine.Tweening;
using Dravik.Levels.Objects;
using Dravik.Puzzle;

namespace Dravik.Meta.MiniGames;

/// <summary>A game that waits among the blocks. In its turn it flies to the front and begins; when it is complete it drops away.</summary>
public abstract class LevelMiniGameView : LevelObjectView, IMiniGameStartedListener, IMiniGameCompleteListener
{
    const float FlightDuration = 1, ExitDuration = 1.3f;

    public MiniGameStage Stage;

    Quaternion facing = Quaternion.Identity;

    /// <summary>Seconds between its arrival and the game.</summary>
    public float RevealDuration { get; set; } = 1;

    public override Quaternion RotationInternal => facing;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        if (DravikUtil.GetCameraTransform(contexts) is { Forward.Z: < 0 }) facing = Rotations.Euler(new Vector3(0, 180, 0));
        base.Link(contexts, entity);
        entity.AddMiniGameStartedListener(this);
        entity.AddMiniGameCompleteListener(this);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Stage.Leave();
        base.OnDestroyed(entity);
    }

    public void OnMiniGameStarted(GameEntity entity)
    {
        CommonSounds.Stage();
        Stage.ShowBackdrop();
        LeaveBy(() => Tweens.Sequence().Append(Stage.Enter(FlightDuration)).AppendInterval(RevealDuration).OnComplete(StartMiniGame).Target(this));
    }

    public void OnMiniGameComplete(GameEntity entity)
    {
        Stage.Leave();
        DropAway(ExitDuration);
    }

    protected abstract void StartMiniGame();
}
