/*
 * Turns blocks that leave the shape into the rewards of the match mode. A leaving block with an
 * emoji adds it to the stored row, and replacing that row wakes the system that trades a full one
 * for seconds or moves. Separately, leaving blocks that have an endless layer are counted until
 * they fill a rank, which raises the rank, saves the record and queues a popup. The row and the
 * rank progress live on the game context, and both trading and counting need a running match.
 */
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Modes.Match;

/// <summary>The emoji of a block that leaves takes the next slot; of several in one frame only the first.</summary>
public sealed class MatchModeReactToEmojiBlockMovedSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.MovedOut.AllOf(GameMatcher.MatchModeEmojiBlock));

    protected override bool Filter(GameEntity entity) => entity.hasMatchModeEmojiBlock && contexts.game.isMatchModeActive;

    protected override void Execute(List<GameEntity> blocks)
    {
        // Only the first block is read, so one frame fills at most one slot.
        var (slots, emoji) = (contexts.game.matchModeEmojiStorage.Value, blocks[0].matchModeEmojiBlock.EmojiIndex);
        // The count before the append is the index of the new slot: with two emojis stored, the
        // third gets 2.
        contexts.game.ReplaceMatchModeLastEmojiID((uint)slots.Count, emoji);
        contexts.game.ReplaceMatchModeEmojiStorage([.. slots, emoji]);
    }
}

/// <summary>A full row is traded for seconds or moves.</summary>
public sealed class MatchModeConsumeEmojisSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MatchModeEmojiStorage);

    /// <summary>
    /// The test is for an exact length, so it relies on the row growing by one at a time.
    /// </summary>
    protected override bool Filter(GameEntity entity) =>
        entity.hasMatchModeEmojiStorage && entity.matchModeEmojiStorage.Value.Count == contexts.config.matchMode.MatchSlotCount;

    protected override void Execute(List<GameEntity> entities)
    {
        if (MatchKind.Running is not { } match) return;
        var (game, variant) = (contexts.game, contexts.config.matchMode.Variant);
        var reward = game.matchModeEmojiStorage.Value.Distinct().Count() == 1 ? variant.SameReward : variant.MixedReward;
        // Emptying the row triggers this system again, but a count of 0 doesn't pass the filter
        // while MatchSlotCount is above 0.
        game.ReplaceMatchModeEmojiStorage([]);
        game.ReplaceMatchModeMovesOrSecondsLeft(MatchModeService.Left + reward);
        game.CreateEntity().AddMatchModeMovesOrSecondsDelta(reward);
        match.Tally.EmojiMatchCount++;
    }
}

/// <summary>Every block that leaves counts towards the next rank. Several ranks at once have one popup.</summary>
public sealed class MatchModeRankProgressIncreaseSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) => entity.hasEndlessLayer;

    protected override void Execute(List<GameEntity> blocks)
    {
        if (MatchKind.Running is not { } match) return;
        var (game, needed) = (contexts.game, contexts.config.matchMode.RankUpRequirement);
        var total = (int)game.matchModeRankProgress.Value + blocks.Count;
        // With 20 needed, a total of 45 gives two ranks and leaves 5 towards the next. A
        // requirement of 0 would divide by zero, so it gives no ranks and the total just grows.
        var (gained, progress) = needed == 0 ? (0, total) : Math.DivRem(total, needed);
        game.ReplaceMatchModeRankProgress((uint)progress);
        if (gained == 0) return;

        game.ReplaceMatchModeRankStorage(MatchModeService.Rank + gained);
        MatchModeService.SaveNewRankRecord();
        PopupQueue.Add(MatchPopups.RankUp, () => game.CreateGamePopup(MatchPopups.RankUp)).isCleanUpWithLevel = true;
        Tracking.Instance.TrackMatchModeRankIncrease(match.Tally);
    }
}
