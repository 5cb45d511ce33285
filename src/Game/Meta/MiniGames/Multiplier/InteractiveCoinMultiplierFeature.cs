/*
 * Loads the multiplier's settings and moves its needle. At the start the factors are parsed from
 * their text and kept on the game context. From then on one system advances the position of moving
 * needles between 0 and 1, and the next turns that position into a piece of the row and its
 * factor. The move is registered before the state, so that the factor follows from the position
 * just written.
 */
using Dravik.App.Config;
using Dravik.Engine.Timing;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>A needle sweeps over a row of factors; a video multiplies coins by the one on which it was stopped.</summary>
public sealed class InteractiveCoinMultiplierFeature : Feature
{
    public InteractiveCoinMultiplierFeature(Contexts contexts)
    {
        Add(new InteractiveCoinMultiplierInitializeSystem(contexts));
        Add(new InteractiveCoinMultiplierAvailableSystem(contexts));
        Add(new InteractiveCoinMultiplierLoopedMoveSystem(contexts));
        Add(new InteractiveCoinMultiplierUpdateStateSystem(contexts));
    }
}

public sealed class InteractiveCoinMultiplierInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<InteractiveCoinMultiplierConfig>("CoinMultiplier");
        contexts.config.ReplaceInteractiveCoinMultiplierConfig(config);
        // Parsed once, since the state system needs the factors at each run.
        var multipliers = InteractiveCoinMultiplierConfig.ParseMultipliers(config.InteractiveCoinMultiplierMultipliers);
        contexts.game.ReplaceInteractiveCoinMultiplierMultipliers(multipliers);
        contexts.game.ReplaceGoldenBlockCurrentModel(config.GoldenBlockDefaultModel);
    }
}

/// <summary>At the right end the needle jumps back.</summary>
public sealed class InteractiveCoinMultiplierLoopedMoveSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> running =
        contexts.game.GetGroup(GameMatcher.InteractiveCoinMultiplierNormalizedPosition.AllOf(GameMatcher.InteractiveCoinMultiplierMoving));

    public void Execute()
    {
        // The share of the row passed in this frame: a cycle of 2 seconds and a frame of 0.02 give
        // 0.01. The config's range starts at 0.1, which keeps the divisor above zero.
        var step = 1 / contexts.config.interactiveCoinMultiplier.InteractiveCoinMultiplierMoveCycleDuration * Clock.DeltaTime;
        // The remainder keeps what goes past the end, so 0.995 plus 0.01 goes on at 0.005.
        foreach (var needle in running)
            needle.ReplaceInteractiveCoinMultiplierNormalizedPosition((needle.interactiveCoinMultiplierNormalizedPosition.Value + step) % 1);
    }
}

public sealed class InteractiveCoinMultiplierUpdateStateSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>
    /// Moving is not asked for, so a needle that has stopped still gets the factor of its last
    /// position.
    /// </summary>
    readonly Group<GameEntity> needles =
        contexts.game.GetGroup(GameMatcher.InteractiveCoinMultiplierNormalizedPosition.AllOf(GameMatcher.InteractiveCoinMultiplierState));

    public void Execute()
    {
        foreach (var needle in needles)
        {
            var factors = contexts.game.interactiveCoinMultiplierMultipliers.Value;
            // With 5 factors, position 0.5 gives 2.5 and so index 2. The minimum holds a position
            // of 1 on the last piece. The list must not be empty, or the index would be -1;
            // CheckMultipliers demands at least one factor.
            var index = Math.Min((int)(needle.interactiveCoinMultiplierNormalizedPosition.Value * factors.Length), factors.Length - 1);
            // Written only when the needle enters another piece, not in each frame.
            if (index != needle.interactiveCoinMultiplierState.Index) needle.ReplaceInteractiveCoinMultiplierState(factors[index], index);
        }
    }
}
