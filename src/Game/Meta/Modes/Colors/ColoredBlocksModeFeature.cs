using Dravik.App.Config;

namespace Dravik.Meta.Modes.Colors;

/// <summary>Blocks of certain colours have to leave within a limit of moves. Objectives count before moves: the last move may win.</summary>
public sealed class ColoredBlocksModeFeature : Feature
{
    public ColoredBlocksModeFeature(Contexts contexts)
    {
        Add(new ColorModeInitializeSystem(contexts));
        Add(new ColoredModeProgressSystem(contexts));
        Add(new ColoredModeMovementCountSystem(contexts));
        Add(new ColorModeUserDataSystem(contexts));
        Add(new ColoredModeDisableGoalsSystem(contexts));
    }
}

public sealed class ColorModeInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceColorModeConfig(ConfigFile.Load<ColorModeConfig>("ColorModeConfig"));
        contexts.game.isColorModeIconNotificationActive = ColoredModeService.IconNotificationSeen.Value == 0;
        if (ColoredModeService.Config.ColoredBlocksModeActive) ColoredModeService.CreateChallenge();
    }
}

/// <summary>A won level counts at once, so that closing the window at its popup doesn't bring it back.</summary>
public sealed class ColorModeUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => ColoredModeService.LoadLevelData();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game is not { isColorModeActive: true, isLevelComplete: true }) return;

        ColoredModeService.LevelIndex.Value++;
        ColoredModeService.LoadLevelData();
    }
}

/// <summary>The goals open anew with every level; in this mode they rest.</summary>
public sealed class ColoredModeDisableGoalsSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.isColorModeActive) contexts.game.isGoalsUnlocked = false;
    }
}
