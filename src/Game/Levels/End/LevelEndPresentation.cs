using Dravik.App.Audio;
using Dravik.App.Effects;
using Dravik.App.Haptics;
using Dravik.Engine.Sound;
using Dravik.Levels.Flow;
using Dravik.Levels.Sets;
using Dravik.Puzzle;
using Dravik.Ui.Views;

namespace Dravik.Levels.End;

/// <summary>
/// What the player sees and hears once the blocks are gone or the level is lost. All of it ends with the level: nothing
/// shows up over the next one.
/// </summary>
public sealed class LevelEndPresentation(Contexts contexts, LevelEndRules rules, CancellationToken level)
{
    const float ConfettiVolume = 0.3f;

    LevelConfig Config => contexts.config.level;

    public void PlayComplete()
    {
        PlayParticles().FireAndForget();
        PlayCompletePopup().FireAndForget();
    }

    public async Task PlayFail()
    {
        if (!await Wait(Config.FailAnimationDuration)) return;
        contexts.app.CreateEntity().AddTapticImpactFeedback(ImpactFeedback.Medium);
        Play(Config.LevelFailedSfx);
        Open(rules.ForFailed(contexts), () => contexts.game.isLevelFailed, LevelService.StartCurrentLevel);
    }

    async Task PlayCompletePopup()
    {
        if (!await Wait(DravikUtil.GetSelectedWinEffectSkinData(contexts)?.Duration ?? Config.WinAnimationDuration)) return;
        contexts.app.CreateEntity().AddTapticNotificationFeedback(NotificationFeedback.Success);
        Play(Config.LevelCompleteSfx);
        if (rules.ForComplete(contexts) is { } popup) Open(popup, () => contexts.game.isLevelComplete, LevelService.StartNextLevel);
        else LevelService.StartCurrentLevel();
    }

    async Task PlayParticles()
    {
        if (!await Wait(Config.WinParticlesDelay)) return;
        contexts.app.CreateEntity().AddTapticImpactFeedback(ImpactFeedback.Medium);
        var skin = DravikUtil.GetSelectedWinEffectSkinData(contexts);
        if (skin is not { OverwriteSfx: true }) Play(Config.LevelCompleteConfettiSfx, ConfettiVolume);
        if (skin?.Sfx is { } sound) Play(sound, skin.SfxVolume);
        var effect = string.IsNullOrWhiteSpace(skin?.WinEffectName) ? "Dravik LevelCompleteParticles" : skin.WinEffectName;
        contexts.game.CreateEffect(effect, parent: contexts.game.gameCanvasEntity!.view.Value).isCleanUpWithLevel = true;
    }

    /// <summary>A popup that can't be shown, or that is gone without an answer, never leaves the player in front of nothing.</summary>
    void Open(string popup, Func<bool> isNeeded, Action goOn)
    {
        if (Assets.Find(popup) is not { } asset)
        {
            Log.Warn($"There is no popup \"{popup}\"");
            goOn();
            return;
        }
        var opened = contexts.game.CreateGamePopup(asset);
        opened.isCleanUpWithLevel = true;
        opened.OnDestroyEntity += _ =>
        {
            if (!level.IsCancellationRequested && isNeeded() && !LevelService.IsStarting) goOn();
        };
    }

    void Play(AudioClip sound, float volume = 1) => contexts.audio.CreateAppAudio(sound).AddVolume(volume);

    /// <summary>False when the level is over by then.</summary>
    async Task<bool> Wait(float seconds)
    {
        await ScaledEngineTimer.Await(TimeSpan.FromSeconds(seconds), level);
        return !level.IsCancellationRequested;
    }
}
