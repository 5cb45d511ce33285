/*
 * Shows one reward of the track and handles the click on it. Setup ties the button to a reward
 * entity; after that LateUpdate compares the entity with what is on display in each frame and
 * redraws only the differences. Present draws what the reward is, Wear draws its state, and
 * Present clears the remembered state so that Wear follows it. A click either collects the reward,
 * directly or by way of a video, or explains why that isn't possible.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Meta.BattlePass.Track;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>A reward on the track. A free one is claimed by a click, a premium one after a video; the others say why they can't be.</summary>
public sealed class BattlePassRewardButtonView : Component, ILateUpdated
{
    const float FlashTime = 0.1f, FlashDepth = 0.3f, CaptionRoom = 36;

    BattlePassEntity? reward;
    BattlePassConfig config;
    Tooltip notice;
    /// <summary>
    /// The state now drawn; null forces Wear to run on the next update.
    /// </summary>
    RewardState? shown;
    /// <summary>
    /// The reward now drawn, which can be a settled replacement for the configured one.
    /// </summary>
    BattlePassRewardConfiguration? prize;
    Tween? flash;

    /// <summary>Seconds until the finger shows.</summary>
    float fingerDelay;

    public RewardCell Cell;
    public UiLabel Caption;
    public UiImage Shine;
    public UiAnimation Pulse;
    public UiImage TutorialFinger;

    public void Setup(BattlePassEntity pass, BattlePassEntity reward, Tooltip notice)
    {
        config = pass.Config;
        this.reward = reward;
        this.notice = notice;
        SceneObject.Name = $"{reward.battlePassType.Value}Reward{reward.battlePassRewardLevel.Value + 1}";
        Present(reward.battlePassRewardData.Value);
        // Setup can run again on the same button, and without this a click would claim twice.
        Cell.RemoveAllClickListeners();
        Cell.AddClickListener(Claim);
        LateUpdate();
    }

    public void LateUpdate()
    {
        if (reward is not { isEnabled: true }) return;
        var state = reward.battlePassRewardState.Value;
        // A claimed reward is no longer settled: its skin is unlocked by then, so the cell would
        // turn into the fallback coins. Records compare by value, so an equal replacement causes
        // no redraw.
        if (state != RewardState.Claimed && BattlePassService.Instance.Settle(reward.battlePassRewardData.Value) is var due && due != prize) Present(due);
        if (shown != state) Wear(state);
        Pulse.Toggle(shown == RewardState.Claimable);

        if (reward.hasBattlePassTutorialTargetDelay)
        {
            // Takes the delay over from the entity and removes it there, so that it is counted
            // down once and not restarted in each frame.
            fingerDelay = reward.battlePassTutorialTargetDelay.Value;
            reward.RemoveBattlePassTutorialTargetDelay();
        }
        fingerDelay -= Clock.UnscaledDeltaTime;
        TutorialFinger.SceneObject.SetActive(reward.isBattlePassTutorialTarget && fingerDelay <= 0);
    }

    void Present(BattlePassRewardConfiguration? due)
    {
        (prize, shown) = (due, null);
        var data = BattlePassService.Instance.GetInitializeRewardData(due);
        // A plain static text is treated as an amount and drawn in the cell, with a smaller icon
        // and an empty caption. Any other text leaves amount null, becomes the caption and gets 36
        // units of room below the picture.
        var amount = (data.NameText as StaticText0)?.Text;
        Cell.Show(data.Sprite, amount);
        Cell.Icon.Rect.Size(amount == null ? 144 : 112, amount == null ? 144 : 112);
        Cell.Prize.Rect.SetBottom(amount == null ? CaptionRoom : 0);
        Caption.SetText(amount == null ? data.NameText : StaticText0.Empty);
    }

    void Wear(RewardState state)
    {
        // Mind the names: a claimable reward wears the Unlocked colours, and a claimed one the
        // Claimable colours.
        var colors = reward!.IsPremiumReward ? config.BattlePassRewardLevelColorsPremium : config.BattlePassRewardLevelColorsFree;
        // A flash still running would write its darkened old colour over the new one.
        flash?.Kill();
        shown = state;
        (Cell.State, Cell.Plate.Color, Caption.Tint) = state switch
        {
            RewardState.Claimable => (RewardCellState.Ready, colors.UnlockedBackgroundColor, colors.UnlockedTextColor),
            RewardState.Claimed => (RewardCellState.Claimed, colors.ClaimableBackgroundColor, colors.ClaimableTextColor),
            _ => (RewardCellState.Locked, colors.LockedBackgroundColor, colors.LockedTextColor),
        };
        Cell.Amount.Tint = Caption.Tint;
        Caption.SceneObject.SetActive(state != RewardState.Claimed);
        Shine.SceneObject.SetActive(state == RewardState.Claimable);
    }

    void Claim(UiButtonBase button)
    {
        // The reward is held in a local, and so is the position below, because Collect may run
        // only after a video. By then the field could point to another reward.
        if (reward is not { isEnabled: true } asked) return;
        Flash();
        var (state, position) = (asked.battlePassRewardState.Value, Cell.Icon.Transform.Position.AsVector2());
        if (state != RewardState.Claimable)
        {
            CommonSounds.Refusal();
            var reason = state == RewardState.Claimed ? config.Theme.AlreadyClaimedKey : config.Theme.EarnMoreTokensKey;
            notice.Show(Rect, Contexts.sharedInstance.app.localization.value[reason]);
        }
        else if (asked.IsPremiumReward)
            button.ShowRewardedVideo(new("battlepass", config.TrackName(isPremium: true), $"level_{asked.battlePassRewardLevel.Value + 1}"), Collect);
        else Collect();

        // The callback of the video for premium rewards, and called at once for free ones.
        void Collect() => BattlePassService.Instance.Collect(asked, position);
    }

    void Flash()
    {
        // Completes the old flash instead of killing it: its two yoyo loops end at depth 0, which
        // restores the plate. Otherwise a quick second click would read the darkened colour as the
        // base and leave the plate darker.
        flash?.Complete();
        var color = Cell.Plate.Color;
        flash = Tweens.Run(0, FlashDepth, FlashTime, depth => Cell.Plate.Color = Color.Lerp(color, Color.Black, depth))
            .Loops(2, LoopType.Yoyo).Unscaled().Target(this);
    }
}
