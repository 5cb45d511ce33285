using Dravik.App.Audio;
using Dravik.App.Effects;
using Dravik.App.Haptics;
using Dravik.Engine.Sound;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.Sets;
using Dravik.Puzzle;
using Dravik.Ui.Views;

namespace Dravik.Levels.End;

/// <summary>
/// What the player sees and hears once the blocks are gone or the level is lost. All of it ends with the level: nothing
/// shows up over the next one.
/// </summary>
public sealed class LevelEndPresentation(Contexts contexts)
{
    const float ConfettiVolume = 0.3f;

    readonly LevelKind kind = LevelService.Kind!;
    readonly CancellationToken level = LevelService.LevelLife;

    LevelConfig Config => contexts.config.level;

    public void PlayComplete()
    {
        PlayLevelCompleteParticles();
        OpenCompletePopup();
    }

    public void OpenCompletePopup() => After(Config.WinAnimationDuration, () => OpenComplete(kind.CompletePopup));

    public void PlayFail() => OpenDefaultFailPopup(kind.FailPopup);

    public void PlayLevelCompleteParticles()
    {
        var skin = DravikUtil.GetSelectedWinEffectSkinData(contexts);
        contexts.game.ReplaceLevelCompletePopupDelay(skin?.Duration ?? Config.WinAnimationDuration);
        After(Config.WinParticlesDelay, () =>
        {
            contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
            if (skin is not { OverwriteSfx: true }) Play(Config.LevelCompleteConfettiSfx, ConfettiVolume);
            if (skin?.Sfx is { } sound) Play(sound, skin.SfxVolume);
            var effect = string.IsNullOrWhiteSpace(skin?.WinEffectName) ? "Dravik LevelCompleteParticles" : skin.WinEffectName;
            contexts.game.CreateEffect(effect, parent: contexts.game.gameCanvasEntity!.view.Value).isCleanUpWithLevel = true;
        });
    }

    /// <summary>It waits as long as the player's win effect asks for.</summary>
    public void OpenDefaultCompletePopup(string? popup) => After(contexts.game.levelCompletePopupDelay.Value, () => OpenComplete(popup));

    /// <summary>A level that is given back to the player in the meantime gets no popup.</summary>
    public void OpenDefaultFailPopup(string? popup) => After(Config.FailAnimationDuration, () =>
    {
        if (!contexts.game.isLevelFailed) return;
        contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
        Play(Config.LevelFailedSfx);
        Open(popup, () => contexts.game.isLevelFailed, kind.GoOnAfterFail);
    });

    /// <summary>Real seconds later, unless the level is gone by then.</summary>
    public void After(float seconds, Action action) => Wait(seconds, action).FireAndForget();

    void OpenComplete(string? popup)
    {
        contexts.app.CreateEntity().AddTapticNotificationFeedback(NotificationFeedback.Success);
        Play(Config.LevelCompleteSfx);
        Open(popup, () => contexts.game.isLevelComplete, kind.GoOnAfterComplete);
    }

    /// <summary>A popup that can't be shown, or that is gone without an answer, never leaves the player in front of nothing.</summary>
    void Open(string? popup, Func<bool> isNeeded, Action goOn)
    {
        if (popup == null || Assets.Find(popup) is not { } asset)
        {
            if (popup != null) Log.Warn($"There is no popup \"{popup}\"");
            GoOn();
            return;
        }
        var opened = contexts.game.CreateGamePopup(asset);
        opened.isCleanUpWithLevel = true;
        opened.OnDestroyEntity += _ => GoOn();

        void GoOn()
        {
            var next = contexts.game.hasNextLevelEndPopup ? contexts.game.nextLevelEndPopup.Value : null;
            if (next != null) contexts.game.RemoveNextLevelEndPopup();
            if (level.IsCancellationRequested || !isNeeded() || LevelService.IsStarting) return;
            if (next == null) goOn();
            else Open(next, isNeeded, goOn);
        }
    }

    void Play(AudioClip sound, float volume = 1) => contexts.audio.CreateAppAudio(sound).AddVolume(volume);

    async Task Wait(float seconds, Action action)
    {
        await UnscaledEngineTimer.Await(TimeSpan.FromSeconds(seconds), level);
        if (!level.IsCancellationRequested) action();
    }
}
