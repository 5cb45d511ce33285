namespace Dravik.Meta.Rewards;

/// <summary>All that the player has earned and not got yet.</summary>
[Game, SingleInstance]
public sealed class OwedRewardsComponent : IComponent { public List<OwedReward> Value; }

/// <summary>What this popup shows and pays.</summary>
[Game]
public sealed class OwedRewardComponent : IComponent { public OwedReward Value; }

/// <summary>What another feature adds to this popup's reward.</summary>
[Game]
public sealed class ExtraRewardComponent : IComponent { public OwedReward Value; }
