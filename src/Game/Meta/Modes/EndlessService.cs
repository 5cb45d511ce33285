using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Modes.Endless;

namespace Dravik.Meta.Modes;

/// <summary>The ways into the endless mode, and the layers that it shares with the match mode.</summary>
public static partial class EndlessService
{
    /// <summary>The endless mode itself is being played, not another game on its layers.</summary>
    public static bool IsPlayed => LevelService.Kind is EndlessKind;

    public static GameEntity? GetEndlessEntity(GameContext game) => game.GetEntityWithChallengeLevel(SpecialLevels.Endless, ChallengeDifficulty.Endless);

    public static bool CompletedEnoughLevelsToUnlock(Contexts contexts) =>
        contexts.config.dravikEndless.UnlockLevel - 1
        <= (contexts.config.dravik.LevelCategoriesEnabled ? LevelService.FurthestLevel : LevelService.GetCompleteNormalLevelCount());

    public static bool IsEndlessAvailable(Contexts contexts) =>
        GetEndlessEntity(contexts.game) is { hasChallengeState: true, challengeState.Value: not ChallengeState.Unavailable }
        && contexts.config.dravikEndless.EndlessEnabled
        && CompletedEnoughLevelsToUnlock(contexts);

    public static void StartEndlessMode() => LevelService.Enter(new EndlessKind(), "main_ui");

    /// <summary>For the reports, each rank is a level of its own.</summary>
    public static void StartEndlessLevel(GameContext game)
    {
        game.ReplaceLevelStartTimestamp(TimeService.Instance.UtcNow);
        game.ReplacePowerUpsUsed(0);
    }

    /// <summary>
    /// The next of every so-manyth layer that is neither cleared nor has had its object, counted from the very first one.
    /// None with a start below 0 or an interval below 1.
    /// </summary>
    public static int? FindDueLayer(GameContext game, int start, int interval, int last)
    {
        if (start < 0 || interval < 1) return null;

        // A layer that was never built can't have had one: the stored value is damaged.
        var cleared = game.endlessClearedLayers.Value;
        var lowest = last > cleared + Contexts.sharedInstance.config.dravikEndless.EndlessLayerDepth ? cleared : Math.Max(cleared, last + 1);
        return start + (Math.Max(lowest - start, 0) + interval - 1) / interval * interval;
    }

    public static EndlessLayerClearType GetLayerClearType(DravikEndlessConfig config) =>
        Enum.IsDefined((EndlessLayerClearType)config.PowerUpType) ? (EndlessLayerClearType)config.PowerUpType : EndlessLayerClearType.Progress;

    /// <summary>Sweeps the outermost layer away. The flag stays set while that goes on.</summary>
    public static void RequestLayerClear(GameContext game)
    {
        if (!game.isChallengeEndless) return;
        game.isEndlessLayerClearRequested = true;
        game.endlessLayerClearRequestedEntity!.isCleanUpWithLevel = true;
    }
}
