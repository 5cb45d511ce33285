using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.Rewards;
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
    OwedReward? earned;

    public void UnlockRandomSkin(SkinUnlockType way)
    {
        StopDraw();
        var locked = Locked(way);
        if (locked is not [var winner, ..])
        {
            CheckButtonState();
            return;
        }

        if (way != SkinUnlockType.Money) earned = Owe(winner.skinId.Value);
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
        draw = Tweens
            .Run(0, DrawSteps + 0.9f, cells.Count > 1 ? DrawDuration : 0, place =>
                Light((int)place == DrawSteps ? last : cells.GetAtIndexWrapped((int)place)))
            .Unscaled().Target(this).OnComplete(() =>
            {
                // A new rank may have brought the skin in the meantime.
                if (earned == null && Locked(way).Contains(winner) && UnlockRandomMoneyButton!.TryPay("unlock_skin_random", last.SkinId))
                    earned = Owe(last.SkinId);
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
        if (earned?.Pay() == true && earned.Reward is SkinReward won)
            SkinService.Select(contexts.game.GetEntityWithSkinId(won.SkinId)!, SkinSelectionMethod.Manual);
        earned = null;
    }

    OwedReward Owe(string skin) => RewardService.Owe(new SkinReward(skin, contexts.config.skin.AdReward) { IsSeen = true }, new("unlock_skin_random", skin));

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
