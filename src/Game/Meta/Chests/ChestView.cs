/*
 * Runs one chest from its idle wiggle through the opening to the reveal of its prize. Setup brings
 * it into the closed state and must come before Open; EnableRewarded then hands a chest that is
 * still closed over to its video button. The wiggle and the opening share one sequence field, and
 * each kills what ran before it. Inside has to be assigned before Setup, which clears it.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Chests;

/// <summary>A chest that wiggles until it is opened; then it makes room for what was in it.</summary>
public sealed class ChestView : UiButtonBase
{
    const float Lean = 5, LidAngle = 75, LongestRest = 0.5f;

    static readonly AudioClip creak = new("ChestOpen");

    public ModelImage Chest;
    public RewardReveal Inside;
    public UiButton? RewardedButton;

    Sequence? motion;

    public bool IsOpen { get; private set; }

    protected override (AudioClip, float) Sound => (Theme.RewardButton.Sound, 0);

    Transform Body => Chest.Model.Transform;
    /// <summary>
    /// Looked up by name at each use; First throws if the model has no such part.
    /// </summary>
    Transform Lid => Body.Children.First(part => part.SceneObject.Name == PrizeModels.Lid);

    public override void UpdateButtonUp() { }
    public override void UpdateButtonDown() { }
    public override void UpdateButtonDisabled() { }

    public void Setup()
    {
        (IsOpen, IsInteractable) = (false, true);
        RewardedButton?.SceneObject.SetActive(false);
        Inside.Clear();
        // The old sequence must go before the pose is reset, or it would keep writing to the same
        // angles. The reset matters after an opening, which leaves the lid turned and the body at
        // scale 0.
        motion?.Kill();
        (Lid.LocalAngles, Body.LocalAngles, Body.LocalScale) = (default, default, Vector3.One);
        // Shifts the wiggle within its cycle but keeps the length: the two rests add up to 0.6 s
        // and the tilts to 0.7 s, so chests side by side loop in 1.3 s, out of step.
        var rest = RandomService.View.Float(0, LongestRest);
        motion = Tweens.Sequence().Unscaled().Target(this).AppendInterval(LongestRest - rest)
            .Append(Tilt(Lean, 0.2f)).Append(Tilt(-Lean, 0.2f)).Append(Tilt(Lean, 0.2f)).Append(Tilt(0, 0.1f)).AppendInterval(rest + 0.1f).Loops(-1);
    }

    public void Open(OwedReward prize)
    {
        IsOpen = true;
        Contexts.sharedInstance.audio.CreateAppAudio(creak);
        motion?.Kill();
        // Begins by straightening the body, as the wiggle may have been cut off at an angle.
        motion = Tweens.Sequence().Unscaled().Target(this)
            .Append(Tilt(0, 0.2f))
            .Append(Body.PunchScale(new(0.1f), 0.3f))
            .Join(Lid.LocalRotateTo(new Vector3(LidAngle, 0, 0), 0.3f).Ease(Ease.OutBack))
            .Append(Body.ScaleTo(0, 0.3f).Ease(Ease.InBack));
        // The delay is 0.2 s of straightening plus 0.3 s of punch, so the prize appears just as
        // the body starts to shrink.
        Inside.Play(prize, delay: 0.5f);
    }

    /// <summary>From now on it opens for a video only.</summary>
    public void EnableRewarded()
    {
        IsInteractable = false;
        RewardedButton?.SceneObject.SetActive(!IsOpen);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A chest that is disabled while its view stays open keeps its sequence.
        if (SceneObject.GetInParents<EngineView>() is { IsClosed: true }) motion?.Kill();
    }

    Tween Tilt(float degrees, float duration) => Body.LocalRotateTo(new Vector3(0, 0, degrees), duration);
}

public static class ChestLayout
{
    /// <summary>A chest to click, at the top of a place. The caller adds the stage of its prize.</summary>
    public static ChestView Chest(this Box place, Vector2 size, float scale = 1)
    {
        var face = place.Area(size.X, size.Y);
        face.Rect.At(0.5f, 1);
        face.SceneObject.Add<HitArea>();
        var view = face.SceneObject.Add<ChestView>();
        view.Chest = face.Model(new("Chest", PrizeModels.Chest), 400 * scale, 460 * scale, 2.15f, new(18, -20, 0)).At(0.5f, 0.5f);
        view.Face = view.Chest.Rect;
        return view;
    }
}
