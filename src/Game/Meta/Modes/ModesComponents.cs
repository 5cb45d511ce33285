namespace Dravik.Meta.Modes;

/// <summary>The endless mode is running.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ChallengeEndlessComponent : IComponent;

/// <summary>The layer that an object of the endless mode lies in; 0 is the outermost.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class EndlessLayerComponent : IComponent { public int Value; }

/// <summary>The box whose shell is a layer, in cells.</summary>
[Game, SingleInstance]
public sealed class EndlessLevelSizeComponent : IComponent { public Vector3Int Value; }

/// <summary>A layer was built in this frame.</summary>
[Game, SingleInstance, DestroyAfterFrame]
public sealed class EndlessLayerCreatedComponent : IComponent;

/// <summary>How many layers of the endless mode lie there at a time.</summary>
[Game, SingleInstance]
public sealed class EndlessMaxLayerComponent : IComponent { public int Value; }

[Game, SingleInstance, AnyEvent]
public sealed class EndlessClearedLayersComponent : IComponent { public int Value; }

/// <summary>The coloured-blocks mode is running.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ColorModeActiveComponent : IComponent;

/// <summary>The match mode is running.</summary>
[Game, SingleInstance]
public sealed class MatchModeActiveComponent : IComponent;

/// <summary>The block carries this emoji.</summary>
[Game, SelfEvent]
public sealed class MatchModeEmojiBlockComponent : IComponent { public uint EmojiIndex; }
