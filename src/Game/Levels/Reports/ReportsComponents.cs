namespace Dravik.Levels.Reports;

/// <summary>The special blocks of the running level, as reports name them.</summary>
[Game, SingleInstance]
public sealed class LevelMechanicsTrackingDataComponent : IComponent { public string Value; }
