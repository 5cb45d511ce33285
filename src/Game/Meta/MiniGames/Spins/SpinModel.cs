using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.MiniGames.Spins;

/// <summary>A wheel or a slot machine: shows its entity's prizes, and spins when told to. It idles until its first spin.</summary>
public abstract class SpinModel : Component, IUpdated, IMiniGameRewardsListener, ISpinningListener
{
    public FairLights Lights;

    bool isIdle = true;

    public void Link(GameEntity entity)
    {
        entity.AddMiniGameRewardsListener(this);
        entity.AddSpinningListener(this);
        if (entity.hasMiniGameRewards) OnMiniGameRewards(entity, entity.miniGameRewards.Values);
    }

    public void Update()
    {
        if (isIdle) Idle(Clock.DeltaTime);
    }

    public void OnMiniGameRewards(GameEntity entity, MiniGameRewardData[] values) => SetRewards(values, entity.isSpinning);

    public void OnSpinning(GameEntity entity)
    {
        (isIdle, Lights.IsExcited) = (false, true);
        StartSpinning().Target(this).OnComplete(() =>
        {
            Lights.IsExcited = false;
            if (entity.isEnabled) entity.isSpinning = false;
        });
    }

    /// <param name="isSpinning">They are those of a spin that is about to start.</param>
    protected abstract void SetRewards(MiniGameRewardData[] rewards, bool isSpinning);

    /// <summary>Ends with the first prizes in front.</summary>
    protected abstract Tween StartSpinning();

    protected abstract void Idle(float seconds);

    protected static void Play(AudioClip sound) => Contexts.sharedInstance.audio.CreateGameAudio(sound);
}
