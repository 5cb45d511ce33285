/*
 * Shows how many levels a skin still locked behind them has got and needs. Refresh writes both
 * numbers, the needed one from the skin's unlock order, and a change of the current level runs it
 * again. It only displays: a click on the locked skin falls to the base class's refusal.
 */
using Dravik.Levels.Flow;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Opens with the levels that the player has won.</summary>
public class SkinSelectionLevelUnlockView : SkinSelectionBase, IAnyCurrentLevelListener
{
    public UiLabel LevelText;

    protected virtual int Completed => LevelService.GetCompleteNormalLevelCount();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyCurrentLevelListener(this);
    }

    public override void Unlink()
    {
        if (LinkedEntity is { isEnabled: true } entity) entity.RemoveAnyCurrentLevelListener(this);
        base.Unlink();
    }

    public void OnAnyCurrentLevel(GameEntity entity, int value) => Refresh();

    protected override void Refresh()
    {
        base.Refresh();
        // The count isn't capped: 12 completed levels for a skin that needs 10 are passed on as 12
        // and 10.
        var (complete, total) = (Completed, LinkedEntity.skinUnlockOrder.Value);
        LevelText.Localize(texts => texts.SkinSelectorSkinButtonLevelLock(
            complete.ToText(), total.ToText()));
    }
}

/// <summary>Counts how far the player is on the main track, however they got there.</summary>
public sealed class CustomSkinSelectionLevelUnlockView : SkinSelectionLevelUnlockView
{
    protected override int Completed => LevelService.FurthestLevel;
}
