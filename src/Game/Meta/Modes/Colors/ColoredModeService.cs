using Dravik.App.MainMenu;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Meta.Challenges;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Modes.Colors;

/// <summary>The ways into and out of the colour mode, and what the player has done in it.</summary>
public static class ColoredModeService
{
    public static readonly Stored<int> LevelIndex = new("COLOR_MODE_LEVEL_INDEX", isSound: won => won is >= 0 and < 1_000_000_000);
    public static readonly Stored<int> TutorialSeen = new("COLOR_MODE_TUTORIAL_SEEN");

    /// <summary>1 once the mark on the menu's tile is gone.</summary>
    public static readonly Stored<int> IconNotificationSeen = new("COLOR_MODE_ICON_NOTIFICATION_ACTIVE");

    static Contexts Contexts => Contexts.sharedInstance;

    static GameContext Game => Contexts.game;

    public static ColorModeConfig Config => Contexts.config.colorMode;

    public static ColorModeLevelData CurrentLevelData => Game.currentColorModeLevelData.Value;

    public static Group<GameEntity> AllObjectives => Game.GetGroup(Contexts.ColorObjectivesMatcher);

    public static int CompletedObjectiveCount => AllObjectives.Count(objective => objective.colorObjective.Count < 1);

    public static bool IsColoredBlockModeAvailable => Config.ColoredBlocksModeActive && LevelService.HasReached(Config.ColoredBlocksModeStartLevel);

    /// <summary>Leads into the mode; from within it, back to its level.</summary>
    public static void Open()
    {
        if (LevelService.IsStarting) return;

        if (ColorKind.Running == null) LevelService.Enter(new ColorKind());
        else MainMenuService.Close(Contexts);
    }

    /// <summary>The next level after a win, else the same one again.</summary>
    public static void StartNextColorModeLevel()
    {
        if (ColorKind.Running is { } kind) LevelService.Start(kind);
        else LevelService.Enter(new ColorKind());
    }

    public static void ExitFromColorMode()
    {
        if (ColorKind.Running == null) return;

        ChallengeFadeView.Show(Game);
        ModalService.CloseAllScreens();
        LevelService.StartCurrentLevel();
    }

    public static void LoadLevelData() => Game.ReplaceCurrentColorModeLevelData(Config.GetLevel(LevelIndex.Value), LevelIndex.Value);

    /// <summary>A challenge that no list offers; it carries the reward of the running level.</summary>
    internal static GameEntity CreateChallenge()
    {
        var challenge = Game.CreateEntity();
        challenge.AddChallengeLevel(SpecialLevels.ColoredBlocks, ChallengeDifficulty.Normal);
        challenge.AddChallengeType(ChallengeType.ColoredBlocks);
        challenge.AddChallengeCosts(0);
        challenge.AddChallengeReward(0);
        challenge.AddChallengeUnlockLevel(int.MaxValue);
        return challenge;
    }
}
