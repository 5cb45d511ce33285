/*
 * Shows the prizes as a column of slots and plays the climb of a strike. Reveal builds the slots
 * from the bottom up and must come before Climb, which needs them to place the pointer and to pay.
 * Lower resets pointer, rail and lights for the next aim but leaves the slots. Heights are counted
 * in slots, and Pitch turns them into distance.
 */
using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>A slot for each prize, one above the other. The pointer climbs beside them, and each that it reaches is paid.</summary>
public sealed class HammerTower : Component
{
    public const float Height = 0.64f;

    /// <summary>With more slots than these each one shrinks.</summary>
    public const int RoomySlots = 4;

    const float Step = 0.2f, ClimbDuration = 1.5f;

    static readonly AudioClip ring = new("HammerBell");

    public Blueprint SlotAsset;
    public Transform RewardPointer;

    /// <summary>The light in the pointer's rail, one unit high.</summary>
    public Transform Fill;
    public Transform Bell;
    public ParticleEmitter BellSparks;
    public FairLights Lights;

    readonly List<HammerGameRewardItemView> slots = [];
    Tween? reveal;

    /// <summary>
    /// The height of one slot: 0.16 for four, 0.08 for eight. The 1 avoids a division by zero
    /// before any prize is shown.
    /// </summary>
    float Pitch => Height / Math.Max(1, slots.Count);

    public void Reveal(MiniGameRewardData[] prizes)
    {
        // The old sequence still holds callbacks to the old slots, so it is stopped before they
        // are destroyed.
        reveal?.Kill();
        while (slots.TryPop(out var old)) old.SceneObject.Destroy();
        // All are added before the loop, because place and scale depend on the final count. With
        // eight slots the first is centred at 0.04 and each has scale 0.5.
        slots.AddRange(prizes.Select(_ => SlotAsset.Instantiate(Transform).Get<HammerGameRewardItemView>()!));

        var sequence = Tweens.Sequence().Target(this);
        foreach (var (index, slot) in slots.Index())
        {
            slot.Setup(prizes[index]);
            (slot.Transform.LocalPosition, slot.Transform.LocalScale) = (new(0, (index + 0.5f) * Pitch, 0), new(Math.Min(1, (float)RoomySlots / slots.Count)));
            slot.SceneObject.SetActive(false);
            sequence.AppendInterval(Step).AppendCallback(slot.Appear);
        }

        reveal = sequence;
    }

    public void Lower()
    {
        Lights.IsExcited = false;
        RewardPointer.LocalScale = Vector3.Zero;
        Point(0);
        Light(0, won: 0);
    }

    /// <param name="height">In slots.</param>
    /// <param name="owed">What the slots that it reaches pay.</param>
    public Sequence Climb(float height, OwedReward?[] owed)
    {
        // Slots that are still to appear are finished first, as they may be paid now.
        reveal?.Complete();
        var climb = Tweens.Sequence()
            .Append(Tweens.Run(0, height, ClimbDuration, Point).Ease(Ease.OutQuint))
            .Join(RewardPointer.ScaleTo(1, 0.5f).Ease(Ease.OutBounce))
            .Join(Tweens.Run(0, height, ClimbDuration, reached => Light(reached, owed.Length)).Ease(Ease.OutSine))
            .Append(RewardPointer.PunchScale(new(0.2f), 0.3f, vibrato: 0, elasticity: 0));
        // The bell rings only if each slot is won, at 1.2 seconds, when the pointer has slowed
        // down close to its goal.
        if (owed.Length == slots.Count) climb.InsertCallback(ClimbDuration * 0.8f, Ring);
        // Zip ends with the shorter list, so slots above the reached ones aren't paid. The first
        // pays 2 seconds into the climb: 1.5 + 0.3 + 0.2.
        foreach (var (slot, debt) in slots.Zip(owed)) climb.AppendInterval(Step).AppendCallback(() => slot.Collect(debt));
        return climb;
    }

    void Point(float height) => RewardPointer.LocalPosition = RewardPointer.LocalPosition with { Y = height * Pitch };

    void Light(float reached, int won)
    {
        Fill.LocalScale = new(1, reached * Pitch, 1);
        Fill.SceneObject.SetActive(reached > 0);
        // Runs at each step of the tween, so a slot is claimed repeatedly. won must not exceed the
        // slot count. The whole-number division keeps notes from 0 to 3 in a taller column: of
        // eight slots, i = 5 gives 20 / 8 = 2.
        for (var i = 0; i < won && i <= reached; i++) slots[i].Claim(note: i * RoomySlots / slots.Count);
    }

    void Ring()
    {
        Lights.IsExcited = true;
        Contexts.sharedInstance.audio.CreateGameAudio(ring);
        Bell.PunchRotation(new(0, 0, 28), 1.2f, vibrato: 7);
        BellSparks.Play();
    }
}
