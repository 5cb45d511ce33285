using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.MiniGames.Spins;

namespace Dravik.Meta.MiniGames.Slots;

/// <summary>The slot machine: its reels start and stop one after the other, each with its own prize of the set in front.</summary>
public sealed class SlotMachineController : SpinModel
{
    const float LeverAngle = -115;

    static readonly AudioClip pull = new("SlotLever");

    public SlotWheel[] Wheels;
    public Transform Lever;
    public SpriteRenderer BestPrizeImage;
    public Picture BestPrizeFallbackSprite;

    MiniGameRewardData[] rewards = [];

    /// <summary>Seconds between the starts of two reels.</summary>
    public float WheelDelay { get; set; } = 0.4f;

    /// <summary>For a spin each reel takes its new faces only as it starts to turn.</summary>
    protected override void SetRewards(MiniGameRewardData[] rewards, bool isSpinning)
    {
        this.rewards = rewards;
        var best = rewards.MaxBy(prize => prize.CoinAmount);
        BestPrizeImage.Picture = best.IconOverride ?? (best.IsSkin ? best.SkinIcon : BestPrizeFallbackSprite);
        if (isSpinning) return;
        for (var reel = 0; reel < Wheels.Length; reel++) Dress(reel);
    }

    protected override void Idle(float seconds)
    {
        foreach (var reel in Wheels) reel.Idle(seconds);
    }

    protected override Tween StartSpinning()
    {
        Play(pull);
        var spin = Tweens.Sequence()
            .Append(Tweens.Run(0, LeverAngle, WheelDelay, Pull).Ease(Ease.InQuad))
            .Append(Tweens.Run(LeverAngle, 0, 0.6f, Pull).Ease(Ease.OutBack));
        foreach (var (index, reel) in Wheels.Index())
        {
            var (start, stop) = (WheelDelay * (index + 1), new AudioClip($"ReelStop{index + 1}"));
            spin.InsertCallback(start, () => Dress(index)).Insert(start, reel.DoSpin(onStop: () =>
            {
                Play(stop);
                MiniGamesService.Rumble();
            }));
        }
        return spin;
    }

    void Pull(float angle) => Lever.LocalAngles = new(angle, 0, 0);

    void Dress(int reel) => Wheels[reel].Setup(MiniGamesService.Rotate(rewards, reel));
}
