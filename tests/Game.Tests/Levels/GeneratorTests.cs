/*
 * Checks the level generators and the solver behind them. Generators are made from a seed and fed
 * a list of cells; their blocks are then tested for overlap, for staying inside the cells, for
 * solvability and for being the same on each run. LevelCheck serves as a second, independent judge
 * for levels with keys. A generator may leave cells empty, so full length is demanded just where a
 * test can count on it.
 */
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;
using Dravik.Tools.Levels;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Shapes;
using Dravik.Tools.Levels.Solving;
using Xunit;

namespace Dravik.Tests.Levels;

public class GeneratorTests
{
    static readonly IReadOnlyList<BlockType> plain = [BlockType.Fwd1X1];

    /// <summary>
    /// Test cases go by name, and each test builds its own generator from that name.
    /// </summary>
    public static TheoryData<string> Generators => [.. Create(1).Keys];

    /// <summary>
    /// Builds all of them anew on each call. Reusing one would go on in its random sequence, and
    /// the comparison of two runs with one seed would fail.
    /// </summary>
    static Dictionary<string, ILevelGenerator> Create(int seed) => new()
    {
        ["default"] = new DefaultLevelGenerator(plain, new(seed), true),
        ["dominoes"] = new DefaultLevelGenerator([BlockType.Fwd1X2, BlockType.Fwd1X1], new(seed), true),
        ["pool"] = new LegacyLevelGenerator([BlockType.Fwd2X1, BlockType.Fwd1X1], new(seed), true),
        ["two ways"] = new LegacyLevelGenerator([BlockType.FwdBck1X1], new(seed), true),
        ["linked"] = new LinkedBlockLevelGenerator(new(seed), true),
        ["keys"] = new LockedBlockLevelGenerator(new(seed), true),
        ["keys on one half"] = new LockedBlockLevelGeneratorV2(new(seed), true),
        ["keyholes in a corner"] = new LockedBlockLevelGeneratorV3(new(seed), true),
        ["rotate"] = new RotateBlockLevelGenerator(new(seed), true),
    };

    [Theory]
    [MemberData(nameof(Generators))]
    public void Same_seed_gives_the_same_sound_level(string name)
    {
        var cells = Shape.Box(Vector3Int.Zero, new(3, 3, 2)).ToList();
        var level = Create(5)[name].Generate(cells).Blocks;

        var taken = level.SelectMany(BlockService.GetWorldVolume).ToList();
        // Equal to its own distinct list means that no cell is taken twice, also by blocks that
        // cover several cells.
        Assert.Equal(taken.Distinct(), taken);
        Assert.Subset(cells.ToHashSet(), taken.ToHashSet());
        Assert.True(Create(5)[name].IsSolvable(level));
        Assert.Equal(level, Create(5)[name].Generate(cells).Blocks);
        // A different seed must change the result; otherwise the equality above would hold for a
        // generator that ignores its seed.
        Assert.NotEqual(level, Create(6)[name].Generate(cells).Blocks);
    }

    [Theory]
    [MemberData(nameof(Generators))]
    public void No_cells_give_an_empty_level(string name) => Assert.Empty(Create(1)[name].Generate([]).Blocks);

    /// <summary>
    /// The cube has 64 cells. With this seed one of them stays empty, and the generator has to give
    /// up on it and return 63 blocks rather than try on forever.
    /// </summary>
    [Fact]
    public void Run_ends_when_the_last_cell_can_never_be_filled() =>
        Assert.Equal(63, new DefaultLevelGenerator(plain, new(113), true).Generate(Solid(4)).Blocks.Length);

    [Fact]
    public void Pools_that_never_fill_a_cell_are_refused()
    {
        Assert.Throws<ArgumentException>(() => new DefaultLevelGenerator([], new(1), true));
        // One kind that cannot fill a cell is enough for a refusal, even beside one that can. It
        // comes from the constructor, before any cells are given.
        Assert.Throws<ArgumentException>(() => new LegacyLevelGenerator([BlockType.Fwd1X1, BlockType.Custom], new(1), true));
    }

    /// <summary>
    /// Two shells are counted together. Width 2 has 16 cells and allows none, width 3 has 52 and
    /// allows 2, width 4 has 112 and allows 5: a twentieth, rounded down.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 2)]
    [InlineData(4, 5)]
    public void Every_twentieth_cell_of_a_shell_may_hold_a_linked_block(int width, int most)
    {
        // The second shell lies nine cells higher, so the two do not touch.
        var cells = Shape.Shell(Solid(width)).Concat(Shape.Shell(Solid(width)).Select(cell => cell + new Vector3Int(0, 9, 0))).ToList();
        var linked = new LinkedBlockLevelGenerator(new(3), true).Generate(cells).Blocks.Count(block => block.BlockType.IsLinkedBlock());
        // Where any are allowed at least one must appear, so a generator that makes no linked
        // blocks fails.
        Assert.InRange(linked, Math.Min(1, most), most);
    }

