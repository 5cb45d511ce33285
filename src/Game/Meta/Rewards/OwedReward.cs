namespace Dravik.Meta.Rewards;

/// <summary>A reward that was earned. However many ask, it is paid once; if nobody does, with the next start of the game.</summary>
public sealed class OwedReward(Reward reward, RewardSource source)
{
    /// <summary>Once it is paid, what the player really got.</summary>
    public Reward Reward { get; private set; } = reward;
    public RewardSource Source { get; } = source;

    public bool IsOwed() => RewardService.Owed.Contains(this);

    /// <summary>False if it isn't owed any more: then nothing happens.</summary>
    /// <param name="from">The point of the screen from which it flies to its counter.</param>
    public bool Pay(Vector2? from = null, RewardBonus? bonus = null)
    {
        if (!Drop()) return false;
        Reward = Reward.Settle().Times(bonus?.Factor ?? 1);
        Reward.Grant(Source, bonus);
        if (from is { } point) RewardService.Fly(Reward, point);
        return true;
    }

    /// <summary>It is lost, or something else takes its place. False if it isn't owed any more.</summary>
    public bool Drop() => RewardService.Remove(this);

    /// <summary>At the latest it is paid when this entity ends, whatever ends it.</summary>
    public OwedReward DueWith(GameEntity entity)
    {
        entity.OnDestroyEntity += _ => Pay();
        return this;
    }
}
