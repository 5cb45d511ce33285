using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rewards;

/// <summary>
/// The stage of a prize. Its cover rattles and bursts, the prize leaps out in front of turning light, and it flies to where
/// it is kept: at once if its counter is shown, else when the popup closes.
/// </summary>
public sealed class RewardReveal : Component
{
    /// <summary>Seconds for which a cover rattles before the prize comes out.</summary>
    public const float Suspense = 0.7f;

    const float FlightDelay = 0.35f, Hover = 12;

    static readonly AudioClip rattle = new("RewardRattle"), fanfare = new("RewardReveal");

    public UiImage Icon;
    public UiLabel Label;
    public RectTransform Light;
    public UiImage Flash;
    public ParticleEmitter Burst;
    public ParticleEmitter Twinkles;

    /// <summary>What hides the prize until it comes out.</summary>
    public RectTransform? Cover;

    Sequence? motion;
    Tween? hovering;
    Reward? waitsForCounter;

    /// <summary>Sounds as the prize comes out.</summary>
    public AudioClip Fanfare { get; set; } = fanfare;

    /// <summary>The point of the screen where the prize stands.</summary>
    public Vector2 Position => Icon.Transform.Position.AsVector2();

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>An empty stage, or one with the closed cover.</summary>
    public void Clear()
    {
        motion?.Kill();
        hovering?.Kill();
        Twinkles.Stop(clear: true);
        waitsForCounter = null;
        Icon.Transform.LocalScale = Label.Transform.LocalScale = Light.LocalScale = Flash.Transform.LocalScale = Vector3.Zero;
        Icon.Rect.AnchoredPosition = default;
        Cover?.SceneObject.SetActive(true);
        if (Cover != null) (Cover.LocalScale, Cover.LocalAngles) = (Vector3.One, default);
    }

    /// <summary>Shows a reward and pays it. Further steps can join the sequence.</summary>
    public Sequence Play(OwedReward owed, float delay = 0)
    {
        var sequence = Play(owed.IsOwed() ? owed.Reward.Settle() : owed.Reward, delay);
        return sequence.InsertCallback(OutAt(delay) + FlightDelay, () =>
        {
            if (owed.Pay()) SendOff(owed.Reward);
        });
    }

    /// <summary>Only shows it: for what is paid already, or will be multiplied first.</summary>
    public Sequence Play(Reward reward, float delay = 0) => Play(reward.Icon, reward.Describe, delay);

    /// <summary>Shows an honour, which has nothing to pay.</summary>
    public Sequence Play(Picture icon, Func<Localization, string> line, float delay = 0)
    {
        Clear();
        Icon.Sprite = icon;
        Label.Localize(line);
        motion = Tweens.Sequence().Unscaled().Target(this);
        if (Cover != null) motion.Insert(delay, Rattle(Cover));
        var at = OutAt(delay);
        return motion
            .InsertCallback(at, Celebrate)
            .Insert(at, Flash.Transform.ScaleTo(1, 0.45f).Ease(Ease.OutCubic))
            .Insert(at, Tweens.Run(1, 0, 0.45f, alpha => Flash.Alpha = alpha).Ease(Ease.InQuad))
            .Insert(at, Light.ScaleTo(1, 0.6f).Ease(Ease.OutBack))
            .Insert(at, Icon.Transform.ScaleTo(1, 0.5f).Ease(Ease.OutBack))
            .Insert(at, Icon.Transform.PunchRotation(new(0, 0, 14), 0.7f, vibrato: 6))
            .Insert(at + 0.2f, Label.Transform.ScaleTo(1, 0.35f).Ease(Ease.OutBack));
    }

    /// <summary>Changes what stands on the stage, as after a multiplier.</summary>
    public void Write(Reward reward)
    {
        Icon.Sprite = reward.Icon;
        Label.Localize(reward.Describe);
    }

    /// <summary>Lets something that is paid fly to its counter.</summary>
    public void SendOff(Reward reward)
    {
        if (reward.Flight is var (type, _) && Contexts.game.GetEntitiesWithTargetFlyingParticles(type).Count == 0) waitsForCounter = reward;
        else RewardService.Fly(reward, Position);
    }

    protected override void OnCreated() => Clear();

    protected override void OnDisabled()
    {
        if (SceneObject.GetInParents<EngineView>() is not { IsClosed: true }) return;
        if (waitsForCounter != null) RewardService.Fly(waitsForCounter, Position);
        waitsForCounter = null;
        motion?.Kill();
        hovering?.Kill();
    }

    float OutAt(float delay) => delay + (Cover == null ? 0 : Suspense);

    static Sequence Rattle(RectTransform cover) => Tweens.Sequence()
        .AppendCallback(() => Contexts.audio.CreateAppAudio(rattle))
        .Insert(0, Tweens.Run(0, 1, Suspense, share => cover.LocalAngles = new(0, 0, 13 * share * MathF.Sin(share * share * 9 * MathF.PI))).Ease(Ease.Linear))
        .Insert(0, cover.ScaleTo(new Vector3(1.16f, 0.86f, 1), Suspense - 0.1f).Ease(Ease.InQuad))
        .Insert(Suspense - 0.1f, cover.ScaleTo(new Vector3(1.1f, 1.35f, 1), 0.1f))
        .InsertCallback(Suspense, () => cover.SceneObject.SetActive(false));

    void Celebrate()
    {
        Contexts.audio.CreateAppAudio(Fanfare);
        Contexts.app.CreateEntity().AddTapticNotificationFeedback(NotificationFeedback.Success);
        Burst.Play();
        Twinkles.Play();
        hovering = Icon.Rect.AnchorYTo(Hover, 1.1f).Swaying().Unscaled();
    }
}