    /// <summary>
    /// The rows fit one pair to seven cells, rounded down: 6 gives none, 13 gives 1 and 20 gives 2.
    /// </summary>
    [Theory]
    [InlineData(6, 0)]
    [InlineData(7, 1)]
    [InlineData(13, 1)]
    [InlineData(20, 2)]
    public void Pairs_of_keys_and_keyholes_follow_the_number_of_cells(int cells, int pairs)
    {
        var level = new LockedBlockLevelGenerator(new(1), false).Generate([.. Solid(3).Take(cells)]).Blocks;
        Assert.Equal(pairs, level.Count(block => block.BlockType == BlockType.KeyBlock1x1));
        Assert.Equal(pairs, level.Count(block => block.BlockType == BlockType.KeyholeBlock1x1));
        // Each block fills one cell, and keys take the place of ordinary blocks instead of being
        // added to them.
        Assert.Equal(cells, level.Length);
    }

    [Fact]
    public void Later_key_generators_give_levels_that_can_be_played_to_their_end()
    {
        var shell = Shape.Shell(Solid(5)).ToList();
        for (var seed = 0; seed < 10; seed++)
            foreach (var generator in (ILevelGenerator[])[
                new LockedBlockLevelGeneratorV2(new(seed), true), new LockedBlockLevelGeneratorV3(new(seed), true)])
            {
                var level = generator.Generate(shell).Blocks;
                Assert.Contains(level, block => block.BlockType == BlockType.KeyBlock1x1);
                // Only a level that fills the whole shell is held to the strict check; one that
                // stopped early just has to contain a key.
                if (level.Length == shell.Count) Assert.Null(LevelCheck.FindFault(level));
            }
    }

    [Fact]
    public void Level_that_gets_cut_short_is_sound_in_both_lengths()
    {
        // The cube has 27 cells, and half of that, rounded down, is the 13 used below.
        var recipe = new LevelRecipe("Cube", "forward+locks2+short50", null);
        var made = Enumerable.Range(1, 20).Select(seed => recipe.Make(new("Cube", Solid(3)), seed)).ToList();

        // Some seeds may fail, but not all twenty: with no sound level the checks that follow
        // would pass without testing anything.
        Assert.Contains(made, level => level.Fault is null);
        Assert.All(made.Where(level => level.Fault is null), level =>
        {
            Assert.Null(LevelCheck.FindFault(level.Level.Blocks));
            Assert.Null(LevelCheck.FindFault(level.Level.Blocks[..13]));
            // Keys and keyholes come first, so the first 13 blocks hold both pairs and the short
            // level has no key without a keyhole.
            Assert.Equal(
                [BlockType.KeyBlock1x1, BlockType.KeyBlock1x1, BlockType.KeyholeBlock1x1, BlockType.KeyholeBlock1x1],
                level.Level.Blocks[..4].Select(block => block.BlockType));
        });
    }

    [Fact]
    public void Search_drops_states_seen_before_and_stops_at_the_first_solved_one()
    {
        // The three stand in one line along z: back at 0, front at 2, across at 4. Front has a
        // neighbour on both sides of its way, back has one free end.
        var front = new BlockData { BlockType = BlockType.FwdBck1X1, Position = new(0, 0, 2) };
        var back = new BlockData { BlockType = BlockType.FwdBck1X1 };
        var across = new BlockData { BlockType = BlockType.Static1X1, Position = new(0, 0, 4) };

        // A lone block with a free way is solved as it stands, so the search ends with its first
        // state and a difficulty of 0.
        Assert.Single(DravikLevelSolver.GetPossibleStates([front], true));
        Assert.Equal(0, DravikLevelSolver.GetSolvedStatesDifficulty([front], out _));
        Assert.Equal(0, DravikLevelSolver.GetAvailableMovesDifficulty([], out _));
        var states = DravikLevelSolver.GetPossibleStates([across, front, back], true);
        Assert.True(DravikLevelSolver.IsSolved(states[^1]));
        // The solved state is the last and has none before it, which shows that the search stops
        // there.
        Assert.DoesNotContain(states[..^1], DravikLevelSolver.IsSolved);
        // Judged on the blocks as given: back goes, while front stays because back still stood
        // behind it.
        Assert.Equal([across, front], DravikLevelSolver.RemoveSolvedBlocks([across, front, back]));
    }

    static List<Vector3Int> Solid(int width) => [.. Shape.Box(Vector3Int.Zero, Vector3Int.One * width)];
}
