namespace Dravik.Engine.Tweening;

public static class EaseFactory
{
    /// <summary>Speeds up for a share of the time, goes on evenly, and slows down for another share.</summary>
    public static Func<float, float> EaseAttackDecay(float attackRatio, float decayRatio)
    {
        if (attackRatio + decayRatio > 1) throw new ArgumentException("Sum of attack and decay ratio must not be bigger than 1.");
        var speed = 1 / (1 - (attackRatio + decayRatio) * 2 / 3);
        var (attackWay, decayWay) = (attackRatio * speed / 3, decayRatio * speed / 3);
        return time =>
            attackRatio > 0 && time <= attackRatio ? Bezier.GetPoint(0, 0, 0, attackWay, time / attackRatio)
            : decayRatio > 0 && time >= 1 - decayRatio ? 1 - Bezier.GetPoint(0, 0, 0, decayWay, (1 - time) / decayRatio)
            : attackWay + (time - attackRatio) * speed;
    }
}
