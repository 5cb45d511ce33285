using System.Diagnostics;
using Dravik.Engine.Logging;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Solving;
using static System.FormattableString;

namespace Dravik.Tools.Levels.Authoring;

/// <summary>One level on the workbench: its blocks, and how new ones are drawn for it.</summary>
public sealed partial class DravikAssetLevel
{
    public BlockData[] Blocks { get; set; } = [];

    /// <summary>Somebody is changing single blocks by hand.</summary>
    public bool LiveEditActive { get; set; }

    public bool BlockTypeChanged { get; set; }

    /// <summary>The far corner of the box that a random level fills.</summary>
    public Vector3 RandomLevelSize { get; set; } = new(2);

    public BlockType[] RandomBlockPool { get; set; } = [];

    /// <summary>0 sets no limit.</summary>
    public int MaxBlockCount { get; set; }

    /// <summary>Else only the shell of a shape gets blocks.</summary>
    public bool FillCenter { get; set; }

    public bool RandomSolvableGuaranteed { get; set; } = true;

    /// <summary>Below 0, each request draws a seed of its own.</summary>
    public int OfflineRandomSeed { get; set; } = -1;

    public DravikLevelSolver.DifficultyType DifficultyRatingType { get; set; }

    public float GenerateMultipleAndPickTheHardestCount { get; set; }

    /// <summary>Seconds after which no further candidate is begun. 0 sets no limit.</summary>
    public float MaxGenerationDuration { get; set; } = 3;

    public LevelDataContainer GetLevelData() => new(Blocks);

    /// <summary>In a running game the level's number is the seed.</summary>
    public RandomService CreateRandom() => new(
        Ecs.Contexts.sharedInstance.game is { hasCurrentLevel: true } game ? game.currentLevel.Value
        : OfflineRandomSeed >= 0 ? OfflineRandomSeed
        : Random.Shared.Next());

    /// <param name="useExistingPositions">The generator fills the cells of the present blocks, if there are any, and not the box.</param>
    public LevelDataContainer GetRandomLevel(ILevelGenerator? generator, bool logToConsole, bool useExistingPositions)
    {
        var (watch, random, note) = (Stopwatch.StartNew(), CreateRandom(), "");
        var canRate = DifficultyRatingType != DravikLevelSolver.DifficultyType.None && RandomSolvableGuaranteed;
        var wanted = canRate ? GenerateMultipleAndPickTheHardestCount : 1;
        if (!canRate) note = "Please specify a difficulty Rating and check RandomSolvableGuaranteed to generate multiple and pick the hardest one";

        var kept = Candidate(0);
        for (var i = 1; i < wanted; i++)
        {
            if (MaxGenerationDuration > 0 && watch.Elapsed.TotalSeconds > MaxGenerationDuration)
            {
                note = $"aborted after {i}";
                break;
            }
            if (Candidate(i) is var next && next.Rating > kept.Rating) kept = next;
        }
        if (logToConsole)
            Log.Info(Invariant($"random level {kept.Index}, difficulty: {kept.Rating} ({DifficultyRatingType}) {note} ({kept.Tries} tries)\nelapsed Time: {watch.Elapsed.TotalSeconds}\n"));
        return kept.Level;

        (int Index, LevelDataContainer Level, int Tries, float Rating) Candidate(int index)
        {
            var tries = -1;
            var level = useExistingPositions && generator != null && Blocks.Length > 0
                ? generator.Generate([.. Blocks.Select(block => block.Position)])
                : DravikLevelGenerator.GetRandomLevel(
                    Bounds.FromMinMax(Vector3.Zero, RandomLevelSize), RandomBlockPool, MaxBlockCount, random, RandomSolvableGuaranteed, FillCenter, out tries);
            return (index, level, tries, wanted > 1 ? Rate(level.Blocks) : 0);
        }

        // One that can't be played to its end would be the hardest of all.
        float Rate(BlockData[] blocks) => LevelCheck.FindFault(blocks) == null ? DravikLevelSolver.GetDifficulty(blocks, DifficultyRatingType) : -1;
    }

    public void GenerateRandom(ILevelGenerator? generator, bool useExistingPositions) =>
        (Blocks, Visualization) = (GetRandomLevel(generator, true, useExistingPositions).Blocks, null);

    public void GenerateAndVisualize(ILevelGenerator? generator, bool useExistingPositions)
    {
        GenerateRandom(generator, useExistingPositions);
        Visualize();
    }

    /// <summary>Takes out the blocks that can leave at once.</summary>
    public void RemoveSolved()
    {
        Blocks = DravikLevelSolver.RemoveSolvedBlocks(Blocks);
        UpdateVisualization();
    }

    public string GetSolverInfo()
    {
        var moves = DravikLevelSolver.GetAvailableMovesDifficulty(Blocks, out var movable);
        var search = DravikLevelSolver.GetSolvedStatesDifficulty(Blocks, out var states);
        return Invariant($"{Blocks.Length} Blocks, ")
            + Invariant($"solved States Difficulty: {search}, ({states.Count(state => state.Solved)} / {states.Length})")
            + Invariant($"available Moves Difficulty: {moves}, ({movable.Count} / {Blocks.Length} movable)");
    }

    public void LogSolverInfo() => Log.Info(GetSolverInfo());
}
