/*
 * Shows the way to the next stop of the skin track at the end of a level and gives out that stop
 * when it is full. Setup builds the stops and writes the old progress, so it must come before
 * Show, which runs the bar to the new one. Below ProgressSkin.Full the run just ends; otherwise
 * Unlock offers the skin and waits for Decide, or goes on to the coins at once. Both ways end in
 * the callback given to Show, unless the view is gone when the choice is made.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.SkinTrack;

/// <summary>Runs along the track as far as the level has brought the player, and hands over a stop that is reached.</summary>
public sealed class SkinProgressionTrackView : LevelEndWidget
{
    const float FillDuration = 1.5f, SwellDuration = 1, Swollen = 1.1f;

    public RectTransform TrackElementsContainer;
    public ProgressBar SkinProgressBar;
    public SkinChoice Choice;

    readonly List<ProgressionTrackElement> elements = [];
    int target;
    Action complete;
    Tween? motion;

    /// <summary>Off: somebody else pays a stop of coins.</summary>
    public bool CanGrantCoins { get; set; }

    public ProgressionTrackElement TargetElement => elements[target];
    public override Tween? Motion => motion;

    static Contexts Contexts => Contexts.sharedInstance;
    static ProgressionTrackStatusComponent Status => Contexts.game.progressionTrackStatus;

    public override void Setup(Contexts contexts)
    {
        SceneObject.SetActive(contexts.game.hasProgressionTrackStops);
        if (!SceneObject.ActiveSelf) return;
        // Stops the old tween before the elements it works on are destroyed, so that Write cannot
        // run on them.
        motion?.Kill();
        Choice.Fold.Close();
        foreach (var old in elements) old.SceneObject.Destroy();
        elements.Clear();
        var stops = contexts.game.progressionTrackStops.Value;
        (target, CanGrantCoins) = (contexts.game.progressionTrackStops.Target, true);
        for (var place = 0; place < stops.Length; place++)
        {
            var element = Assets.Instantiate<ProgressionTrackElement>(stops[place].Data.Asset, TrackElementsContainer);
            // Puts each stop in the middle of its equal share of the track: four stops stand at
            // 0.125, 0.375, 0.625 and 0.875.
            element.Rect.AnchorMin = element.Rect.AnchorMax = new((place + 0.5f) / stops.Length, 0.5f);
            element.Setup(stops[place], isUnlocked: place < target, isNext: place == target);
            elements.Add(element);
        }
        Write(Status.PreviousProgress);
    }

    public override void Show(float delay, Action onComplete)
    {
        complete = onComplete;
        var reached = Status.CurrentProgress;
        motion = Tweens.Run(Status.PreviousProgress, reached, FillDuration, Write).Delay(delay).Unscaled().Target(this)
            .OnComplete(reached < ProgressSkin.Full ? onComplete : Unlock);
    }

    void Write(float progress)
    {
        var share = progress / ProgressSkin.Full;
        // Runs from the stop before the target to the target, or from 0 for the first. With four
        // stops and target 1, half the progress gives the middle of 0.125 and 0.375, which is
        // 0.25.
        SkinProgressBar.Value = float.Lerp(target == 0 ? 0 : elements[target - 1].Rect.AnchorMin.X, TargetElement.Rect.AnchorMin.X, share);
        TargetElement.SetProgress(share);
        TargetElement.InfoBoxLabel.Localize(texts => texts.SkinProgressProgressLabel(MathF.Round(progress).ToText()));
    }

    void Unlock()
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        TargetElement.SetUnlocked(true);
        Swell();
        if (TargetElement.Data.Skin is { } skin) Choice.Offer(Contexts.game.GetEntityWithSkinId(skin.Id)!, Decide);
        else ShowCoins();
    }

    void ShowCoins()
    {
        Celebrate();
        if (CanGrantCoins) LevelEndCoins.Owed?.Pay(TargetElement.InfoBoxIcon.Transform.Position.AsVector2());
        complete();
    }

    void Decide(bool isWon)
    {
        // Comes before the check for IsAlive, so the track moves on even if the view is gone when
        // the choice is made.
        ProgressionTrack.MoveOn(Contexts.game);
        if (!IsAlive) return;
        if (isWon) Celebrate();
        else ShowLost();
        Tweens.After(SkinChoice.FadeDuration, () =>
        {
            SkinProgressBar.MoveTo(1, 0.25f).Ease(Ease.OutQuart).Unscaled();
            complete();
        }).Unscaled().Target(this);
    }

    void Celebrate()
    {
        TargetElement.SetFlareActive(true);
        TargetElement.Reveal();
        TargetElement.InfoBoxLabel.LocalizeTextKey = TargetElement.Data.GetInfoBoxLabelText();
        Swell();
    }

    void ShowLost()
    {
        TargetElement.SetUnlocked(false);
        TargetElement.InfoBoxLabel.LocalizeTextKey = Localization.KeySkinProgressLostLabel;
        motion?.Kill();
        motion = TargetElement.InfoBoxPanel.ScaleTo(1, SwellDuration).Ease(Ease.OutQuint).Unscaled();
    }

    void Swell()
    {
        motion?.Kill();
        // Celebrate swells again what Unlock has swollen before, so the scale starts from 1 each
        // time.
        TargetElement.InfoBoxPanel.LocalScale = Vector3.One;
        motion = TargetElement.InfoBoxPanel.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }
}
