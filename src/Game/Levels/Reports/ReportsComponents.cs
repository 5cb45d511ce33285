namespace Dravik.Levels.Reports;

/// <summary>The special blocks of the running level, as reports name them.</summary>
[Game, SingleInstance]
public sealed class LevelMechanicsTrackingDataComponent : IComponent { public string Value; }

/// <summary>The level's start is reported once nothing covers the game's interface.</summary>
[Game, SingleInstance]
public sealed class TrackLevelStartComponent : IComponent;

[Game, SingleInstance]
public sealed class LevelTrackingMetaData1Component : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class LevelTrackingMetaData2Component : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class LevelTrackingMetaData3Component : IComponent { public int Value; }
