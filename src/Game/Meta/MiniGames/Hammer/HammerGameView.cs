/*
 * Connects the game's entity with the model: flags and values on the entity drive the gauge, the
 * tower and the hammer through listeners. After the start the stage brings the machine in, and the
 * settled prizes are written back, which makes the tower show them. While isAiming is set, Update
 * moves the aim; a press exchanges that flag for isHammering, and OnHammering plays the strike and
 * fixes what is owed. The sequences of start, strike and end share one field, motion, through
 * Begin.
 */
using Dravik.App.Audio;
using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>The machine: it sweeps the aim, hears the button, and turns each strike into prizes.</summary>
public sealed class HammerGameView : EngineView, IUpdated,
    IMiniGameStartedListener, IMiniGameCompleteListener, IMiniGameRewardsListener,
    IAimingListener, IAimingRemovedListener, ICurrentAimListener, IHammeringListener
{
    public const string Asset = "HammerGameView";

    const float ScaleDelay = 0.2f, ScaleDuration = 0.6f, MissPause = 0.5f, ShrinkDuration = 0.35f, EndDuration = 1.6f;

    public MiniGameStage Stage;
    public HammerGauge Gauge;
    public HammerTower Tower;
    public HammerSwing Hammer;
    public BoxCollider HammerButtonCollider;

    Tween? motion;

    public HammerAim Aim { get; set; }

    /// <summary>
    /// Without the component this gives 0, the middle of the gauge.
    /// </summary>
    float CurrentAim => LinkedEntity.hasCurrentAim ? LinkedEntity.currentAim.Value : 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddMiniGameStartedListener(this);
        entity.AddMiniGameCompleteListener(this);
        entity.AddMiniGameRewardsListener(this);
        entity.AddAimingListener(this);
        entity.AddAimingRemovedListener(this);
        entity.AddCurrentAimListener(this);
        entity.AddHammeringListener(this);
        // The stage lets a model of size 0 grow at its place instead of flying there.
        Transform.LocalScale = Vector3.Zero;
        SceneObject.SetActive(false);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // The backdrop hangs on the camera, not on the machine, and would otherwise stay behind.
        // Leaving twice does no harm.
        Stage.Leave();
        base.OnDestroyed(entity);
    }

    /// <summary>A press strikes with the aim that the player sees.</summary>
    public void Update()
    {
        if (IsClosed || LinkedEntity is not { isAiming: true } hammer) return;
        if (Pointer.WentDown() && !Pointer.IsOverInterface && BlockService.Raycast(Contexts, Pointer.Position)?.Collider == HammerButtonCollider)
        {
            // The aim isn't moved in this frame, so the strike uses the last value written. Aiming
            // ends before hammering begins, as OnHammering expects, and a second press finds
            // isAiming unset.
            MiniGamesService.Rumble();
            (hammer.isAiming, hammer.isHammering) = (false, true);
        }
        else
        {
            // Computed from the clock rather than added up, so uneven frames don't make the sweep
            // drift.
            hammer.ReplaceCurrentAim(Aim.After(Clock.Time * Contexts.config.miniGames.HammerGameAimSpeed));
        }
    }

    /// <summary>The prizes were drawn when the hammer was taken; the player may have got one of their skins since.</summary>
    public void OnMiniGameStarted(GameEntity entity)
    {
        SceneObject.SetActive(true);
        entity.ReplaceHammerCounter(0);
        CommonSounds.Stage();
        Stage.ShowBackdrop();
        // The prizes are replaced even if none has changed: after 0.2 + 0.6 seconds this calls
        // OnMiniGameRewards, and the slots appear on a machine that has arrived.
        Begin().AppendInterval(ScaleDelay).Append(Stage.Enter(ScaleDuration))
            .AppendCallback(() => entity.ReplaceMiniGameRewards([.. entity.miniGameRewards.Values.Select(prize => prize.Settle())]));
        entity.OpenMiniGamePopup(HammerGamePopUpView.Asset);
    }

    public void OnMiniGameRewards(GameEntity entity, MiniGameRewardData[] values)
    {
        if (entity.isMiniGameStarted) Tower.Reveal(values);
    }

    public void OnAiming(GameEntity entity)
    {
        Gauge.Begin();
        Tower.Lower();
        Hammer.Ready();
    }

    public void OnCurrentAim(GameEntity entity, float value) => Gauge.Mark(value);

    public void OnAimingRemoved(GameEntity entity) => Gauge.Stop(Aim.ToHitIndex(CurrentAim));

    /// <summary>The prizes are owed from here on, whatever becomes of the machine or the window.</summary>
    public void OnHammering(GameEntity entity)
    {
        if (entity.isAiming) Log.Warn("please consider not aiming while hammering");
        // Below 0 is a miss. Otherwise the height is in slots, and the index is rounded up: 2.3
        // gives 3.
        var height = Aim.ToRewardValue(CurrentAim, entity.miniGameRewards.Values.Length);
        entity.ReplaceHammerGameRewardIndex((int)MathF.Ceiling(height));

        var strike = Begin().Insert(0, Hammer.Strike(CurrentAim));
        if (height < 0) strike.AppendInterval(MissPause);
        else
        {
            // This query is lazy; the spread below runs it once, before the climb plays. The debts
            // thus exist even if the animation is cut short.
            var owed = HammerGameService.GetWon(entity).Select(prize => HammerGameService.Owe(prize, entity));
            strike.Insert(HammerSwing.HitDelay, Tower.Climb(height, [.. owed]));
        }
        // Only here does isHammering end, after the hammer's return and the tower's payments. The
        // first strike counts as 1.
        strike.OnComplete(() =>
        {
            entity.isHammering = false;
            entity.ReplaceHammerCounter(entity.hasHammerCounter ? entity.hammerCounter.Value + 1 : 1);
            Log.Info($"Hammer Nr. {entity.hammerCounter.Value} finished");
        });
    }

    public void OnMiniGameComplete(GameEntity entity)
    {
        entity.isAiming = HammerButtonCollider.Enabled = false;
        // Must precede the shrinking: while the stage holds the model, it writes the scale in
        // every LateUpdate and would undo the tween.
        Stage.Leave();
        Begin().Append(Transform.ScaleTo(0, ShrinkDuration).Ease(Ease.InBack)).InsertCallback(EndDuration, entity.Close);
    }

    Sequence Begin() => this.Restart(ref motion);
}
