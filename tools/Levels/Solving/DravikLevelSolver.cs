namespace Dravik.Tools.Levels.Solving;

/// <summary>
/// Explores what a level can turn into when blocks slide and stay where they stop. It rates levels; in play a block
/// that is stopped goes back, so whether a level may ship is <see cref="LevelCheck"/>'s to say.
/// </summary>
public static class DravikLevelSolver
{
    /// <summary>A search that finds more states than this gives up, and the level counts as not solvable.</summary>
    public const int MaximumStates = 5_000;

    public enum DifficultyType
    {
        None = -1,
        SolvedStates = 0,
        AvailableMoves = 1,
    }

    public static bool IsSolvable(BlockData[] blocks, bool useFwdSolverIfPossible, CancellationToken cancellation = default) =>
        useFwdSolverIfPossible && MovesForwardOnly(blocks.Select(block => block.BlockType))
            ? IsSolvableFwdOnly(blocks)
            : GetPossibleStates(blocks, true, cancellation).Exists(IsSolved);

    public static bool IsSolvableFwdOnly(IEnumerable<BlockData> blocks) => ForwardTest.Sliding.CanBeCleared(blocks);

    public static bool MovesForwardOnly(IEnumerable<BlockType> kinds) =>
        kinds.All(kind => kind.GetLocalMoveDirections().All(direction => direction == BlockTypeExtensions.V3Forward));

    /// <summary>The states in the order they are found, depth first. Equal states count once, whatever the order of their blocks.</summary>
    public static List<BlockData[]> GetPossibleStates(BlockData[] blocks, bool breakOnSolve, CancellationToken cancellation = default)
    {
        var found = new List<BlockData[]>();
        var seen = new HashSet<BlockData[]>(StateComparer.Instance);
        var solved = false;
        var open = new Stack<IEnumerator<BlockData[]>>();
        Visit(blocks);
        while (open.TryPeek(out var next) && !(breakOnSolve && solved) && found.Count < MaximumStates)
        {
            cancellation.ThrowIfCancellationRequested();
            if (next.MoveNext()) Visit(next.Current);
            else open.Pop();
        }
        return found;

        void Visit(BlockData[] state)
        {
            if (!seen.Add(state)) return;
            found.Add(state);
            if (IsSolved(state)) solved = true;
            else open.Push(GetNextStates(state).GetEnumerator());
        }
    }

    /// <summary>The blocks that can't leave at once. Each is judged with all others in place.</summary>
    public static BlockData[] RemoveSolvedBlocks(BlockData[] blocks)
    {
        var pieces = blocks.Select(block => new Piece(block)).ToList();
        var grid = Stand(pieces);
        return [.. pieces.Where(piece => !Directions(piece).Any(direction => Slide(grid, piece, direction, out _))).Select(piece => piece.Data)];
    }

    public static bool IsSolved(BlockData[] blocks) => IsFinalState(RemoveSolvedBlocks(blocks));

    public static bool IsFinalState(BlockData[] blocks) => blocks.All(block => block.BlockType.GetLocalMoveDirections().Length == 0);

    /// <summary>The blocks that can move one cell.</summary>
    public static List<BlockData> GetMovable(BlockData[] blocks)
    {
        var pieces = blocks.Select(block => new Piece(block)).ToList();
        var grid = Stand(pieces);
        return [.. pieces
            .Where(piece => Directions(piece).Any(direction =>
                piece.Cells.All(cell => grid[cell + direction] is not { } other || other == piece)))
            .Select(piece => piece.Data)];
    }

    /// <summary>The share of blocks that can't move, from 0 to 1.</summary>
    public static float GetAvailableMovesDifficulty(BlockData[] blocks, out List<BlockData> movable)
    {
        movable = GetMovable(blocks);
        return blocks.Length == 0 ? 0 : 1 - movable.Count / (float)blocks.Length;
    }

