namespace Dravik.Meta.Jigsaws;

/// <summary>A pack, by its place in the configuration.</summary>
[Game]
public sealed class PuzzlePackComponent : IComponent { [Indexed(Unique = true)] public int Value; }

[Game]
public sealed class PuzzlePackDataComponent : IComponent { public PuzzlePack Value; }

/// <summary>A puzzle, by its pack and its place in it.</summary>
[Game]
public sealed class PuzzleIndexComponent : IComponent
{
    [Indexed] public int PackIndex;
    public int PuzzleIndex;
}

[Game]
public sealed class PuzzleDataComponent : IComponent { public PuzzleData Value; }

/// <summary>The pieces that the player has, each once.</summary>
[Game]
public sealed class PuzzleStateComponent : IComponent { public int[] Value; }

[Game]
public sealed class PuzzleCompletedComponent : IComponent;

/// <summary>The completed levels when the puzzle got its first piece; -1 before.</summary>
[Game]
public sealed class PuzzlePackFirstClaimLevelComponent : IComponent { public int Level; }

/// <summary>The puzzle that got the last piece from a level.</summary>
[Game, SingleInstance]
public sealed class LastClaimedPuzzleComponent : IComponent { public PuzzleIndexData Value; }

/// <summary>What the piece in the level will turn out to be.</summary>
[Game, SingleInstance]
public sealed class PuzzlePieceRewardComponent : IComponent
{
    public PuzzleIndexData Value;
    public int Piece;
}

[Game, SingleInstance]
public sealed class PuzzlePieceUnlockTrackingComponent : IComponent
{
    public string UnlockLocation;
    public string UnlockMethod;
}

/// <summary>A piece waits to be collected.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class PuzzlePieceReadyComponent : IComponent;

/// <summary>Levels in a row that ended with their piece left behind.</summary>
[Game, SingleInstance]
public sealed class PuzzleSkippedLevelCountComponent : IComponent { public int Value; }

/// <summary>Names of puzzles, in an order in which they could be given pieces.</summary>
[Game, SingleInstance]
public sealed class PuzzleUnlockSequenceComponent : IComponent { public List<string> Value; }

/// <summary>The puzzle that this popup shows.</summary>
[Game]
public sealed class SelectedPuzzleComponent : IComponent { public PuzzleIndexData Value; }

/// <summary>The piece that this popup puts in; it is the player's already.</summary>
[Game]
public sealed class WonPuzzlePieceComponent : IComponent
{
    public int Piece;
    public string UnlockLocation;
}

/// <summary>The piece among the blocks.</summary>
[Game, AnyEvent]
public sealed class DravikPuzzlePieceComponent : IComponent;
