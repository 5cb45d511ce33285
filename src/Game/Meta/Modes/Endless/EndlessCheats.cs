/*
 * Offers debug options that read and write the endless mode's state in the running game. Setters
 * replace the same components that play does, so the mode's reactive systems respond as usual, and
 * while the mode is played EndlessUserDataSystem stores a changed rank or block count too.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Skins;

namespace Dravik.Meta.Modes.Endless;

[Category("Endless")]
public sealed class EndlessCheats : IRovudezDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public bool EndlessAvailable
    {
        // A missing endless entity reads as false, and setting the option then has no effect.
        get => EndlessService.GetEndlessEntity(Game) is { challengeState.Value: not ChallengeState.Unavailable };
        set => EndlessService.GetEndlessEntity(Game)?.ReplaceChallengeState(value ? ChallengeState.Available : ChallengeState.Unavailable);
    }

    /// <summary>Layers that are there already keep their cells: reset the mode as well.</summary>
    public int EndlessLevelSize
    {
        get => Game.endlessLevelSize.Value.X;
        // Makes a cube within 3 to 20: 12 gives 12 by 12 by 12, and 1 gives 3 by 3 by 3. The
        // getter shows X alone, though the config may set the axes apart.
        set => Game.ReplaceEndlessLevelSize(Vector3Int.One * Math.Clamp(value, 3, 20));
    }

    public int EndlessLayerDepth { get => Game.endlessMaxLayer.Value; set => Game.ReplaceEndlessMaxLayer(value); }

    /// <summary>
    /// Changes the loaded config object in place; no component is replaced, so this sets off no
    /// reactive system.
    /// </summary>
    public int PowerUpType { get => Config.PowerUpType; set => Config.PowerUpType = value; }

    public float CurrentLayerClearProgress
    {
        get => Game.hasEndlessLayerClearProgress ? Game.endlessLayerClearProgress.Value : -1;
        set => Game.ReplaceEndlessLayerClearProgress(value);
    }

    public int CurrentEndlessLevel { get => Game.endlessLevel.Value; set => Game.ReplaceEndlessLevel(Math.Max(0, value)); }

    public float CurrentEndlessLevelProgress { get => Game.endlessLevelProgress.Value; set => Game.ReplaceEndlessLevelProgress(Math.Max(0, value)); }

    public int EndlessBlocksRemoved { get => Game.endlessClearedBlocks.Value; set => Game.ReplaceEndlessClearedBlocks(Math.Max(0, value)); }

    static DravikEndlessConfig Config => Contexts.sharedInstance.config.dravikEndless;

    public void ResetEndlessMilestones()
    {
        Game.ReplaceEndlessMilestoneProgress(0);
        // Skins already unlocked would leave the repeated milestones with nothing but coins to
        // give.
        foreach (var skin in Game.GetGroup(GameMatcher.SkinData).Where(skin => skin.skinData.Value.UnlockType == SkinUnlockType.EndlessMilestone))
            skin.isSkinUnlocked = false;
    }

    /// <summary>There are new layers: at once, or from the next visit on.</summary>
    public void ResetEndless()
    {
        // An empty record has no layers, so EndlessKind.BuildLayers falls back to building new
        // ones.
        Game.ReplaceEndlessUserData(new());
        if (LevelService.Kind is EndlessKind played) LevelService.Start(played);
    }

    public void ClearEndlessLayer() => EndlessService.RequestLayerClear(Game);

    /// <summary>
    /// EndlessLevelSystem adds (int)1.1 = 1 rank and sets the progress back to 0, provided the mode
    /// is played.
    /// </summary>
    public void EndlessLevelUp() => Game.ReplaceEndlessLevelProgress(1.1f);
}
