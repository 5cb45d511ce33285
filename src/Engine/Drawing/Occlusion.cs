namespace Dravik.Engine.Drawing;

/// <summary>
/// How full the space around the solid things of a stage is, in cells of about one unit. Surfaces look up how much
/// stands before them and grow darker in grooves and corners. Layers lie side by side in one flat picture; each cell
/// also knows the one behind it, so that one look is enough.
/// </summary>
sealed class Occlusion
{
    const int Most = 40;
    const float LargestBody = 8;

    byte[] cells = new byte[2];
    float[] sums = [];

    /// <summary>Columns, rows and layers.</summary>
    public Vector3Int Count { get; private set; } = Vector3Int.One;
    public Vector3 Corner { get; private set; }
    public float CellSize { get; private set; } = 1;

    public int Width => Count.X * Count.Z;
    public int Height => Count.Y;
    public ReadOnlySpan<byte> Cells => cells.AsSpan(0, Width * Height * 2);

    /// <summary>What the host made of it.</summary>
    public IDisposable? Handle { get; set; }

    public void Fill(IReadOnlyList<MeshBatch> batches)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var batch in batches)
        {
            if (!batch.Material.CastsShadow) continue;
            var reach = new Vector3(batch.Mesh.Bounds.Extents.Length());
            if (reach.X > LargestBody) continue;
            foreach (ref readonly var instance in batch.Instances)
            {
                var place = instance.Place(batch.Mesh.Bounds.Center);
                (min, max) = (Vector3.Min(min, place - reach), Vector3.Max(max, place + reach));
            }
        }
        if (min.X > max.X) (min, max) = (default, default);
        // Whole steps, so that the picture doesn't shimmer while something at the rim moves.
        CellSize = MathF.Max(1, MathF.Ceiling(Largest(max - min + new Vector3(4)) / Most));
        Corner = new Vector3(MathF.Floor(min.X), MathF.Floor(min.Y), MathF.Floor(min.Z)) - new Vector3(CellSize * 1.5f);
        Count = Vector3Int.Round((max - Corner) / CellSize) + new Vector3Int(3, 3, 3);
        var size = Count.X * Count.Y * Count.Z;
        if (sums.Length < size) (sums, cells) = (new float[size], new byte[size * 2]);
        Array.Clear(sums);
        foreach (var batch in batches)
            if (batch.Material.CastsShadow && batch.Mesh.Bounds.Extents.Length() <= LargestBody) Add(batch);
        for (var i = 0; i < size; i++) cells[i * 2] = (byte)(MathF.Min(sums[i], 1) * 255);
        for (var i = 0; i < size - Count.X; i++) cells[i * 2 + 1] = cells[(i + Count.X) * 2];
    }

    void Add(MeshBatch batch)
    {
        var bounds = batch.Mesh.Bounds;
        // A long body counts as several points, each for about one cell.
        var parts = Vector3Int.Max(Vector3Int.One, Vector3Int.Round(bounds.Size));
        var weight = MathF.Min(1, bounds.Size.X * bounds.Size.Y * bounds.Size.Z / (parts.X * parts.Y * parts.Z))
            / (CellSize * CellSize * CellSize);
        if (weight > 0.8f) weight = 1;
        var step = bounds.Size / (Vector3)parts;
        foreach (ref readonly var instance in batch.Instances)
            for (var x = 0; x < parts.X; x++)
                for (var y = 0; y < parts.Y; y++)
                    for (var z = 0; z < parts.Z; z++)
                        Add(instance.Place(bounds.Min + step * new Vector3(x + 0.5f, y + 0.5f, z + 0.5f)), weight);
    }

    /// <summary>Shares a point among the eight cells around it.</summary>
    void Add(Vector3 point, float weight)
    {
        var place = (point - Corner) / CellSize - new Vector3(0.5f);
        var (x, y, z) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z));
        if (x < 0 || y < 0 || z < 0 || x + 1 >= Count.X || y + 1 >= Count.Y || z + 1 >= Count.Z) return;
        var (right, up, far) = (place.X - x, place.Y - y, place.Z - z);
        var first = z * Count.X + x + y * Width;
        ReadOnlySpan<int> corners = [0, 1, Width, Width + 1, Count.X, Count.X + 1, Width + Count.X, Width + Count.X + 1];
        for (var i = 0; i < 8; i++)
            sums[first + corners[i]] += weight
                * ((i & 1) == 0 ? 1 - right : right) * ((i & 2) == 0 ? 1 - up : up) * ((i & 4) == 0 ? 1 - far : far);
    }

    static float Largest(Vector3 size) => MathF.Max(size.X, MathF.Max(size.Y, size.Z));
}
