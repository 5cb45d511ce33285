namespace Dravik.Levels.End;

/// <summary>Names the popup with which a level of the main track ends.</summary>
public sealed record LevelEndRules(Func<Contexts, string> ForComplete, Func<Contexts, string> ForFailed)
{
    /// <summary>What comes between the win effect and the popup. It ends by asking for that.</summary>
    public Action<LevelEndPresentation> LeadToComplete { get; init; } = end => end.OpenCompletePopup();
}
