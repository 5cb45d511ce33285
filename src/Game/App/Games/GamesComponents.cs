namespace Dravik.App.Games;

[App]
public sealed class GameComponent : IComponent
{
    [Indexed(Unique = true)] public string GameName;
    public IGame Game;
}

/// <summary>The game being played.</summary>
[App, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ActiveGameComponent : IComponent;

/// <summary>Asks for the game of this name; an empty name ends the running one.</summary>
[App, SingleInstance]
public sealed class RequestGameSwitchComponent : IComponent { public string Value; }

/// <summary>A game can be chosen.</summary>
[App, SingleInstance, AnyEvent]
public sealed class GameReadyComponent : IComponent;

/// <summary>For a game to raise that has more to do after its start.</summary>
[App, SingleInstance, AnyEvent]
public sealed class GameInitializedComponent : IComponent;
