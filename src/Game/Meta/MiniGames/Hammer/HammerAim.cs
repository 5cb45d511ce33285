namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>What a strike is worth. It hits between -1 and 1.</summary>
/// <param name="Range">How far the aim swings to each side.</param>
/// <param name="PerfectRange">Nearer to the middle than this, all prizes are won.</param>
public readonly record struct HammerAim(float Range = 1, float PerfectRange = 0.2f)
{
    public static bool IsHit(float aim) => Math.Abs(aim) < 1;

    /// <summary>The aim after it has swept so far.</summary>
    public float After(double way) => HammerGameService.PingPong(way, 2 * Range) - Range;

    /// <summary>How high the pointer climbs, in slots; each one that it enters is won. -1 for a miss.</summary>
    public float ToRewardValue(float aim, int rewardCount) => Math.Abs(aim) switch
    {
        > 1 => -1,
        var off when off < PerfectRange => rewardCount - off / PerfectRange,
        var off => (1 - off) / (1 - PerfectRange) * (rewardCount - 1),
    };

    /// <summary>The zone of the gauge, from -2 to 2.</summary>
    public int ToHitIndex(float aim) => aim < -1 ? -2 : aim < -PerfectRange ? -1 : aim <= PerfectRange ? 0 : aim <= 1 ? 1 : 2;
}
