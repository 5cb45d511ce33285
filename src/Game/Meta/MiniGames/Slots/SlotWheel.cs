/*
 * Turns one reel by a single angle, which idling, spinning and the final bounce all set through
 * Turn. Setup dresses the faces and brings the angle back to 0, so it has to run before DoSpin,
 * whose path starts from 0 as well. DoSpin then turns the reel, calls onStop and lets it bounce
 * around its rest.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Slots;

/// <summary>A face of a reel.</summary>
public readonly record struct WheelItem(SpriteRenderer RewardSprite, WorldLabel CoinReward);

/// <summary>One reel. At rest its first face is in front.</summary>
public sealed class SlotWheel : Component
{
    public const float CoinSize = 0.15f, CoinHeight = 0.045f;

    /// <summary>
    /// BounceAngle is not the widest swing: the bounce fades as it goes, so 22 gives about 16
    /// degrees at first, then a smaller swing back and another forward, ending at exactly 0.
    /// </summary>
    const float PictureSize = 0.21f, BounceDuration = 0.45f, BounceAngle = 22;

    static readonly AudioClip tick = new("ReelTick");

    public Transform WheelRotationPivot;
    public WheelItem[] Items;
    public Picture CoinRewardSprite;

    float angle;

    /// <summary>Degrees a second.</summary>
    public float IdleRotationSpeed { get; set; } = 10;

    public float SpinDuration { get; set; } = 3;
    /// <summary>
    /// Whole turns only, so that the first face ends in front: 5 make 1800 degrees.
    /// </summary>
    public int TotalSpinRotations { get; set; } = 5;

    public void Setup(MiniGameRewardData[] rewards)
    {
        // A short set repeats: with three prizes, face 3 shows prize 0 again.
        for (var face = 0; face < Items.Length; face++)
        {
            var (prize, (sprite, amount)) = (rewards.GetAtIndexWrapped(face), Items[face]);
            // Only plain coins show a number; their picture is then smaller and raised, to make
            // room for it.
            var hasAmount = prize is { IsSkin: false, IconOverride: null, CoinAmount: > 0 };
            amount.Text = prize.CoinAmount.ToText();
            amount.SceneObject.SetActive(hasAmount);
            sprite.Picture = prize.IconOverride ?? (prize.IsSkin ? prize.SkinIcon : CoinRewardSprite);
            sprite.Transform.LocalScale = new(hasAmount ? CoinSize : PictureSize);
            sprite.Transform.LocalPosition = sprite.Transform.LocalPosition with { Y = hasAmount ? CoinHeight : 0 };
        }
        Turn(0);
    }

    public void Idle(float seconds) => Turn((angle + IdleRotationSpeed * seconds) % 360);

    /// <summary>It still has speed when it is caught, so it swings past its rest and back.</summary>
    public Tween DoSpin(Action onStop) => Tweens.Sequence()
        .Append(Tweens.Run(0, 1, SpinDuration, time =>
            TurnAndTick(TotalSpinRotations * 360 * float.Lerp(Ease.OutQuad.Evaluate(time), time, 0.45f))).Ease(Ease.Linear))
        .AppendCallback(onStop)
        .Append(Tweens.Run(0, 1, BounceDuration, time => Turn(BounceAngle * (1 - time) * (1 - time) * MathF.Sin(3 * MathF.PI * time))).Ease(Ease.Linear));

    void TurnAndTick(float next)
    {
        // Ticks once per half turn, so ten times in five turns. The old angle is needed here,
        // before Turn overwrites it.
        if ((int)(next / 180) != (int)(angle / 180)) Contexts.sharedInstance.audio.CreateGameAudio(tick);
        Turn(next);
    }

    /// <summary>The faces pass downwards.</summary>
    void Turn(float next) => WheelRotationPivot.LocalAngles = new(-(angle = next), 0, 0);
}
