using Dravik.App.Games;

namespace Dravik.Composition;

/// <summary>The block puzzle.</summary>
public sealed class DravikGame : IGame
{
    GameFeatures? features;

    public string Name => "Dravik";
    public Feature ViewBarrierSystems => features ??= new(Contexts.sharedInstance);
    public Feature? AfterEventsBarrierSystems => null;

    public void Reset() => features = null;
}
