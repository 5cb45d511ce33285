using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>The hammer hovers over its button, winds up and comes down: on the button, or beside it.</summary>
public sealed class HammerSwing : Component, IUpdated
{
    /// <summary>Seconds from the press to the blow.</summary>
    public const float HitDelay = 0.55f;

    /// <summary>From the grip to the middle of the head.</summary>
    public const float Length = 0.34f;

    const float Fall = 0.11f, Squash = 0.45f;

    /// <summary>Poses: where the grip is, seen from the foot of the button, and by how many degrees the hammer leans towards that.</summary>
    static readonly Vector3 rest = new(0.24f, 0.27f, 28);
    static readonly Vector3 woundUp = new(0.06f, 0.44f, -20);
    static readonly Vector3 onButton = new(Length, 0.2f, 90);
    static readonly Vector3 besideButton = new(Length + 0.2f, 0.16f, 94);

    static readonly AudioClip swing = new("HammerSwing"), hit = new("HammerHit"), miss = new("HammerMiss");

    public Transform Grip;
    public Transform Button;
    public SpriteRenderer Invitation;
    public ParticleEmitter Sparks;

    /// <summary>What shakes under a blow.</summary>
    public Transform Machine;

    Vector3 pose = rest;
    bool isReady;

    public void Update()
    {
        var beat = (float)Math.Sin(Clock.Time * 5);
        Grip.LocalPosition = new(pose.X, pose.Y, 0);
        Grip.LocalAngles = new(0, 0, pose.Z + (isReady ? 4 * beat : 0));
        Invitation.Color = Invitation.Color.WithAlpha(isReady ? 0.7f + 0.3f * beat : 0);
    }

    public void Ready() => isReady = true;

    public Sequence Strike(float aim)
    {
        isReady = false;
        Contexts.sharedInstance.audio.CreateGameAudio(swing);
        var isHit = HammerAim.IsHit(aim);
        var landing = isHit ? onButton + new Vector3(aim * 0.07f, 0, 0) : besideButton;
        return Tweens.Sequence()
            .Append(Move(rest, woundUp, HitDelay - Fall).Ease(Ease.OutCubic))
            .Append(Move(woundUp, landing, Fall).Ease(Ease.InQuad))
            .AppendCallback(() => Land(isHit))
            .AppendInterval(isHit ? 0.1f : 0.4f)
            .Append(Move(landing, rest, 0.55f).Ease(Ease.OutBack));
    }

    Tween Move(Vector3 from, Vector3 to, float duration) => Tweens.Run(0, 1, duration, share =>
    {
        pose = Vector3.Lerp(from, to, share);
        Update();
    });

    void Land(bool isHit)
    {
        Contexts.sharedInstance.audio.CreateGameAudio(isHit ? hit : miss);
        MiniGamesService.Rumble();
        Machine.PunchRotation(new(0, 0, isHit ? 1.5f : -3), 0.45f);
        if (!isHit) return;

        Sparks.Play();
        Button.LocalScale = new(1.08f, Squash, 1.08f);
        Button.ScaleTo(1, 0.6f).Ease(Ease.OutElastic).Delay(0.12f);
    }
}
