using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.Blocks;

[Game, SelfEvent]
public sealed class BlockTypeComponent : IComponent { public BlockType Value; }

/// <summary>The cells of the block in its own frame.</summary>
[Game]
public sealed class BlockVolume : IComponent { public HashSet<Vector3Int> Values; }

/// <summary>The ways that the block can go, in its own frame. Blocks that go nowhere have none.</summary>
[Game]
public sealed class MoveDirections : IComponent { public Vector3Int[] Values; }

/// <summary>Origin cell and rotation in the world.</summary>
[Game]
public sealed class OrientationComponent : IComponent
{
    public Vector3Int Position;
    public Quaternion Rotation;
}

/// <summary>The model's number in the selected block skin.</summary>
[Game]
public sealed class ModelIndexComponent : IComponent { public int Value; }

/// <summary>The block slides to this point: the cell where it stops, or far outside.</summary>
[Game, SelfEvent]
public sealed class MoveComponent : IComponent { public Vector3 ThroughPoint; }

/// <summary>The block has left the shape.</summary>
[Game, AnyEvent]
public sealed class MovedOutComponent : IComponent;

/// <summary>The block is stuck and knocks in this direction.</summary>
[Game, SelfEvent]
public sealed class BumpComponent : IComponent { public Vector3 Direction; }

/// <summary>The tap didn't take the block out: the direction that it tried, or zero.</summary>
[Game, SelfEvent]
public sealed class InvalidMoveComponent : IComponent { public Vector3 Value; }

/// <summary>A slide that is stopped short goes back to where it began.</summary>
[Game]
public sealed class ReturningToOriginComponent : IComponent;

[Game, SingleInstance, SelfEvent, SelfEvent(Change.Removed)]
public sealed class BlockPressedComponent : IComponent;

/// <summary>The keys that the player holds in this level.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BlockKeyCountComponent : IComponent { public int Value; }

/// <summary>The keys that a half-played level starts with, in the frame in which it is built.</summary>
[Game, SingleInstance, DestroyAfterFrame]
public sealed class ResumedKeysComponent : IComponent { public int Value; }

/// <summary>The keyholes of this level that are gone without having cost a key.</summary>
[Game, SingleInstance]
public sealed class DrilledKeyholesComponent : IComponent { public int Value; }

/// <summary>A keyhole is being opened, from this direction, and leaves when that is done.</summary>
[Game, SelfEvent]
public sealed class LockedBlockUnlockComponent : IComponent { public Vector3 UnlockDirection; }

[Game, SelfEvent, RemoveAfterFrame]
public sealed class RotateBlockTriggeredComponent : IComponent;

/// <summary>The player has tapped this golden or token block. The feature that pays for it takes it out.</summary>
[Game, RemoveAfterFrame]
public sealed class RewardTappedComponent : IComponent;

/// <summary>The block floats to its <see cref="OrientationComponent"/> without a sound or a knock; removed when it is there.</summary>
[Game, SelfEvent]
public sealed class GlideComponent : IComponent
{
    public float Duration;
    public Ease Ease;
}

/// <summary>Stands among the blocks, in the cell of its position, without being one.</summary>
[Game]
public sealed class LevelObjectComponent : IComponent;

/// <summary>An object is seen in this block's place.</summary>
[Game]
public sealed class CoveredComponent : IComponent;

/// <summary>This has all of the player's attention: blocks and camera rest, the level's interface is hidden.</summary>
[Game]
public sealed class OnStageComponent : IComponent;

/// <summary>No rule reads it.</summary>
[Game]
public sealed class KeyholeBlockLockedComponent : IComponent;

/// <summary>A held pointer taps on and on.</summary>
[Game, SingleInstance]
public sealed class DebugTapModeComponent : IComponent;
