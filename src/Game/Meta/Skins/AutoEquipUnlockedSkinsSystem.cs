/*
 * Selects the last skin of a newly unlocked batch, at once or after the delay on its entity, or
 * only clears the seen mark of the batch when AutoEquipSkins is off.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Skins;

/// <summary>Puts a skin on as soon as it is won, or marks it as new.</summary>
public sealed class AutoEquipUnlockedSkinsSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    bool isStarted;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.SkinUnlocked);

    protected override bool Filter(GameEntity entity) => entity is { isSkinUnlocked: true, hasSkinId: true };

    protected override void Execute(List<GameEntity> skins)
    {
        // What the player has from before is no news.
        if (!isStarted)
        {
            isStarted = true;
            return;
        }
        if (!contexts.config.skin.AutoEquipSkins)
        {
            foreach (var skin in skins) skin.isSkinSeen = false;
            return;
        }
        var last = skins[^1];
        if (last.hasSkinAutoSelectDelay)
        {
            var delay = last.skinAutoSelectDelay.Value;
            // Removed once it is read, so the delay counts for this unlock only.
            last.RemoveSkinAutoSelectDelay();
            Tweens.After(delay, () => Select(last)).Unscaled().Id(this);
        }
        else Select(last);
    }

    /// <summary>
    /// Stops a selection that is still waiting, which carries this system as its id.
    /// </summary>
    public void TearDown() => Tweens.Kill(this);

    static void Select(GameEntity skin)
    {
        // The entity may have been destroyed during the delay, and then nothing is selected.
        if (skin.isEnabled) SkinService.Select(skin, SkinSelectionMethod.Automatic);
    }
}
