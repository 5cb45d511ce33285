namespace Dravik.Meta.Powerups.Shuffles;

[Game, SingleInstance]
public sealed class BlockShuffleRequestedComponent : IComponent;

/// <summary>Blocks are away from their cells: nothing can be tapped, and nothing is saved.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ShufflingBlocksComponent : IComponent;

/// <summary>A block comes home so many seconds after the shuffle began.</summary>
public readonly record struct ShufflePlacement(float Time, GameEntity Block, Vector3Int Cell, Quaternion Rotation);

/// <summary>The blocks that the running shuffle has yet to send home, in their order.</summary>
[Game]
public sealed class ShufflePlacementsComponent : IComponent { public Queue<ShufflePlacement> Values; }

/// <summary>The running level has had its one shuffle.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class BlocksShuffledComponent : IComponent;

/// <summary>In UTC.</summary>
[Game, SingleInstance]
public sealed class LastBlockShuffleTimeComponent : IComponent { public DateTime Value; }
