namespace Dravik.Meta.MiniGames.Chests;

/// <summary>For the keys and the chests.</summary>
[Config, SingleInstance]
public sealed class ChestGameConfigComponent : IComponent { public DravikChestGameConfig value; }

/// <summary>The same configuration, for the rules that put keys among the blocks.</summary>
[Config, SingleInstance]
public sealed class DravikChestGameConfigComponent : IComponent { public DravikChestGameConfig value; }

/// <summary>The keys that the player holds for the chests.</summary>
[Game, SingleInstance]
public sealed class ChestGameCollectedKeysComponent : IComponent { public int Value; }

/// <summary>The set of keys is full, and a skin is left to be won with it.</summary>
[Game, SingleInstance]
public sealed class ChestGameReadyForOpeningComponent : IComponent;

/// <summary>A key that stands in the level, in the place of a block.</summary>
[Game]
public sealed class ChestGameKeyComponent : IComponent;

[Game]
public sealed class ChestGameKeyClaimedComponent : IComponent;

/// <summary>A key has vanished from this place, and is counted already.</summary>
[Game, AnyEvent, DestroyAfterFrame]
public sealed class ChestGameKeyCollectedEventComponent : IComponent { public Vector3 WorldPosition; }

/// <summary>The rank for which the last key was taken.</summary>
[Game, SingleInstance]
public sealed class ChestGameLastClaimedKeyRankComponent : IComponent { public int Value; }

/// <summary>The rank for which the last key was put into the running level.</summary>
[Game, SingleInstance]
public sealed class ChestGameLastSpawnedKeyRankComponent : IComponent { public int Value; }
