namespace Dravik.Puzzle.CameraRig;

/// <summary>The camera that sees the puzzle.</summary>
[Game, SingleInstance]
public sealed class CameraComponent : IComponent { public Engine.Drawing.Camera Value; }

/// <summary>The pointer's position at the last step of an orbit.</summary>
[Game, SingleInstance]
public sealed class CameraInputComponent : IComponent { public Vector2 Value; }

/// <summary>Asks the camera to frame the level anew.</summary>
[Game, SingleInstance]
public sealed class CameraResetComponent : IComponent;

[Game, SingleInstance]
public sealed class CameraZoomAllowedComponent : IComponent;

/// <summary>How far the lens has moved towards what the player zoomed in on.</summary>
[Game, SingleInstance]
public sealed class CameraZoomFocusPointComponent : IComponent { public Vector3 Value; }

[Game, SingleInstance]
public sealed class CameraZoomStateComponent : IComponent { public bool ZoomedIn; }

[Game, SingleInstance, AnyEvent]
public sealed class CameraZoomTutorialSeenComponent : IComponent;
