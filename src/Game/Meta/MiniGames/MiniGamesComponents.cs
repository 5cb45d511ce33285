using Dravik.Engine.Scene;

namespace Dravik.Meta.MiniGames;

[Config, SingleInstance]
public sealed class MiniGamesConfigComponent : IComponent { public MiniGamesConfig value; }

[Game]
public sealed class MiniGameComponent : IComponent;

/// <summary>The level is cleared, and waits while this game is played.</summary>
[Game, SelfEvent]
public sealed class MiniGameStartedComponent : IComponent;

[Game, SelfEvent]
public sealed class MiniGameCompleteComponent : IComponent;

/// <summary>The prizes that the game shows. Those in front are won next.</summary>
[Game, SelfEvent]
public sealed class MiniGameRewardsComponent : IComponent { public MiniGameRewardData[] Values; }

/// <summary>The part of a popup that the game's model is seen in.</summary>
[Game, SelfEvent]
public sealed class MiniGameSeatComponent : IComponent { public RectTransform Value; }

/// <summary>The wheel among the blocks.</summary>
[Game, SingleInstance]
public sealed class WheelSpinComponent : IComponent;

/// <summary>The slot machine among the blocks.</summary>
[Game, SingleInstance]
public sealed class SlotMachineComponent : IComponent;

/// <summary>Starts the wheel or the reels; their model takes it off when they stand again.</summary>
[Game, SelfEvent, AnyEvent(Change.Removed)]
public sealed class SpinningComponent : IComponent;

[Game, SingleInstance]
public sealed class HigherLowerDiceComponent : IComponent;

/// <summary>Throws the dice; their view takes it off when they lie.</summary>
[Game, SelfEvent, AnyEvent(Change.Removed)]
public sealed class RollingDiceComponent : IComponent;

/// <summary>A value for each die, known from the start of the throw.</summary>
[Game]
public sealed class DiceRollResultsComponent : IComponent { public int[] Values; }

/// <summary>What the next throw has to show.</summary>
[Game]
public sealed class ForcedDiceRollResultsComponent : IComponent { public int[] Values; }

/// <summary>What the challenge paid before it was gambled with.</summary>
[Game]
public sealed class InitialChallengeRewardComponent : IComponent
{
    public int Value;
    public string Source;
}
