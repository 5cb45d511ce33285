namespace Dravik.Meta.Combo;

/// <summary>The combo runs in this level.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ActiveComboComponent : IComponent;

/// <summary>How often the bar has been filled; 0 is no combo yet.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class CurrentComboLevelComponent : IComponent { public int Value; }

/// <summary>What is in the bar. The bars of higher combo levels hold more.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class StatusOfCurrentComboLevelComponent : IComponent { public float Value; }

[Game, SingleInstance, AnyEvent]
public sealed class PreviousComboLevelComponent : IComponent { public int Value; }

[Game, SingleInstance, AnyEvent]
public sealed class PreviousStatusOfCurrentComboLevelComponent : IComponent { public float Value; }

/// <summary>The best combo of this level, earlier plays included.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class MaxComboLevelReachedComponent : IComponent { public int Value; }

/// <summary>Seconds until the bar begins to drain.</summary>
[Game, SingleInstance]
public sealed class RemainingGraceComboPreiodComponent : IComponent { public float Value; }

/// <summary>So many hold the bar from draining.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class PauseCountComboComponent : IComponent { public int Value; }

/// <summary>What the meter shows.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ComboViewStateComponent : IComponent
{
    /// <summary>From 0 to 1.</summary>
    public float Fill;
    public int Level;
    public bool AnimateFill;
}

/// <summary>Asks for so much more in the bar.</summary>
[Game, AnyEvent, DestroyAfterFrame]
public sealed class AwardComboComponent : IComponent { public float Value; }

/// <summary>Asks for so much less in the bar.</summary>
[Game, AnyEvent, DestroyAfterFrame]
public sealed class DecrementComboComponent : IComponent
{
    public float DecrementAmount;
    public bool AnimateFill;
}

/// <summary>What this popup tells of the level's combo.</summary>
[Game]
public sealed class ComboResultStateComponent : IComponent
{
    public bool IsRecord;
    public int ComboLevel;
}

/// <summary>The coins that this popup shows, if there are any.</summary>
[Game]
public sealed class DravikComboPopupCoinsComponent : IComponent { public int Value; }

[Config, SingleInstance]
public sealed class ComboConfigComponent : IComponent { public ComboConfig value; }

[Config, SingleInstance]
public sealed class DravikComboConfigComponent : IComponent { public DravikComboConfig value; }
