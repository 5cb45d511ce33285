using Dravik.Engine.Tweening;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

// The draw: a light jumps from skin to skin and comes to rest on the next one in order. The player pays when it is won,
// so leaving early costs nothing.
public sealed partial class SkinPageView
{
    const float DrawDuration = 3;
    const int DrawSteps = 10;

    Tween? draw;
    SkinSelectionBase? lit;

    public void StopDraw()
    {
        draw?.Kill();
        EndDraw();
    }

    void Draw(UiButtonBase button)
    {
        var locked = SkinService.GetLockedSkins(Type, SkinUnlockType.Money);
        if (locked is not [var winner, ..])
        {
            UpdateButtons();
            return;
        }
        var (last, price) = (CellOf(winner), Cost);
        var cells = locked.Select(CellOf).ToList();
        cells.Shuffle();
        screen.InputBlock.SetActive(true);
        draw = Tweens.Run(0, DrawSteps + 0.9f, cells.Count > 1 ? DrawDuration : 0, place => Light((int)place == DrawSteps ? last : cells.GetAtIndexWrapped((int)place)))
            .Unscaled().Target(this).OnComplete(() =>
            {
                EndDraw();
                Buy(last, price);
            });
    }

    void Buy(SkinSelectionBase cell, int price)
    {
        if (!CurrencyService.TryTakeGoldCurrency(price)) return;
        SkinService.Win(cell.LinkedEntity);
        cell.ApplySkin();
        Tracking.Instance.TrackCurrencySpend("unlock_skin_random", price, CurrencyService.GetGoldCurrencyBalance(), cell.SkinId);
    }

    void EndDraw()
    {
        Light(null);
        if (screen is { InputBlock.IsAlive: true }) screen.InputBlock.SetActive(false);
    }

    void Light(SkinSelectionBase? cell)
    {
        if (lit == cell) return;
        if (lit is { IsAlive: true }) lit.UnlockBorderActive = false;
        lit = cell;
        if (cell != null) cell.UnlockBorderActive = true;
    }

    SkinSelectionBase CellOf(GameEntity skin) => Cells.First(cell => cell.SkinId == skin.skinId.Value);
}
