/*
 * Holds the life cycle of a configured mode in the gameMode context. StartMode enters a
 * ConfiguredMode, which calls Begin to store the config and start the modules. End either records
 * how the mode ended, which GameModeCleanUpSystem later answers with CleanUpGameMode, or cleans up
 * at once on a ForceQuit.
 */
using Dravik.App.MainMenu;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Ui.Blockers;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Modes.Management;

/// <summary>Starts and ends configured modes.</summary>
public static class GameModeManagementService
{
    static Contexts Contexts => Contexts.sharedInstance;

    static GameModeContext Mode => Contexts.gameMode;

    /// <summary>It begins behind the fade. The mode that already runs is left as it is.</summary>
    public static void StartMode(GameModeConfig config)
    {
        Log.Debug($"Starting Mode {config.ModeId}");
        if (!Mode.hasActiveMode || Mode.activeMode.Value != config.ModeId) LevelService.Enter(new ConfiguredMode(config));
    }

    public static void EndMode(GameModeEndType endType, bool loadMainTrack)
    {
        if (!Mode.hasActiveMode) return;

        // Must come before the level is cleaned up, so that the end type is recorded by then.
        End(endType);
        LevelService.CleanUp();
        ModalService.CloseAllPopups();
        MainMenuService.Close(Contexts);
        if (!loadMainTrack) return;

        ChallengeFadeView.Show(Contexts.game);
        LevelService.StartCurrentLevel();
    }

    internal static void Begin(GameModeConfig config)
    {
        // Lets the modules of an earlier mode exit first; later, their OnModeExit would destroy
        // the components that the new modules set up.
        CleanUpGameMode();
        Contexts.game.BlockGameUi(config, true);
        Mode.ReplaceActiveMode(config.ModeId);
        Mode.ReplaceGameModeConfig(config);
        foreach (var module in config.Modules) module.Config.Init(Contexts);
    }

    internal static void End(GameModeEndType endType)
    {
        var config = Mode.gameModeConfig.Value;
        Log.Debug($"Ending Mode {config.ModeId} with a status: {endType}");
        Contexts.game.BlockGameUi(config, false);
        if (endType == GameModeEndType.ForceQuit) CleanUpGameMode();
        else Mode.ReplaceGameModeEnd(endType);
    }

    internal static void CleanUpGameMode()
    {
        // Makes a repeated call harmless, and one from Begin when no mode came before.
        if (!Mode.hasGameModeConfig) return;

        // Held in a local because the component is removed before the modules exit.
        var config = Mode.gameModeConfig.Value;
        Mode.RemoveActiveMode();
        Mode.RemoveGameModeConfig();
        Mode.gameModeEndEntity?.Destroy();
        foreach (var module in config.Modules) module.Config.OnModeExit(Contexts);
    }
}
