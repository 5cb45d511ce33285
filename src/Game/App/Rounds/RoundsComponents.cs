/*
 * Holds the state of a round as single-instance components of the GameState context: the systems
 * of this namespace react to StartRound and write RoundStarted, Score and HighScore.
 */
namespace Dravik.App.Rounds;

[GameState, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class PauseComponent : IComponent;

[GameState, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class StartRoundComponent : IComponent;

[GameState, SingleInstance, AnyEvent]
public sealed class RoundStartedComponent : IComponent;

[GameState, SingleInstance, AnyEvent]
public sealed class ScoreComponent : IComponent { public int Value; }

[GameState, SingleInstance, AnyEvent]
public sealed class HighScoreComponent : IComponent { public int Value; }
