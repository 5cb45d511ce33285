using Dravik.Engine.Logging;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels.Authoring;

/// <summary>Gives a level the shape of a mesh.</summary>
public sealed class DravikLevelMesh(DravikAssetLevel level, TriangleMesh mesh)
{
    public DravikAssetLevel Level { get; } = level;
    public TriangleMesh Mesh { get; } = mesh;

    /// <summary>Cells along the mesh's longest side.</summary>
    public float Size { get; set; } = 10;

    public bool FillCenter => Level.FillCenter;

    /// <param name="positions">None takes the mesh's cells.</param>
    public void Bake(bool visualize, Vector3Int[]? positions = null)
    {
        Level.LiveEditActive = false;
        Level.Blocks = GetMeshLevel(positions).Blocks;
        if (visualize) Level.Visualize();
    }

    /// <summary>The cells of the level as it is now, to fill them anew.</summary>
    public Vector3Int[] GetModifiedPositions() => [.. Level.Blocks.Select(block => block.Position)];

    public LevelDataContainer GetMeshLevel(Vector3Int[]? cells)
    {
        float unit = -1, resolution = -1;
        cells ??= GetAvailableCells(out unit, out resolution);
        if (!FillCenter) cells = [.. Shape.Shell(cells)];
        Log.Info(FormattableString.Invariant($"Voxelized Result (GPU) -Mesh={Mesh.Name}, Unit={unit}, Resolution={resolution} ----->result: {cells.Length} cells"));
        return CreateLevel(cells);
    }

    public Vector3Int[] GetAvailableCells(out float unit, out float resolution) => [.. Voxelizer.Cut(Mesh, resolution = Size, out unit)];

    public LevelDataContainer CreateLevel(Vector3Int[] availableCells) =>
        new DefaultLevelGenerator(Level.RandomBlockPool, Level.CreateRandom(), Level.RandomSolvableGuaranteed).Generate(availableCells);
}
