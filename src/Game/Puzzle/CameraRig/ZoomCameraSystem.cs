using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The wheel and two fingers zoom where they are, the keys + and - in the middle.</summary>
public sealed class ZoomCameraSystem(Contexts contexts) : IExecuteSystem
{
    const float Notch = 1.2f, KeysPerSecond = 3;

    public void Execute()
    {
        if (!contexts.game.isCameraZoomAllowed) return;
        if (Pointer.Wheel != 0 && !Pointer.IsOverInterface) Zoom(MathF.Pow(Notch, Pointer.Wheel), Pointer.Position);
        var keys = (Keyboard.IsHeld(Key.Plus) ? 1 : 0) - (Keyboard.IsHeld(Key.Minus) ? 1 : 0);
        if (keys != 0) Zoom(MathF.Pow(KeysPerSecond, keys * TimeService.Instance.DeltaTime), Screen.Size / 2);
        if (Touches.All is [var one, var other]) Pinch(one, other);
    }

    void Pinch(Touch one, Touch other)
    {
        var now = Vector2.Distance(one.Position, other.Position);
        var before = Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
        if (now != before && now > 0 && before > 0) Zoom(now / before, (one.Position + other.Position) / 2);
    }

    void Zoom(float factor, Vector2 point) => CameraService.ExecuteZoom(contexts, factor, point);
}

/// <summary>The right or middle button and two fingers drag a zoomed shape along.</summary>
public sealed class PanCameraSystem(Contexts contexts) : IExecuteSystem
{
    static readonly PointerButton[] buttons = [PointerButton.Right, PointerButton.Middle];

    /// <summary>A drag that began on the interface isn't meant for the shape.</summary>
    PointerButton? held;

    public void Execute()
    {
        if (held is { } last && !Pointer.IsHeld(last)) held = null;
        if (!contexts.game.isCameraZoomAllowed || !contexts.config.dravik.CameraPanEnabled) return;
        foreach (var button in buttons)
            if (Pointer.WentDown(button) && !Pointer.IsOverInterface) held = button;
        var way = Touches.All is [var one, var other] ? (one.Delta + other.Delta) / 2 : held != null ? Pointer.Delta : default;
        if (way != default) CameraService.Pan(contexts, way);
    }
}

public sealed class UpdateCameraZoomAllowedSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);
    readonly Group<GameEntity> ends = contexts.game.GetGroup(GameMatcher.BlockingLevelComplete);

    public void Execute()
    {
        var config = contexts.config.dravik;
        contexts.game.isCameraZoomAllowed =
            config.CameraZoomEnabled
            && CameraService.IsFree(contexts)
            && powerUps.Count + ends.Count == 0
            && contexts.game.currentLevel.Value >= config.CameraZoomTutorialLevel - 1
            && !LevelService.IsChallenge;
    }
}

/// <summary>A power-up needs the whole shape in sight. The level's end counts as a new look too, though the lens stays where it is.</summary>
public sealed class ForgetZoomSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ActivePowerUp, GameMatcher.LevelCompleteRequested);

    protected override void Execute(List<GameEntity> entities)
    {
        if (entities.Exists(entity => entity.isActivePowerUp)) CameraService.ZoomOut(contexts);
        else contexts.game.ReplaceCameraZoomState(false);
    }
}
