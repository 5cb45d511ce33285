/*
 * Makes the calendar's days, stores their claims and keeps the boxes in step with both. The day
 * entities hold the claims, while a box in the level only carries the number of its day. The first
 * system loads the claims at the start and writes changes back in Cleanup. The other two replace a
 * lost box and refresh the rest when the date changes, and the service decides anew which can be
 * opened.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;

namespace Dravik.Meta.Events.Winter;

public sealed class WinterEventFeature : Feature
{
    public WinterEventFeature(Contexts contexts)
    {
        Add(new WinterEventUserDataSystem(contexts));
        Add(new ReturnWinterBoxSystem(contexts));
        Add(new WinterMidnightSystem(contexts));
    }
}

/// <summary>Makes the days and the calendar's challenge, and stores what was claimed.</summary>
public sealed class WinterEventUserDataSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem, ICleanupSystem
{
    static Stored<int> LastClaimedDay => new(LevelService.GetUserDataKey("WinterEvent.LastClaimedDay"), -1);

    public void Initialize()
    {
        // With the event off there are no day entities, so CanBeOpened is false for every day.
        if (!contexts.config.dravik.WinterEventEnabled) return;
        for (var day = 1; day <= WinterEventService.Days; day++)
        {
            var entity = contexts.game.CreateEntity();
            entity.AddWinterEventDay(day);
            // A claim is a value that exists: Execute writes 1 or null.
            entity.isWinterRewardClaimed = Claim(day).Exists;
        }
        // The default of -1 stays out of the context, so DrawSkin sees no earlier try.
        if (LastClaimedDay.Value > 0) contexts.game.ReplaceLastClaimedWinterDay(LastClaimedDay.Value);

        var challenge = contexts.game.CreateEntity();
        challenge.AddChallengeLevel(SpecialLevels.WinterEvent, ChallengeDifficulty.Event);
        challenge.AddChallengeType(ChallengeType.WinterEvent);
        challenge.AddChallengeState(ChallengeState.Unavailable);
        challenge.AddChallengeScore(0);
        challenge.AddChallengeCosts(0);
        challenge.AddChallengeReward(0);
        challenge.AddChallengeUnlockLevel(int.MaxValue);
        Log.Info("winter event initialized");
    }

    /// <summary>After the views, for a box is claimed and its gift owed as its popup shows.</summary>
    public void Cleanup() => Execute();

    /// <summary>
    /// Removal counts too, so that a claim taken back by the debug options is also stored.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.WinterRewardClaimed.AddedOrRemoved());

    protected override bool Filter(GameEntity entity) => entity.hasWinterEventDay;

    protected override void Execute(List<GameEntity> days)
    {
        foreach (var day in days) Claim(day.winterEventDay.Value).Value = day.isWinterRewardClaimed ? 1 : null;
        // A new last day alone doesn't trigger this system; it is written along with a changed
        // claim.
        if (contexts.game.hasLastClaimedWinterDay) LastClaimedDay.Value = contexts.game.lastClaimedWinterDay.Value;
    }

    static Stored<int?> Claim(int day) => new(LevelService.GetUserDataKey(FormattableString.Invariant($"WinterEvent.Day{day}.Claimed")));
}

/// <summary>A box that has had its turn leaves no gap in the tree.</summary>
public sealed class ReturnWinterBoxSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Lost);

    protected override bool Filter(GameEntity entity) => entity is { hasAssignedWinterDay: true, isDestroyed: false };

    /// <summary>
    /// Once the day is claimed CanBeOpened is false, so the new box hangs there without opening to
    /// a tap.
    /// </summary>
    protected override void ExecuteForEach(GameEntity box) => WinterEventLevel.CreateGiftBox(box.assignedWinterDay.Value);
}

/// <summary>The boxes follow the date, also while the player looks at them.</summary>
public sealed class WinterMidnightSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>
    /// A box on offer or on its way out is left alone when the date changes.
    /// </summary>
    readonly Group<GameEntity> boxes = contexts.game.GetGroup(GameMatcher.AssignedWinterDay.NoneOf(GameMatcher.GiftBoxToCollect, GameMatcher.Lost));
    DateOnly date;

    public void Execute()
    {
        // The field starts at the default date, so the first run in a level refreshes the boxes as
        // well.
        if (!contexts.game.isWinterEvent || date == WinterEventService.Date) return;
        date = WinterEventService.Date;
        // The loop runs over a copy, because it replaces the very component that the group
        // matches.
        foreach (var box in boxes.ToArray())
        {
            box.isTapToCollect = WinterEventService.CanBeOpened(box.assignedWinterDay.Value);
            // The value stays the same; replacing it raises the component's event, so its
            // listeners can react to the new date.
            box.ReplaceAssignedWinterDay(box.assignedWinterDay.Value);
        }
    }
}
