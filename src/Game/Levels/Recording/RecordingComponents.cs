namespace Dravik.Levels.Recording;

public enum InputType
{
    Move = 0,
    Click = 1,
    DragAndDrop = 2,
}

/// <param name="Positions">Points of the screen.</param>
public sealed record SingleInputData(InputType InputType, float Interval, List<Vector2> Positions);

/// <param name="InputData">In the order of their recording.</param>
public sealed record InputDataContainer(List<SingleInputData> InputData);

/// <summary>A recording of what the player did with the pointer. No rule reads it.</summary>
[Game, SingleInstance]
public sealed class InputDataComponent : IComponent { public InputDataContainer Value; }

/// <summary>No rule reads it.</summary>
[Game, SingleInstance]
public sealed class RecordInputComponent : IComponent { public bool IsRecording; }

/// <summary>No rule reads it.</summary>
[Game, SingleInstance]
public sealed class RecordStartTimeComponent : IComponent { public float Value; }
