namespace Dravik.Meta.SkinTrack;

/// <summary>The skin progress before and after the level just completed.</summary>
[Game, SingleInstance]
public sealed class ProgressionTrackStatusComponent : IComponent
{
    public int PreviousProgress;
    public int CurrentProgress;
}

/// <summary>How many stops of the track were obtained.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ProgressionTrackTargetIndexComponent : IComponent { public int Value; }

/// <summary>The part of the track that the level just completed shows, and which of its stops is being filled.</summary>
[Game, SingleInstance]
public sealed class ProgressionTrackStopsComponent : IComponent
{
    public ProgressionTrackStop[] Value;
    public int Target;
}
