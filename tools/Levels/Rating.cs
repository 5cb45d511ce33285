namespace Dravik.Tools.Levels;

/// <summary>How hard a level plays: its size, the share of blocks that can leave at once, and how deep the rest is locked in.</summary>
public sealed record Rating(int Blocks, float Free, int Rounds, string Kinds)
{
    public const string Header = "level  blocks  free  rounds  difficulty  special blocks";

    static readonly Dictionary<BlockType, string> names = new()
    {
        [BlockType.RotateBlock1x1] = "turning",
        [BlockType.CoinBlock1x1] = "coins",
        [BlockType.KeyBlock1x1] = "keys",
        [BlockType.KeyholeBlock1x1] = "keyholes",
    };

    /// <summary>From 0 for a single block to about 100.</summary>
    public float Difficulty => MathF.Sqrt(Blocks) * (1.2f - Free) * 2 + Rounds * 1.5f;

    public static Rating Of(IReadOnlyList<BlockData> blocks)
    {
        var rounds = LevelCheck.GetRounds(blocks);
        var kinds = blocks.Where(block => block.BlockType != BlockType.Fwd1X1)
            .GroupBy(block => block.BlockType.IsLinkedBlock() ? "linked" : names.GetValueOrDefault(block.BlockType, "other"))
            .Select(kind => $"{kind.Count()} {kind.Key}");
        return new(blocks.Count, blocks.Count == 0 ? 1 : rounds.FirstOrDefault() / (float)blocks.Count, rounds.Count, string.Join(", ", kinds));
    }

    public override string ToString() => FormattableString.Invariant($"{Blocks,6} {Free,5:P0} {Rounds,7} {Difficulty,11:F0}  {Kinds,-32}");
}
