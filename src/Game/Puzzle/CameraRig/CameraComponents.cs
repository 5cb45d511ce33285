using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The camera that sees the puzzle.</summary>
[Game, SingleInstance]
public sealed class CameraComponent : IComponent { public Camera Value; }

/// <summary>The pointer's position at the last step of an orbit.</summary>
[Game, SingleInstance]
public sealed class CameraInputComponent : IComponent { public Vector2 Value; }

/// <summary>Asks the camera to frame the level anew.</summary>
[Game, SingleInstance]
public sealed class CameraResetComponent : IComponent;

/// <summary>From where a level is seen at first, if not from the usual side: degrees around and above it.</summary>
[Game, SingleInstance]
public sealed class CameraStartAnglesComponent : IComponent { public Vector2 Value; }

/// <summary>The player can zoom and pan now.</summary>
[Game, SingleInstance]
public sealed class CameraZoomAllowedComponent : IComponent;

/// <summary>The vertical angle that the lens is zooming to.</summary>
[Game, SingleInstance]
public sealed class CameraFieldOfViewComponent : IComponent { public float Value; }

/// <summary>Where the lens is moving in the rig, to the side and up, for what the player zoomed in on.</summary>
[Game, SingleInstance]
public sealed class CameraZoomFocusPointComponent : IComponent { public Vector3 Value; }

/// <summary>This entity moves the lens by so much in its rig, for as long as it lives.</summary>
[Game]
public sealed class LensOffsetComponent : IComponent { public Vector3 Value; }

/// <summary>How far two fingers have moved the lens beyond that.</summary>
[Game, SingleInstance]
public sealed class CameraPanComponent : IComponent
{
    /// <summary>Before the zoom takes its share of it.</summary>
    public Vector2 Way;
    public Vector2 Offset;
}

/// <summary>Whether the player has zoomed in since the camera was reset.</summary>
[Game, SingleInstance]
public sealed class CameraZoomStateComponent : IComponent { public bool ZoomedIn; }

[Game, SingleInstance, AnyEvent]
public sealed class CameraZoomTutorialSeenComponent : IComponent;
