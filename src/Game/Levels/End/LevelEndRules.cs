namespace Dravik.Levels.End;

/// <summary>Names the popup with which a level of the main track ends.</summary>
public sealed record LevelEndRules(Func<Contexts, string> ForComplete, Func<Contexts, string> ForFailed);
