using System.ComponentModel.DataAnnotations;
using Dravik.Levels.Flow;
using Dravik.Levels.Sets;

namespace Dravik.Meta.Modes.Management.Modules;

/// <summary>Gives a mode its levels: one for each start.</summary>
public sealed class LevelModuleConfig : IGameModeModuleConfig, IValidatableObject
{
    public required ListedLevelSet LevelSet { get; init; }

    public bool LevelsAreSelectedRandomly { get; init; }

    /// <summary>A half-played level goes on at the next start. A level that was drawn never does.</summary>
    public bool SaveLevelState { get; init; }

    /// <summary>So many of the first levels are left out when the set is played again.</summary>
    [Range(0, int.MaxValue)] public int ShuffleLevelsFromLevel { get; init; }

    public bool PlayWinParticlesOnLevelComplete { get; init; } = true;

    internal bool KeepsLevelState => SaveLevelState && !LevelsAreSelectedRandomly;

    /// <summary>The place in the set for a player who has won so many levels.</summary>
    public int GetLevelIndex(int won) => LevelsAreSelectedRandomly
        ? RandomService.Game.Int(LevelSet.LevelCount)
        : ReplayOrder.GetLevelIndex(won, LevelSet.LevelCount, ShuffleLevelsFromLevel, Contexts.sharedInstance.config.level.ShuffleGroups);

    public void Init(Contexts contexts)
    {
        contexts.gameMode.ReplaceLevelModuleConfig(this);
        if (!LevelsAreSelectedRandomly) contexts.gameMode.ReplaceGameModeCurrentLevel(ModeProgress.Of(contexts).Level);
    }

    public void OnModeExit(Contexts contexts)
    {
        contexts.gameMode.levelModuleConfigEntity?.Destroy();
        contexts.gameMode.gameModeCurrentLevelEntity?.Destroy();
    }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (ShuffleLevelsFromLevel >= LevelSet.LevelCount) yield return new($"{LevelSet.Name} has no level to play again.");
    }
}