    /// <summary>How far the search goes before it reaches a solved state: 0 for at once, 1 for never.</summary>
    public static float GetSolvedStatesDifficulty(BlockData[] blocks, out (BlockData[] State, bool Solved)[] states)
    {
        states = [.. GetPossibleStates(blocks, true).Select(state => (state, IsSolved(state)))];
        return 1 - states.Count(state => state.Solved) / (float)states.Length;
    }

    public static float GetDifficulty(BlockData[] blocks, DifficultyType type) => type switch
    {
        DifficultyType.SolvedStates => GetSolvedStatesDifficulty(blocks, out _),
        DifficultyType.AvailableMoves => GetAvailableMovesDifficulty(blocks, out _),
        _ => 0,
    };

    /// <summary>No cell is held by two blocks.</summary>
    public static bool ValidateState(IEnumerable<BlockData> state) => state.SelectMany(BlockService.GetWorldVolume).All(new HashSet<Vector3Int>().Add);

    /// <summary>The same blocks, in whatever order.</summary>
    public static bool CompareStates(IEnumerable<BlockData> a, IEnumerable<BlockData> b) => StateComparer.Instance.Equals([.. a], [.. b]);

    /// <summary>The point lies straight ahead. The origin itself doesn't.</summary>
    public static bool ContainsPoint(Ray ray, Vector3 point) =>
        (point - ray.Origin).Length() > 1e-5f
        && MathF.Abs(1 - Vector3.Dot(Vector3.Normalize(point - ray.Origin), Vector3.Normalize(ray.Direction))) < 1e-6f;

    static IEnumerable<BlockData[]> GetNextStates(BlockData[] state)
    {
        yield return RemoveSolvedBlocks(state);

        var pieces = state.Select(block => new Piece(block)).ToList();
        var grid = Stand(pieces);
        for (var i = 0; i < pieces.Count; i++)
        {
            if (state[i].ReturnsToOrigin) continue;
            foreach (var direction in Directions(pieces[i]))
            {
                if (Slide(grid, pieces[i], direction, out var stop)) yield break;
                var next = state.ToArray();
                next[i].Position = stop;
                yield return next;
            }
        }
    }

    static Grid Stand(IReadOnlyList<Piece> pieces)
    {
        var grid = new Grid(pieces.SelectMany(piece => piece.Cells));
        foreach (var piece in pieces)
            foreach (var cell in piece.Cells) grid[cell] = piece;
        return grid;
    }

    static IEnumerable<Vector3Int> Directions(Piece piece) => BlockService.GetWorldMoveDirections(piece.Data);

    /// <summary>Whether a block slides out of the level; if not, where it stops.</summary>
    static bool Slide(Grid grid, Piece piece, Vector3Int direction, out Vector3Int stop)
    {
        for (var steps = 1; ; steps++)
        {
            stop = piece.Position + direction * (steps - 1);
            var cells = piece.Cells.Select(cell => cell + direction * steps);
            if (cells.Any(cell => grid[cell] is { } other && other != piece)) return false;
            if (!cells.Any(grid.Contains)) return true;
        }
    }

    sealed class StateComparer : IEqualityComparer<BlockData[]>
    {
        public static readonly StateComparer Instance = new();

        public bool Equals(BlockData[]? a, BlockData[]? b) =>
            a!.Length == b!.Length && a.Select(Fields).Order().SequenceEqual(b.Select(Fields).Order());

        public int GetHashCode(BlockData[] state)
        {
            var sum = 0;
            foreach (var block in state) sum = unchecked(sum + Fields(block).GetHashCode());
            return sum;
        }

        static (int, int, int, int, int, int, BlockType, int) Fields(BlockData block)
        {
            var (position, turns) = (block.Position, block.SnappedEulerRotation);
            return (position.X, position.Y, position.Z, turns.X, turns.Y, turns.Z, block.BlockType, block.ModelOverride);
        }
    }
}
