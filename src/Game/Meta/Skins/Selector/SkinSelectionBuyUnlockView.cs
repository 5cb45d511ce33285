/*
 * Sells a skin for a price of its own, read from the skin's unlock order. Refresh writes the price
 * and dims it while the gold balance is below it, and runs again at each balance change. A click
 * on the locked skin reaches Unlock, which takes the coins first and then wins the skin and puts
 * it on.
 */
using Dravik.App.UserData;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Has a price of its own.</summary>
public sealed class SkinSelectionBuyUnlockView : SkinSelectionBase
{
    const float TooDear = 0.5f;

    public UiLabel CostLabel;
    public CanvasGroup Price;

    protected override Color LockedLook => Config.SkinProgressUnlockableIcon;

    int Cost => LinkedEntity.skinUnlockOrder.Value;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
    }

    public override void Unlink()
    {
        // Taken off before base.Unlink, because the handler refreshes from LinkedEntity.
        BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;
        base.Unlink();
    }

    protected override void Refresh()
    {
        base.Refresh();
        CostLabel.Localize(texts => texts.Grouped(Cost));
        Price.Alpha = CurrencyService.GetGoldCurrencyBalance() >= Cost ? 1 : TooDear;
    }

    protected override void Unlock()
    {
        if (!CurrencyService.TrySpend(Cost, "unlock_skin_specific", SkinId))
        {
            base.Unlock();
            return;
        }
        SkinService.Win(LinkedEntity);
        ApplySkin();
    }

    void OnBalanceChanged(string currency, int balance) => Refresh();
}
