namespace Dravik.Levels.Reports;

/// <summary>The special blocks of the running level, as reports name them.</summary>
[Game, SingleInstance]
public sealed class LevelMechanicsTrackingDataComponent : IComponent { public string Value; }

/// <summary>A feature's part in the reports about levels.</summary>
[Game]
public sealed class LevelFiguresSourceComponent : IComponent { public Action<LevelFigures> Value; }

/// <summary>Asks for the level's start to be reported as soon as nothing covers the game.</summary>
[Game, SingleInstance]
public sealed class TrackLevelStartComponent : IComponent;

/// <summary>Three free values that go with the report of a level's end.</summary>
[Game, SingleInstance]
public sealed class LevelTrackingMetaData1Component : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class LevelTrackingMetaData2Component : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class LevelTrackingMetaData3Component : IComponent { public int Value; }
