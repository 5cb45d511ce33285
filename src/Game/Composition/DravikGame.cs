/*
 * Presents the block puzzle to the app as a level-based game: its name, its level provider with
 * the rules of LevelEndPopups, and its tree of systems.
 */
using Dravik.Levels.Providers;
using Dravik.Meta.Combo;

namespace Dravik.Composition;

/// <summary>The block puzzle.</summary>
public sealed class DravikGame : ILevelBasedGame
{
    GameFeatures? features;

    public string Name => "Dravik";
    public CustomLevelProvider LevelProvider { get; } = new(new(LevelEndPopups.ForComplete, LevelEndPopups.ForFailed) { LeadToComplete = ComboResult.Present });
    /// <summary>
    /// Built on the first read and then kept, so later reads get the same tree until Reset drops
    /// it.
    /// </summary>
    public Feature ViewBarrierSystems => features ??= new(Contexts.sharedInstance);
    public Feature? AfterEventsBarrierSystems => null;

    public void Reset() => features = null;
}
