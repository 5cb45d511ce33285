using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Modes.Match;

// How the views move. Times are seconds.
public sealed partial class MatchModeConfig
{
    // A block changes its emoji: it is pinched, comes back and jiggles.
    public required Ease BlockAnimPinchEase { get; init; }
    [Range(-1, 10.0)] public required float BlockAnimPinchSizeOffset { get; init; }
    [Range(0, 10.0)] public required float BlockAnimPinchDuration { get; init; }
    public required Ease BlockAnimJiggleReturn { get; init; }
    [Range(0, 10.0)] public required float BlockAnimReturnDuration { get; init; }
    [Range(-1, 10.0)] public required float BlockAnimJiggleOffset { get; init; }
    [Range(0, 10.0)] public required float BlockAnimJiggleDuration { get; init; }
    [Range(0, 100)] public required int BlockAnimJiggleVibrato { get; init; }
    [Range(0, 10.0)] public required float BlockAnimJiggleElasticity { get; init; }

    // An emoji leaves its block, flies to a slot and makes it bounce.
    [Range(0, 10.0)] public required float BlockEmojiFadeAnimationTime { get; init; }
    [Range(0, 10.0)] public required float MatchSlotEmojiMoveAnimationTime { get; init; }
    public required Ease MatchSlotEmojiMoveAnimationEase { get; init; }
    [Range(0, 10.0)] public required float MatchSlotEmojiBounceAnimationScaleMultiplier { get; init; }
    [Range(0, 10.0)] public required float MatchSlotEmojiBounceAnimationInTime { get; init; }
    [Range(0, 10.0)] public required float MatchSlotEmojiBounceAnimationOutTime { get; init; }

    // A row's reward pops up and flies to the counter.
    [Range(0, 10.0)] public required float RewardTimeMovesBounceAnimationScaleMultiplier { get; init; }
    [Range(0, 10.0)] public required float RewardTimeMovesBounceAnimationInTime { get; init; }
    [Range(0, 10.0)] public required float RewardTimeMovesBounceAnimationOutTime { get; init; }
    [Range(0, 10.0)] public required float RewardTimeMovesMoveAnimationDelay { get; init; }
    [Range(0, 10.0)] public required float RewardTimeMovesMoveAnimationTime { get; init; }
    public required Ease RewardTimeMovesMoveAnimationEase { get; init; }

    // The counter swells while it counts up, and pulses near the end.
    [Range(0, 10.0)] public required float TimeMovesLeftAnimationScaleMultiplier { get; init; }
    [Range(0, 10.0)] public required float TimeMovesLeftAnimationTime { get; init; }
    [Range(0, 10.0)] public required float TimeMovesLeftCountUpInterval { get; init; }
    public required int SecondsMovesToTriggerWarningAnimation { get; init; }
    [Range(0.01, 10)] public required float WarningAnimationInTime { get; init; }
    [Range(0.01, 10)] public required float WarningAnimationOutTime { get; init; }
    public required Color WarningBackgroundColor { get; init; }
}
