namespace Dravik.Puzzle.Blocks;

/// <summary>
/// Whether a level can be played to its end. A block that is stopped goes back to its cell, so a block that leaves
/// never closes a way for another one: taking out whatever can leave, in any order, finds every level that can be
/// cleared. Only keys are used up; every choice of keyhole has to lead to the end.
/// </summary>
public sealed class LevelCheck
{
    const int MaximumKeyStates = 20_000;

    readonly BlockData[] blocks;
    readonly Vector3Int[][] cells;
    readonly Vector3Int[][] directions;
    readonly bool boxedInStay;

    /// <param name="boxedInStay">Blocks that are boxed in across their way don't leave.</param>
    LevelCheck(IReadOnlyList<BlockData> blocks, bool boxedInStay)
    {
        this.boxedInStay = boxedInStay;
        this.blocks = [.. blocks];
        cells = [.. blocks.Select(block => BlockService.GetWorldVolume(block).ToArray())];
        directions = [.. blocks.Select(block => BlockService.GetWorldMoveDirections(block).ToArray())];
    }

    /// <summary>What keeps the level from being played, or null for a sound one. It has to be sound whether boxed-in blocks leave or stay.</summary>
    public static string? FindFault(IReadOnlyList<BlockData> blocks)
    {
        if (blocks.Count == 0) return "The level has no blocks.";
        foreach (var block in blocks)
            if (!Enum.IsDefined(block.BlockType) || !CanEverLeave(block.BlockType))
                return $"The {block.BlockType} at {block.Position} can never leave.";

        var taken = new HashSet<Vector3Int>();
        foreach (var block in blocks)
            foreach (var cell in BlockService.GetWorldVolume(block))
                if (!taken.Add(cell)) return $"Two blocks hold the cell {cell}.";

        // Where more blocks leave, a key may be spent on a keyhole that was out of reach.
        return new LevelCheck(blocks, boxedInStay: true).FindDeadEnd() ?? new LevelCheck(blocks, boxedInStay: false).FindDeadEnd();
    }

    /// <summary>
    /// How many blocks leave in each round, when every block that can leave does so at once. Keys open keyholes along the way.
    /// Boxed-in blocks count as staying, so a level may play a little easier than this says.
    /// </summary>
    public static IReadOnlyList<int> GetRounds(IReadOnlyList<BlockData> blocks)
    {
        var level = new LevelCheck(blocks, boxedInStay: true);
        var state = new State(level);
        var rounds = new List<int>();
        while (state.Left.Count > 0)
        {
            var leaving = state.Left.Where(state.CanLeave).ToList();
            var opened = state.Left.Where(i => level.IsKeyhole(i) && state.CanBeTapped(i)).Take(state.Keys).ToList();
            if (leaving.Count + opened.Count == 0) break;
            leaving.ForEach(state.Remove);
            opened.ForEach(state.Open);
            rounds.Add(leaving.Count + opened.Count);
        }
        return rounds;
    }

    static bool CanEverLeave(BlockType type) =>
        type.GetLocalMoveDirections().Length > 0
        || type is BlockType.CoinBlock1x1 or BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1;

    bool IsKeyhole(int block) => blocks[block].BlockType == BlockType.KeyholeBlock1x1;

    string? FindDeadEnd()
    {
        var seen = new HashSet<string>();
        var open = new Stack<State>();
        open.Push(new State(this));
        while (open.TryPop(out var state))
        {
            state.RemoveAllThatLeave();
            if (state.Left.Count == 0) continue;

            var keyholes = state.Left.Where(IsKeyhole).ToList();
            if (state.Keys == 0 || !keyholes.Any(state.CanBeTapped))
                return $"{state.Left.Count} blocks can be left over, the first at {blocks[state.Left.First()].Position}.";

            // A keyhole deep in a gap may be hit at a slant, so every one with a free face counts as a choice.
            foreach (var keyhole in keyholes.Where(state.HasFreeFace))
            {
                var next = new State(state);
                next.Open(keyhole);
                if (!seen.Add(string.Join(',', next.Left.Where(IsKeyhole)))) continue;
                if (seen.Count > MaximumKeyStates) return "There are too many ways to spend the keys.";
                open.Push(next);
            }
        }
        return null;
    }

    sealed class State
    {
        readonly LevelCheck level;
        readonly HashSet<Vector3Int> occupied;

        public SortedSet<int> Left { get; }
        public int Keys { get; private set; }

        public State(LevelCheck level)
        {
            this.level = level;
            occupied = [.. level.cells.SelectMany(cells => cells)];
            Left = [.. Enumerable.Range(0, level.blocks.Length)];
        }

        public State(State other)
        {
            level = other.level;
            occupied = [.. other.occupied];
            Left = [.. other.Left];
            Keys = other.Keys;
        }

        public void RemoveAllThatLeave()
        {
            int before;
            do
            {
                before = Left.Count;
                foreach (var block in Left.ToList())
                    if (CanLeave(block)) Remove(block);
            }
            while (Left.Count < before);
        }

        public void Remove(int block)
        {
            Left.Remove(block);
            occupied.ExceptWith(level.cells[block]);
            if (level.blocks[block].BlockType == BlockType.KeyBlock1x1) Keys++;
        }

        public void Open(int keyhole)
        {
            Remove(keyhole);
            Keys--;
        }

        public bool CanLeave(int block) => level.blocks[block].BlockType switch
        {
            BlockType.KeyholeBlock1x1 => false,
            BlockType.KeyBlock1x1 or BlockType.CoinBlock1x1 or BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1 =>
                CanBeTapped(block),
            BlockType.RotateBlock1x1 when CanBeTurned(block) => Turns(block).Any(direction => CanMoveOut(block, direction)),
            _ => level.directions[block].Any(direction => CanMoveOut(block, direction)),
        };

        /// <summary>A free line from one of its faces to the outside: from there the player sees it.</summary>
        public bool CanBeTapped(int block) => BlockService.Directions.Any(direction => HasFreeWay(block, direction));

        public bool HasFreeFace(int block) =>
            BlockService.Directions.Any(direction => !occupied.Contains(level.blocks[block].Position + direction));

        // A tap on one of the side faces turns the block.
        bool CanBeTurned(int block)
        {
            var side = Vector3Int.Round(level.blocks[block].Rotation.Rotate(Vector3Int.Right));
            return HasFreeWay(block, side) || HasFreeWay(block, -side);
        }

        IEnumerable<Vector3Int> Turns(int block)
        {
            var rotation = level.blocks[block].Rotation;
            Vector3Int[] turns = [Vector3Int.Forward, Vector3Int.Up, Vector3Int.Back, Vector3Int.Down];
            return turns.Select(direction => Vector3Int.Round(rotation.Rotate(direction)));
        }

        bool CanMoveOut(int block, Vector3Int direction) =>
            level.boxedInStay ? BlockService.CanMoveOut(level.cells[block], direction, occupied) : HasFreeWay(block, direction);

        bool HasFreeWay(int block, Vector3Int direction) =>
            BlockService.GetMaximumMoveDistance(
                level.cells[block], direction, BlockService.MoveOutThreshold, occupied) >= BlockService.MoveOutThreshold;
    }
}
