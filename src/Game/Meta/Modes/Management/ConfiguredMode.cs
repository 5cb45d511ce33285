/*
 * Plays one level of a configured mode and ties the mode's life to the visit. Load picks the level
 * index that the file name and the metadata depend on, Enter begins the mode, and Build resumes a
 * saved level or builds a fresh one. Leave ends the mode if nothing else has.
 */
using Dravik.Levels.End;
using Dravik.Levels.Kinds;
using Dravik.Meta.Modes.Management.Modules;

namespace Dravik.Meta.Modes.Management;

/// <summary>A visit to a configured mode: one level, if it has a module for that, and no popup at its end.</summary>
public sealed class ConfiguredMode(GameModeConfig config) : LevelKind
{
    /// <summary>
    /// With several level modules the last one counts, which is also the one whose Init leaves its
    /// config in the context. With none, the index is 0 and there is no file.
    /// </summary>
    readonly LevelModuleConfig? levels = config.Modules.Select(module => module.Config).OfType<LevelModuleConfig>().LastOrDefault();
    readonly ModeProgress progress = new(config.ModeId);
    int index;

    public override string Type => LevelType.CustomMode;

    public override int Level => index;

    protected override string? File => levels?.LevelSet.GetLevelName(index);

    public override bool Load()
    {
        // Kept in a field because GetLevelIndex may draw at random, so a second call could name
        // another level.
        index = levels?.GetLevelIndex(progress.Level) ?? 0;
        return base.Load();
    }

    public override void InitializeMetaData(bool isFirstLevel)
    {
        if (levels is { LevelsAreSelectedRandomly: false }) progress.LoadMetaData(Game);
        else Game.ReplaceCurrentLevelMetaData(index, config.ModeId, new());
    }

    public override void Enter() => GameModeManagementService.Begin(config);

    public override void Build()
    {
        if (levels is { KeepsLevelState: true } && progress.LoadLevelState() is { } save) Resume(save);
        else base.Build();
    }

    public override void TrackStart(string location) { }

    public override void OnComplete(LevelEndPresentation end)
    {
        if (levels is { PlayWinParticlesOnLevelComplete: true }) end.PlayLevelCompleteParticles();
    }

    public override void OnFailed(LevelEndPresentation end) { }

    public override void Leave()
    {
        // An end that EndMode has already recorded stays as it is; a ForceQuit here would clean up
        // before the other features answer it.
        if (Contexts.gameMode is { hasActiveMode: true, hasGameModeEnd: false }) GameModeManagementService.End(GameModeEndType.ForceQuit);
    }
}
