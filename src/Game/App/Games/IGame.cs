namespace Dravik.App.Games;

/// <summary>A game that the app can play. Its systems join the app's while it is the active one.</summary>
public interface IGame
{
    /// <summary>Tells the games apart; stored progress is kept under it.</summary>
    string Name { get; }

    Feature? ViewBarrierSystems { get; }
    Feature? AfterEventsBarrierSystems { get; }

    /// <summary>The next start gets fresh systems.</summary>
    void Reset();
}
