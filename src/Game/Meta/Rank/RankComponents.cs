using Dravik.Meta.Rewards;

namespace Dravik.Meta.Rank;

[Config, SingleInstance]
public sealed class DravikLevelUpConfigComponent : IComponent { public DravikLevelUpConfig value; }

/// <summary>The player's rank, from 0. It is set once as the game starts, and then with each rank-up.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class UserLevelBarComponent : IComponent { public int Value; }

/// <summary>The way to the next rank, which is due at 1.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class CurrentUserLevelBarProgressComponent : IComponent { public float Value; }

/// <summary>The steps of a rank in the level being played.</summary>
[Game, SingleInstance]
public sealed class NormalLevelNumberOfBlocksNeededToLevelUpComponent : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class LevelUpRewardListComponent : IComponent { public LevelUpRewards Value; }

/// <summary>What the last rank of this run has brought; none before the first.</summary>
[Game, SingleInstance]
public sealed class UserLevelRewardComponent : IComponent { public LevelUpReward? Value; }

/// <summary>The moves that were left when the rank began.</summary>
[Game, SingleInstance]
public sealed class AmountOfMovesOnStartRankComponent : IComponent { public int Value; }

/// <summary>The rank that this popup celebrates.</summary>
[Game]
public sealed class ReachedRankComponent : IComponent { public int Value; }

/// <summary>What this popup shows; it is paid already.</summary>
[Game]
public sealed class MysteryBoxPopupComponent : IComponent { public Reward Value; }

/// <summary>Draws the puzzle piece for a mystery box, or none if all are found. Without it such boxes hold coins.</summary>
[Game, SingleInstance]
public sealed class MysteryBoxPiecesComponent : IComponent { public Func<Reward?> Draw; }
