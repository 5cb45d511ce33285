using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Meta.MiniGames.Spins;

namespace Dravik.Meta.MiniGames.Wheel;

/// <summary>The wheel: its segments follow each other clockwise, and a spin ends with the first one under the pointer.</summary>
public sealed class WheelSpinController : SpinModel
{
    /// <summary>The share of a segment, at each of its edges, in which a peg bends the pointer. The wheel never stops there.</summary>
    const float PegReach = 0.16f;

    const float MostBend = 28, SpringBack = 260, ShortestTick = 0.045f;

    static readonly AudioClip tick = new("WheelTick");

    public Transform WheelRotationPivot;
    public Transform PointerTransform;
    public Blueprint WheelSpinItemAsset;
    public Color[] WheelItemColors;

    readonly List<WheelSpinItem> items = [];
    float angle, bend;
    double lastTick;

    public int SpinLaps { get; set; } = 5;
    public float SpinDuration { get; set; } = 3;
    public Ease SpinEase { get; set; } = Ease.OutSine;

    /// <summary>Degrees a second.</summary>
    public float IdleRotationSpeed { get; set; } = 20;

    float SegmentAngle => 360f / items.Count;

    protected override void SetRewards(MiniGameRewardData[] rewards, bool isSpinning)
    {
        while (items.Count > rewards.Length && items.TryPop(out var spare)) spare.SceneObject.Destroy();
        while (items.Count < rewards.Length) items.Add(WheelSpinItemAsset.Instantiate(WheelRotationPivot).Get<WheelSpinItem>()!);
        var firstColor = RandomService.View.Int(WheelItemColors.Length);
        for (var i = 0; i < items.Count; i++) items[i].Setup(rewards[i], i * SegmentAngle, SegmentAngle, WheelItemColors.GetAtIndexWrapped(firstColor + i));
    }

    protected override void Idle(float seconds)
    {
        if (items.Count > 0) Turn((angle - IdleRotationSpeed * seconds) % 360);
    }

    protected override Tween StartSpinning()
    {
        var rest = SegmentAngle * RandomService.View.Float(PegReach, 1 - PegReach);
        return Tweens.Sequence()
            .Append(Tweens.Run(rest + SpinLaps * 360, rest, SpinDuration, TurnAndTick).Ease(SpinEase))
            .AppendCallback(MiniGamesService.Rumble)
            .Append(PointerTransform.PunchScale(new(0.1f), 0.2f))
            .Join(Tweens.To(() => bend, Bend, 0, 0.1f))
            .AppendCallback(() => items[0].SetWon(true));
    }

    void TurnAndTick(float next)
    {
        if (MathF.Floor(next / SegmentAngle) != MathF.Floor(angle / SegmentAngle) && Clock.UnscaledTime >= lastTick + ShortestTick)
        {
            (lastTick, bend) = (Clock.UnscaledTime, MostBend);
            Play(tick);
        }
        Turn(next);
    }

    /// <summary>The peg that comes pushes the pointer aside, until it slips off and springs back.</summary>
    void Turn(float next)
    {
        angle = next;
        WheelRotationPivot.LocalAngles = new(0, 0, angle);
        var toPeg = angle / SegmentAngle - MathF.Floor(angle / SegmentAngle);
        Bend(Math.Max(Math.Max(0, bend - SpringBack * Clock.DeltaTime), MostBend * (1 - toPeg / PegReach)));
    }

    void Bend(float degrees) => PointerTransform.LocalAngles = new(0, 0, bend = degrees);
}
