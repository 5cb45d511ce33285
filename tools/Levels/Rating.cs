namespace Dravik.Tools.Levels;

/// <summary>How hard a level plays: its size, the share of blocks that can leave at once, and how deep the rest is locked in.</summary>
public sealed record Rating(int Blocks, float Free, int Rounds)
{
    public const string Header = "level  blocks  free  rounds  difficulty";

    /// <summary>From 0 for a single block to about 100.</summary>
    public float Difficulty => MathF.Sqrt(Blocks) * (1.2f - Free) * 2 + Rounds * 1.5f;

    public static Rating Of(IReadOnlyList<BlockData> blocks)
    {
        var rounds = LevelCheck.GetRounds(blocks);
        return new(blocks.Count, blocks.Count == 0 ? 1 : rounds.FirstOrDefault() / (float)blocks.Count, rounds.Count);
    }

    public override string ToString() => FormattableString.Invariant($"{Blocks,6} {Free,5:P0} {Rounds,7} {Difficulty,11:F0}");
}
