/*
 * Covers the tools that make levels: cutting a model into blocks, generating random ones, keeping
 * the hardest candidate and showing the states of a solution. Some tests go through Commands.Run
 * and judge by its exit code, 0 for success and 1 for refusal, while others call the classes
 * directly. Files go into a temporary folder of the test's own, which Dispose deletes.
 */
using System.Numerics;
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;
using Dravik.Tools.Levels;
using Dravik.Tools.Levels.Authoring;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Shapes;
using Dravik.Tools.Levels.Solving;
using Xunit;

namespace Dravik.Tests.Levels;

public sealed class AuthoringTests : IDisposable
{
    /// <summary>
    /// A square base, 4 by 4, with its top at height 4. The faces mix the spellings of the OBJ
    /// format: a quad with texture indices, plain triangles, and -1 for the last vertex, here the
    /// top.
    /// </summary>
    const string Pyramid = "v -2 0 -2\nv 2 0 -2\nv 2 0 2\nv -2 0 2\nv 0 4 0 # top\nf 1/1 2/1 3/1 4/1\nf 2 1 5\nf 3 2 5\nf 4 3 5\nf 1 4 -1";

    readonly string folder = GameHost.NewDataFolder();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_model_becomes_a_level_that_can_be_played()
    {
        Assert.Equal(0, Commands.Run(["mesh", Model(Pyramid), Path.Combine(folder, "Made.json"), "size=5", "seed=2"], TextWriter.Null));
        var blocks = new LevelFolder(folder).Read("Made").Blocks;
        Assert.Null(LevelCheck.FindFault(blocks));
        // Cut at size 5, the bottom layer is 5 × 5 = 25 blocks and the fifth layer, at y = 4, is
        // the tip alone.
        Assert.Equal((25, 1), (blocks.Count(block => block.Position.Y == 0), blocks.Count(block => block.Position.Y == 4)));
    }

    [Fact]
    public void What_a_surface_encloses_belongs_to_it()
    {
        var mesh = TriangleMesh.ReadObj(Model(Pyramid));
        var cells = Voxelizer.Cut(mesh, 16, out var unit).ToHashSet();
        // The yardstick is computed apart from the voxelizer: a cell is inside if its centre,
        // scaled by the unit, lies within the mesh.
        var inside = Shape.Box(new(-8, 0, -8), new(8, 16, 8)).Where(cell => mesh.IsPointInside((cell + new Vector3(0.5f)) * unit)).ToHashSet();
        Assert.Superset(inside, cells);
        // A pyramid 16 cells wide and high has a volume of 16 × 16 × 16 / 3, about 1365 cells. The
        // upper bound leaves room for cells that the surface only touches.
        Assert.InRange(cells.Count, 1300, inside.Count * 1.5);
    }

    /// <summary>
    /// In turn: no face at all, a face that names missing vertices, and a coordinate that is not a
    /// number.
    /// </summary>
    [Theory]
    [InlineData("v 0 0 0")]
    [InlineData("v 0 0 0\nf 1 2 3")]
    [InlineData("v 0 NaN 0")]
    public void A_broken_model_is_refused(string model) =>
        Assert.Equal(1, Commands.Run(["mesh", Model(model), Path.Combine(folder, "Made.json")], TextWriter.Null));

    /// <summary>
    /// The second case shows that one usable kind does not make up for an unusable one beside it.
    /// </summary>
    [Theory]
    [InlineData("99")]
    [InlineData("Fwd1X1,Custom")]
    public void Kinds_without_a_cell_are_refused(string kinds) =>
        Assert.Equal(1, Commands.Run(["random", "2", "2", "2", Path.Combine(folder, "Made.json"), "kinds=" + kinds], TextWriter.Null));

    [Fact]
    public void Of_several_candidates_the_hardest_is_kept()
    {
        var level = new DravikAssetLevel
        {
            RandomLevelSize = new(3, 2, 2),
            RandomBlockPool = [BlockType.Fwd1X1],
            OfflineRandomSeed = 7,
            MaxGenerationDuration = 0,
            DifficultyRatingType = DravikLevelSolver.DifficultyType.AvailableMoves,
        };
        Assert.Equal(level.GetRandomLevel(null, false, false).Blocks, level.GetRandomLevel(null, false, useExistingPositions: true).Blocks);
        // For the same seed, ten candidates may never rate below one, and for at least one of the
        // five seeds they must rate higher.
        var gains = Enumerable.Range(1, 5).Select(seed => Rate(seed, candidates: 10) - Rate(seed, candidates: 1)).ToList();
        Assert.True(gains.Min() >= 0 && gains.Max() > 0);

        // Changes the level that the whole test shares, so both settings are written anew before
        // each generation.
        float Rate(int seed, int candidates)
        {
            (level.OfflineRandomSeed, level.GenerateMultipleAndPickTheHardestCount) = (seed, candidates);
            return DravikLevelSolver.GetAvailableMovesDifficulty(level.GetRandomLevel(null, false, false).Blocks, out _);
        }
    }

    /// <summary>
    /// The box has room for 3 × 3 × 3 = 27 cells, and 0 sets no limit. Unfilled it loses one block,
    /// as a shell around a single middle cell does.
    /// </summary>
    [Theory]
    [InlineData(0, false, 26)]
    [InlineData(0, true, 27)]
    [InlineData(3, true, 3)]
    public void A_box_is_filled_up_to_the_number(int most, bool filled, int blocks) => Assert.Equal(blocks, UnitLevelGenerator.GetRandomLevel(
        Bounds.FromMinMax(new(0.5f), new(3.4f)), [BlockType.Fwd1X1], most, new(1), checkSolvable: false, filled, out _).Blocks.Length);

    [Fact]
    public void The_states_of_a_queue_end_with_the_solved_one()
    {
        var level = new DravikAssetLevel { Blocks = [.. Enumerable.Range(0, 2).Select(z => new BlockData { BlockType = BlockType.Fwd1X1, Position = new(0, 0, z), ModelOverride = z })] };
        Assert.Equal(["Fwd1X1", "Fwd1X1 1"], level.Visualize().Children.Select(model => model.Name));
        var states = level.CreateStates();
        // Prepend puts the parent before its children, so one comparison covers the title and both
        // states.
        Assert.Equal(["2 States (1 solved)", "0_unsolved", "1_solved"], states.Children.Prepend(states).Select(state => state.Name));
        level.RemoveSolved();
        Assert.Equal("1 Block Models", level.Visualization!.Name);
    }

    /// <summary>
    /// The name of the file is fixed, so a second call in one test overwrites the first model.
    /// </summary>
    string Model(string text)
    {
        var file = Path.Combine(folder, "Model.obj");
        File.WriteAllText(file, text);
        return file;
    }
}
