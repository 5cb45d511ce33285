
namespace Dravik.Meta.Modes.Match;

[Config, SingleInstance]
public sealed class MatchModeConfigComponent : IComponent { public MatchModeConfig value; }

/// <summary>A match game is being played: it is neither over nor being left.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class MatchModeGameOngoingComponent : IComponent;

[Game, SingleInstance]
public sealed class MatchModeTimerRunningComponent : IComponent;

/// <summary>The clock stands still while an entity has it.</summary>
[Game, AnyEvent, SelfEvent]
public sealed class MatchModePauseRequiredComponent : IComponent;

/// <summary>The emojis in the slots, in the order in which they came.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class MatchModeEmojiStorageComponent : IComponent { public List<uint> Value; }

// Events go by name. The overlay needs the next three in this order: a row's last emoji, its reward, the new sum.

/// <summary>The emoji that took a slot in this frame.</summary>
[Game, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class MatchModeLastEmojiIDComponent : IComponent
{
    public uint SlotIndex;
    public uint EmojiIndex;
}

/// <summary>What a full row has earned in this frame.</summary>
[Game, AnyEvent, DestroyAfterFrame]
public sealed class MatchModeMovesOrSecondsDeltaComponent : IComponent { public int DeltaValue; }

[Game, SingleInstance, AnyEvent]
public sealed class MatchModeMovesOrSecondsLeftComponent : IComponent { public float MovesOrSeconds; }

/// <summary>Where in the world the last emoji that left was seen.</summary>
[Game, SingleInstance]
public sealed class MatchModeMovedOutEmojiPositionComponent : IComponent { public Vector3 Value; }

/// <summary>The blocks that count towards the next rank.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class MatchModeRankProgressComponent : IComponent { public uint Value; }

/// <summary>The rank of this game, from 0.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class MatchModeRankStorageComponent : IComponent { public int Rank; }

[Game, SingleInstance, AnyEvent]
public sealed class MatchModeBoosterCountComponent : IComponent { public uint Value; }

/// <summary>A choice of emojis, by their places in the library. No rule reads it.</summary>
[Game, SingleInstance]
public sealed class MatchModeEmojiIndexesComponent : IComponent { public List<uint> EmojiIndexes; }

/// <summary>A mark for debugging. Which variant is played stands in the configuration alone.</summary>
[Game, SingleInstance]
public sealed class MatchModeDebugIsMoveVariantComponent : IComponent;

/// <summary>Seeded anew for each game, so that all games can have the same layers.</summary>
[Game, SingleInstance]
public sealed class MatchModeRandomServiceComponent : IComponent { public RandomService Value; }
