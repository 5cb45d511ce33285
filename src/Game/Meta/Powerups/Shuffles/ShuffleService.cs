using Dravik.Puzzle.Blocks;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Powerups.Shuffles;

public static class ShuffleService
{
    static readonly Quaternion up = Rotations.About(Vector3.UnitX, -90);

    /// <summary>All ways to face upwards, the usual one first.</summary>
    static readonly Quaternion[] upwards = [up, Turned(90), Turned(180), Turned(270)];

    /// <summary>How a block lies after the shuffle. It keeps its cells: one that can't face upwards in them stays as it is.</summary>
    public static Quaternion FaceUp(IReadOnlyCollection<Vector3Int> volume, Quaternion rotation)
    {
        if (volume.Count == 1) return up;
        var cells = BlockService.GetWorldVolume(volume, Vector3Int.Zero, rotation).ToHashSet();
        return upwards.FirstOrDefault(turned => cells.SetEquals(BlockService.GetWorldVolume(volume, Vector3Int.Zero, turned)), rotation);
    }

    static Quaternion Turned(float degrees) => Rotations.About(Vector3.UnitY, degrees) * up;
}

/// <summary>The shuffle's terms stand in the main configuration. It has no recharge of its own.</summary>
sealed class ShuffleOffer : IPowerupOffer
{
    public static ShuffleOffer Instance { get; } = new();

    public int MinLevel => Config.BlockShuffleMinLevel;

    public int CoinCost => Config.BlockShuffleCoinCost;

    public int RvRewardAmount => Config.BlockShuffleRvRewardAmount;

    static DravikConfig Config => Contexts.sharedInstance.config.dravik;
}
