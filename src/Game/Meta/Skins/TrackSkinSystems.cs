/*
 * Sends skin unlocks and changes of the worn skin to analytics. The selection system keeps the
 * last reported id of each type in a SkinPreviousSelected entity and sends only what differs from
 * it. It compares at the start, after selections whose method isn't Manual, and on a
 * SkinChangedTrackRequest, which is how manual choices get reported.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.Skins;

/// <summary>Reports every skin won after the start.</summary>
public sealed class TrackSkinUnlockedSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.SkinUnlocked);

    protected override bool Filter(GameEntity entity) => entity is { isSkinUnlocked: true, isSkinInitializing: false, hasSkinId: true };

    protected override void Execute(List<GameEntity> skins)
    {
        foreach (var skin in skins) Tracking.Instance.TrackSkinUnlocked(skin);
    }
}

/// <summary>
/// Reports what the player wears now, if it is something else than last time. Skins that are tried on in the skin screen
/// count when it closes.
/// </summary>
public sealed class TrackSkinSelectedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    readonly Group<GameEntity> selections = contexts.game.GetGroup(GameMatcher.SkinSelected);

    public void Initialize() => Report();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.SkinChangedTrackRequest, GameMatcher.SkinSelected);

    protected override void Execute(List<GameEntity> entities)
    {
        // One matching entity is enough to compare all types. Trying on B and going back to A
        // before the request sends nothing, as A is still the id last reported.
        if (entities.Exists(entity =>
            entity.isSkinChangedTrackRequest || entity is { hasSkinSelected: true, skinSelected.Method: not SkinSelectionMethod.Manual }))
            Report();
        foreach (var request in entities.Where(entity => entity.isSkinChangedTrackRequest)) request.Close();
    }

    void Report()
    {
        foreach (var selection in selections.ToArray())
        {
            // A forced skin's id goes before the selected one, though the method sent is still the
            // selection's.
            var (type, id) = (selection.skinSelected.Type, selection.hasSkinForced ? selection.skinForced.Id : selection.skinSelected.Id);
            // Null until the type is first reported; the id then counts as changed, and the record
            // is created below.
            var reported = contexts.game.GetEntityWithSkinPreviousSelected(type);
            if (reported?.skinPreviousSelected.Id == id) continue;
            (reported ?? contexts.game.CreateEntity()).ReplaceSkinPreviousSelected(type, id);
            Tracking.Instance.TrackSkinSelected(type, id, selection.skinSelected.Method);
        }
    }
}
