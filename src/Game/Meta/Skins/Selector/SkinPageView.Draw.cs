using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

// The draw: a light jumps from skin to skin and comes to rest on the next one in order. Leaving early costs nothing:
// coins are taken only at the end, and a video that was watched brings its skin all the same.
public sealed partial class SkinPageView
{
    const float DrawDuration = 3;
    const int DrawSteps = 10;

    static readonly AdCallParameters skinForVideo = new("skin", "skin_unlock_rewarded_random");

    Tween? draw;
    SkinSelectionBase? lit;
    int jumps;

    /// <summary>The skin that the running draw has been paid for.</summary>
    GameEntity? earned;

    public void UnlockRandomSkin(SkinUnlockType way)
    {
        StopDraw();
        var locked = Locked(way);
        if (locked is not [var winner, ..])
        {
            CheckButtonState();
            return;
        }

        if (way != SkinUnlockType.Money) earned = winner;
        if (!IsActiveAndEnabled)
        {
            StopDraw();
            return;
        }

        var (last, cells) = (Cells[winner], locked.Select(skin => Cells[skin]).ToList());
        cells.Shuffle();
        jumps = 0;
        List.FocusOnItem((RectTransform)last.Transform.Parent!);
        screen.InputBlock.SetActive(true);
        draw = Tweens.Run(0, DrawSteps + 0.9f, cells.Count > 1 ? DrawDuration : 0, place => Light((int)place == DrawSteps ? last : cells.GetAtIndexWrapped((int)place)))
            .Unscaled().Target(this).OnComplete(() =>
            {
                if (earned == null && !winner.isSkinUnlocked && UnlockRandomMoneyButton!.TryPay("unlock_skin_random", last.SkinId)) earned = winner;
                EndDraw();
            });
    }

    void StopDraw()
    {
        draw?.Kill();
        EndDraw();
    }

    void DrawForCoins(UiButtonBase button) => UnlockRandomSkin(SkinUnlockType.Money);

    void DrawForVideo(UiButtonBase button) => button.ShowRewardedVideo(skinForVideo, () => UnlockRandomSkin(SkinUnlockType.RewardedRandom));

    void EndDraw()
    {
        Light(null);
        if (screen is { InputBlock.IsAlive: true }) screen.InputBlock.SetActive(false);
        if (earned is { isEnabled: true } skin)
        {
            SkinService.Win(skin);
            SkinService.Select(skin, SkinSelectionMethod.Manual);
        }
        earned = null;
    }

    void Light(SkinSelectionBase? cell)
    {
        if (lit == cell) return;
        if (lit is { IsAlive: true }) lit.UnlockBorderActive = false;
        lit = cell;
        if (cell == null) return;
        cell.UnlockBorderActive = true;
        CommonSounds.Step(jumps++);
    }
}
