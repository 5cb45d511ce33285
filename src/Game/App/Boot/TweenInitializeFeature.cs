using System.ComponentModel.DataAnnotations;
using Dravik.App.Config;
using Dravik.Engine.Tweening;

namespace Dravik.App.Boot;

/// <summary>How many run at the same time before the list of tweens has to grow.</summary>
public sealed class TweenInitializeConfig
{
    [Range(0, 100_000)]
    public required int TweenersCapacity { get; init; }

    [Range(0, 100_000)]
    public required int SequencesCapacity { get; init; }
}

public sealed class TweenInitializeSystem(string configName) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<TweenInitializeConfig>(configName);
        Tweens.Reserve(config.TweenersCapacity + config.SequencesCapacity);
    }
}

/// <summary>Makes room for many tweens at once. It is in no list: in this game the room grows by itself.</summary>
public sealed class TweenInitializeFeature : Feature
{
    public TweenInitializeFeature(string configName = "TweenInitialize") => Add(new TweenInitializeSystem(configName));
}
