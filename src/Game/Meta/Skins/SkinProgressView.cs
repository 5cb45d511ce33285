/*
 * Runs the skin's part of the level end: Setup picks the skin and the step, Show fills the meter
 * from the old to the new progress, and a full meter leads on to Offer and End. Setup has to come
 * first, as the later steps use the skin and the numbers it stores. The callback given to Show is
 * called by the tween itself while the skin isn't full, else only after the choice has ended and
 * the fade time has passed.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;

namespace Dravik.Meta.Skins;

/// <summary>Each level fills a skin a little more.</summary>
public sealed class SkinProgressView : LevelEndWidget
{
    const float FillDuration = 1.1f;

    public PrizeMeter Meter;
    public SkinChoice Choice;

    GameEntity skin;
    int oldProgress, newProgress;
    Action complete;
    Tween? motion;

    static Contexts Contexts => Contexts.sharedInstance;

    public override void Setup(Contexts contexts)
    {
        var chosen = ProgressSkin.Choose(contexts.game);
        SceneObject.SetActive(chosen != null);
        if (chosen == null) return;
        skin = chosen;
        (oldProgress, newProgress) = PrizeMeter.GetStep(ProgressSkin.GetProgress(contexts.game));
        var data = skin.skinData.Value;
        motion?.Kill();
        Meter.Begin(data.ProgressIconOverride ?? data.Icon, oldProgress);
        (Meter.Icon.Color, Meter.Fill.Color) = (contexts.config.skin.SkinProgressLockedIcon, contexts.config.skin.SkinProgressUnlockedIcon);
        Choice.Fold.Close();
    }

    public override Tween? Motion => motion;

    public override void Show(float delay, Action onComplete)
    {
        complete = onComplete;
        motion = Tweens.Run(oldProgress, newProgress, FillDuration, Meter.Write).Delay(delay).Unscaled().Target(this)
            .OnComplete(newProgress < ProgressSkin.Full ? onComplete : Offer);
    }

    void Offer()
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        Choice.Offer(skin, End);
        Meter.Swell();
    }

    void End(bool isWon)
    {
        // The choice may end when this view is already gone; then the meter isn't touched and the
        // callback isn't called.
        if (!IsAlive) return;
        Meter.End(isWon);
        Tweens.After(SkinChoice.FadeDuration, complete).Unscaled().Target(this);
    }
}
