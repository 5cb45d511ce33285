using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.MiniGames.Dice;

/// <summary>One die, a unit large, that is thrown to its place and comes to lie with its value on top.</summary>
public sealed class DiceView : Component
{
    static readonly AudioClip knock = new("DiceKnock");

    public Transform Model;
    public SpriteRenderer Shadow;

    /// <summary>How the model is turned to show each value, from 1.</summary>
    public Vector3[] DiceResultEulerAngles;

    public Vector3 StartingPos { get; set; }
    public float RollJumpPower { get; set; } = 1;
    public int RollJumpCount { get; set; } = 3;

    /// <summary>Full turns about two axes.</summary>
    public int RollRotation { get; set; } = 5;

    public float RollDuration { get; set; } = 3;

    /// <summary>The share of the throw in which it grows to its size.</summary>
    public float ScaleDurationFactor { get; set; } = 0.8f;

    /// <summary>-1 before the first throw.</summary>
    public int LastResult { get; private set; } = -1;

    public void Clear() => Model.LocalScale = Shadow.Transform.LocalScale = Vector3.Zero;

    public Tween Roll(int value)
    {
        if (value < 1 || value > DiceResultEulerAngles.Length) Log.Warn($"no euler assigned for dice value {value}");
        var turns = RollRotation * 360 * new Vector3(RandomService.View.Sign(), 0, RandomService.View.Sign());
        var end = DiceResultEulerAngles.GetAtIndexWrapped(value - 1) + turns;
        LastResult = value;
        Clear();
        var roll = Tweens.Sequence().Append(Tweens.Run(0, 1, RollDuration, time => Tumble(end, time)).Ease(Ease.Linear).Target(this));
        for (var jump = 1; jump <= RollJumpCount; jump++)
        {
            var volume = 1f / MathF.Sqrt(jump);
            roll.InsertCallback(RollDuration * Ease.OutSine.Evaluate((float)jump / RollJumpCount) * 0.999f,
                () => Contexts.sharedInstance.audio.CreateGameAudio(knock).AddVolume(volume));
        }
        return roll;
    }

    public Tween TestRoll()
    {
        var value = RandomService.Game.Int(1, 7);
        Log.Info($"test rolling to target value {value}");
        return Roll(value);
    }

    /// <summary>For the table of a new model: the way it lies now shows the next value.</summary>
    public void AddCurrentRotationToResult() => DiceResultEulerAngles = [.. DiceResultEulerAngles, Model.LocalAngles];

    /// <summary>Each jump is lower and shorter than the one before, and no corner sinks into the ground.</summary>
    void Tumble(Vector3 endAngles, float time)
    {
        var way = Ease.OutQuad.Evaluate(time);
        var rotation = Rotations.Euler(endAngles * way);
        var up = Vector3.Abs(Quaternion.Conjugate(rotation).Rotate(Vector3.UnitY));
        var jumps = MathF.Asin(Math.Min(time, 1)) / (MathF.PI / 2) * RollJumpCount;
        var height = RollJumpPower * (1 - time) * MathF.Abs(MathF.Sin(jumps * MathF.PI)) + 0.4f * (up.X + up.Y + up.Z - 1);
        var (place, size) = (StartingPos * (1 - way), Ease.OutQuad.Evaluate(Math.Min(1, time / ScaleDurationFactor)));
        (Model.LocalPosition, Model.LocalRotation, Model.LocalScale) = (place + Vector3.UnitY * height, rotation, new(size));
        (Shadow.Transform.LocalPosition, Shadow.Transform.LocalScale) = (place with { Y = -0.49f }, new(2.3f * size / (1 + height / 2)));
    }
}
