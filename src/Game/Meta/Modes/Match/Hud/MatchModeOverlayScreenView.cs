/*
 * The overlay listens to the game's components and lets the view lag behind them. When a full row
 * brings a reward, the amount waits in pendingReward, and as long as it is set, changes of the
 * storage and new emojis aren't shown. FinishRow runs at the end of the last slot's animation: it
 * sends the reward off, clears the field and brings the slots back in line with the storage. When
 * the reward arrives, the counter starts to count up.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.Rank;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Hud;

/// <summary>The slots, the counter and the rank. The rules empty a full row at once; here it stays until it has been seen.</summary>
public sealed class MatchModeOverlayScreenView : GameUiView, IAnyMatchModeMovesOrSecondsLeftListener, IAnyMatchModeLastEmojiIDListener,
    IAnyMatchModeEmojiStorageListener, IAnyMatchModeRankProgressListener, IAnyMatchModeRankStorageListener, IAnyMatchModeMovesOrSecondsDeltaListener
{
    static readonly AudioClip sameRow = new("match/SameRow"), mixedRow = new("match/MixedRow");

    public MatchModeTimeMovesLeftDisplay MovesOrTime;
    public LevelUpBar LevelUpBar;
    public RectTransform SlotRow;
    public Tag Reward;

    Tween? rewardFlight;

    /// <summary>Of the full row that is on show.</summary>
    int? pendingReward;

    public IReadOnlyList<MatchModeEmojiSlotView> Slots { get; private set; } = [];

    MatchModeConfig Config => Contexts.config.matchMode;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyMatchModeMovesOrSecondsLeftListener(this);
        entity.AddAnyMatchModeLastEmojiIDListener(this);
        entity.AddAnyMatchModeEmojiStorageListener(this);
        entity.AddAnyMatchModeRankProgressListener(this);
        entity.AddAnyMatchModeRankStorageListener(this);
        entity.AddAnyMatchModeMovesOrSecondsDeltaListener(this);
        // The number of slots comes from the mode's config, so they are made at linking and start
        // empty.
        Slots = SlotRow.FillWithSlots(_ => null);
        Reward.Show(null);
        LevelUpBar.Show(MatchModeService.Rank, 0);
        MovesOrTime.Show((int)MatchModeService.Left);
    }

    public void OnAnyMatchModeMovesOrSecondsLeft(GameEntity entity, float movesOrSeconds) => MovesOrTime.Show((int)movesOrSeconds);

    /// <summary>
    /// 3 of 12 fills a quarter of the bar. A requirement of 0 shows an empty one, where the
    /// division would give infinity or NaN.
    /// </summary>
    public void OnAnyMatchModeRankProgress(GameEntity entity, uint value) =>
        LevelUpBar.UpdateLevelProgress(Config.RankUpRequirement == 0 ? 0 : (float)value / Config.RankUpRequirement);

    public void OnAnyMatchModeRankStorage(GameEntity entity, int rank) => LevelUpBar.UpdateLevel(rank);

    /// <summary>A booster may have changed what is there.</summary>
    public void OnAnyMatchModeEmojiStorage(GameEntity entity, List<uint> value)
    {
        // The storage may already belong to the next row, and would overwrite the one on show.
        if (pendingReward != null) return;
        // A shorter list leaves the later slots as they are; FinishRow is what empties them.
        for (var slot = 0; slot < value.Count; slot++) Slots[slot].Change(value[slot]);
    }

    public void OnAnyMatchModeLastEmojiID(GameEntity entity, uint slotIndex, uint emojiIndex)
    {
        if (pendingReward != null) return;
        var isLast = slotIndex == Slots.Count - 1;
        // With four slots, index 3 is the last, and slots 0 to 2 must hold the same emoji as the
        // new one. They may still be in flight, as their Emoji is set when it starts.
        var isPerfect = isLast && Slots.SkipLast(1).All(slot => slot.Emoji == emojiIndex);
        Slots[(int)slotIndex].Catch(emojiIndex, isPerfect, isLast ? () => LightRow(isPerfect) : null, isLast ? FinishRow : null);
    }

    public void OnAnyMatchModeMovesOrSecondsDelta(GameEntity entity, int deltaValue)
    {
        // The emoji that fills the row must be reported before this. Once pendingReward is set,
        // OnAnyMatchModeLastEmojiID returns early, and the flight that ends in FinishRow would not
        // start.
        pendingReward = deltaValue;
        MovesOrTime.AwaitReward();
    }

    void LightRow(bool isPerfect)
    {
        foreach (var slot in Slots) slot.Glow(isGold: isPerfect);
        Contexts.audio.CreateGameAudio(isPerfect ? sameRow : mixedRow);
    }

    /// <summary>What was collected meanwhile is there at once.</summary>
    void FinishRow()
    {
        // Without a reported reward the row is cleared all the same, and nothing flies.
        if (pendingReward is { } reward) FlyReward(reward);
        pendingReward = null;
        var stored = Contexts.game.matchModeEmojiStorage.Value;
        foreach (var (index, slot) in Slots.Index())
        {
            // Show comes first because it puts the lights out. With two emojis stored, slots 0 and
            // 1 glow blue and the others are emptied.
            slot.Show(index < stored.Count ? stored[index] : null);
            if (index < stored.Count) slot.Glow(isGold: false);
        }
    }

    void FlyReward(int amount)
    {
        // An earlier flight has to end before the place is read, since its last step puts the tag
        // back. A place read in mid-flight would become the tag's new home.
        rewardFlight?.Complete();
        var (tag, place) = (Reward.Transform, Reward.Rect.AnchoredPosition);
        var texts = Contexts.app.localization.value;
        Reward.Show(Config.IsTimerVariant ? texts.MatchModeRewardSeconds($"{amount}") : texts.MatchModeRewardMoves($"{amount}"));
        tag.LocalScale = Vector3.Zero;
        rewardFlight = Tweens.Sequence().Target(this)
            .Append(tag.ScaleTo(Config.RewardTimeMovesBounceAnimationScaleMultiplier, Config.RewardTimeMovesBounceAnimationInTime).Ease(Ease.OutSine))
            .Append(tag.ScaleTo(1, Config.RewardTimeMovesBounceAnimationOutTime).Ease(Ease.InSine))
            .AppendInterval(Config.RewardTimeMovesMoveAnimationDelay)
            .Append(tag.MoveTo(MovesOrTime.Transform.Position, Config.RewardTimeMovesMoveAnimationTime).Ease(Config.RewardTimeMovesMoveAnimationEase))
            .Join(tag.ScaleTo(0, Config.RewardTimeMovesMoveAnimationTime).Ease(Config.RewardTimeMovesMoveAnimationEase))
            .OnComplete(() =>
            {
                // The tag is hidden before it jumps back to its place, ready for the next reward.
                Reward.Show(null);
                Reward.Rect.AnchoredPosition = place;
                MovesOrTime.CountUp();
            });
    }
}
