using System.Diagnostics.CodeAnalysis;

namespace Dravik.Ecs;

// The generator adds constructors, the members of single instances and the lookups to the context classes.

public sealed partial class AppContext : Context<AppEntity>;

public sealed partial class AudioContext : Context<AudioEntity>;

public sealed partial class BattlePassContext : Context<BattlePassEntity>;

public sealed partial class ConfigContext : Context<ConfigEntity>;

public sealed partial class GameContext : Context<GameEntity>;

public sealed partial class GameModeContext : Context<GameModeEntity>;

public sealed partial class GameStateContext : Context<GameStateEntity>;

public sealed partial class InputContext : Context<InputEntity>;

/// <summary>The root of all state of the game.</summary>
public sealed partial class Contexts
{
    public const string ChallengeLevelPrimaryEntityIndex = nameof(ChallengeLevelPrimaryEntityIndex);
    public const string PuzzlePrimaryEntityIndex = nameof(PuzzlePrimaryEntityIndex);
    public const string ColorObjective = nameof(ColorObjective);

    static readonly PerRun<Contexts> shared = new(() => new());

    public Contexts()
    {
        InitializeEntityIndices();
        InitializeColorObjectiveEntityIndices();
    }

    /// <summary>Every season pass that isn't on its way out.</summary>
    public static Matcher<BattlePassEntity> BattlePassesMatcher { get; } =
        BattlePassMatcher.BattlePass.AllOf(BattlePassMatcher.BattlePassConfig).NoneOf(BattlePassMatcher.BattlePassDestroyed);

    /// <summary>The objectives of the colour level that stands, without those of one that is being cleaned up.</summary>
    public static Matcher<GameEntity> ColorObjectivesMatcher { get; } = GameMatcher.ColorObjective.NoneOf(GameMatcher.Destroyed);

    /// <summary>The contexts of the running game. After null was written, the next read starts afresh.</summary>
    [AllowNull]
    public static Contexts sharedInstance { get => shared.Value; set => shared.Value = value ?? new(); }

    public AppContext app { get; } = new();
    public AudioContext audio { get; } = new();
    public BattlePassContext battlePass { get; } = new();
    public ConfigContext config { get; } = new();
    public GameContext game { get; } = new();
    public GameModeContext gameMode { get; } = new();
    public GameStateContext gameState { get; } = new();
    public InputContext input { get; } = new();

    public Context[] allContexts => [app, audio, battlePass, config, game, gameMode, gameState, input];

    /// <summary>Adds the lookups by value. Each can be added once, and the constructor has done it.</summary>
    public void InitializeEntityIndices()
    {
        app.InitializeEntityIndices();
        audio.InitializeEntityIndices();
        battlePass.InitializeEntityIndices();
        config.InitializeEntityIndices();
        game.InitializeEntityIndices();
        gameMode.InitializeEntityIndices();
        gameState.InitializeEntityIndices();
        input.InitializeEntityIndices();
    }

    /// <summary>The same for the objectives of colour levels.</summary>
    public void InitializeColorObjectiveEntityIndices() => game.InitializeColorObjectiveEntityIndices();

    /// <summary>Destroys every entity of every context.</summary>
    public void Reset()
    {
        foreach (var context in allContexts)
            context.Reset();
    }
}
