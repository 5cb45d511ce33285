/*
 * Reacts to changes in the player's keys and rank, in the level's blocks and in the pause, and
 * leaves most of the work to ChestGameService. A claimed key raises the key count, and that change
 * wakes the systems that clamp it, set the ready flag and queue the popup after a delay. Owed keys
 * are placed when the blocks have faded in and again when the rank changes. The end of a pause
 * queues the popup too.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>A key that is taken counts, and its rank is settled.</summary>
public sealed class ClaimChestKeySystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChestGameKeyClaimed);

    protected override bool Filter(GameEntity entity) => entity.isChestGameKeyClaimed;

    protected override void Execute(List<GameEntity> keys)
    {
        ChestGameService.AddKeys(keys.Count);
        // The rank moves on for each key claimed, even where AddKeys cuts the count at a full set.
        // With an interval of 5, two keys claimed at rank 10 settle it at 20.
        contexts.game.ReplaceChestGameLastClaimedKeyRank(
            contexts.game.chestGameLastClaimedKeyRank.Value + keys.Count * contexts.config.dravikChestGame.ChestGameMilestoneInterval);
    }
}

/// <summary>Runs whenever the player's keys change, and once for the stored ones.</summary>
public abstract class CollectedKeysSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected Contexts Contexts { get; } = contexts;
    protected DravikChestGameConfig Config => Contexts.config.dravikChestGame;

    protected sealed override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChestGameCollectedKeys);

    protected sealed override bool Filter(GameEntity entity) => entity.hasChestGameCollectedKeys;
}

/// <summary>
/// Brings the count into the range from 0 to KeyCap: in a game of three chests the cap is 1, so 3
/// stored keys become 1.
/// </summary>
public sealed class ClampCollectedKeysSystem(Contexts contexts) : CollectedKeysSystem(contexts)
{
    protected override void Execute(List<GameEntity> entities)
    {
        var allowed = Math.Clamp(ChestGameService.Keys, 0, ChestGameService.KeyCap);
        // Writing the count wakes this system again, so it writes only a value that differs; the
        // second run finds nothing to change.
        if (allowed != ChestGameService.Keys) Contexts.game.ReplaceChestGameCollectedKeys(allowed);
    }
}

/// <summary>
/// The flag needs a full set and a locked skin, while the popup itself asks only for the full set.
/// </summary>
public sealed class ReadyForOpeningSystem(Contexts contexts) : CollectedKeysSystem(contexts)
{
    protected override void Execute(List<GameEntity> entities) =>
        Contexts.game.isChestGameReadyForOpening = ChestGameService.IsSetFull && ChestGameService.HasReward();
}

/// <summary>The last key gets time to land before the chests hide it.</summary>
public sealed class ChestGameShowPopupSystem(Contexts contexts) : CollectedKeysSystem(contexts), ITearDownSystem
{
    /// <summary>
    /// The running delay. While it is active, further key changes start no second one, and TearDown
    /// stops it so that it can't queue a popup afterwards.
    /// </summary>
    Tween? pending;

    public void TearDown() => pending?.Kill();

    protected override void Execute(List<GameEntity> entities)
    {
        if (ChestGameService.IsSetFull && pending is not { IsActive: true })
            pending = Tweens.After(Config.PopupShowDelay, ChestGameService.QueuePopup).Unscaled();
    }
}

public sealed class ChestGameShowPopupOnResumeSystem(Contexts contexts) : DefaultReactiveSystem<GameStateEntity>(contexts.gameState)
{
    protected override Collector<GameStateEntity> GetTrigger(Context<GameStateEntity> context) => context.CreateCollector(GameStateMatcher.Pause.Removed());

    /// <summary>
    /// Needs no check here, as QueuePopup does nothing unless the set is full and the popup is not
    /// open.
    /// </summary>
    protected override void Execute(List<GameStateEntity> entities) => ChestGameService.QueuePopup();
}

/// <summary>Keys come once the level's blocks stand.</summary>
public sealed class ChestGameSpawnChestBlockOnLevelStartSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.FadingIn.Removed());

    /// <summary>
    /// Each block that finishes fading wakes the system, but only when none is left fading does it
    /// go on. Blocks that lost the component by being destroyed don't count.
    /// </summary>
    protected override bool Filter(GameEntity entity) => fadingIn.Count == 0 && entity is { isEnabled: true, isDestroyed: false };

    protected override void Execute(List<GameEntity> entities) => ChestGameService.SpawnKeyBlocks();
}

public sealed class ChestGameSpawnChestBlockOnRankUpSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    bool hasSeenStoredRank;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.UserLevelBar);

    protected override bool Filter(GameEntity entity) => entity.hasUserLevelBar;

    protected override void Execute(List<GameEntity> entities)
    {
        // The first run only notes the rank that is already there; later ones are changes that may
        // owe a key.
        if (hasSeenStoredRank) ChestGameService.SpawnKeyBlocks();
        hasSeenStoredRank = true;
    }
}
