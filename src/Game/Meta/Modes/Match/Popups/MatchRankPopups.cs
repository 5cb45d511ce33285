/*
 * Runs the popups built around the medal: one for a new rank during the game, and one for its end.
 * The shared base writes the rank and, on showing, plays the entrance and a sound that depends on
 * whether the layout gave it confetti. The derived views add coins and texts in Link and leave
 * what follows a button to MatchModeService. The popup at the end also pays the reward that its
 * entity owes.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Popups;

/// <summary>A popup around the medal with the game's rank.</summary>
public abstract class MatchMedalPopupView : ModalUiPopup
{
    public UiLabel RankLabel;

    /// <summary>None where there is nothing to celebrate.</summary>
    public ParticleEmitter? Confetti;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        RankLabel.Text = $"{MatchModeService.Rank}";
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        // The content is hidden before the entrance plays, so it doesn't stand there finished for
        // a moment.
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
        Confetti?.Play();
        // Missing confetti means there is no record to celebrate, so it also chooses the sound of
        // a failed level.
        Contexts.audio.CreateAppAudio(Confetti == null ? Contexts.config.level.LevelFailedSfx : Contexts.config.level.LevelCompleteSfx);
    }
}

public sealed class MatchModeRankUpPopupView : MatchMedalPopupView, IModalDelegate
{
    public UiLabel Title;
    public UiLabel Coins;
    public UiButtonBase ContinueButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        // Has to run first: it writes the rank into RankLabel, and the title below reads it from
        // there.
        base.Link(contexts, entity);
        Title.Localize(texts => texts.MatchModeRankUpTitle(RankLabel.Text));
        Coins.Text = $"{MatchModeService.GetCoinsForCurrentRank()}";
    }

    public void AddListeners() => ContinueButton.AddClickListener(Continue);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    /// <summary>
    /// The popup doesn't close itself here; the service gets the entity along with the button.
    /// </summary>
    void Continue(UiButtonBase button) => MatchModeService.OnRankUpPopupClose(button, LinkedEntity);
}

/// <summary>The game is over and pays its coins. A video lets it go on.</summary>
public sealed class MatchModeRecordPopupView : MatchMedalPopupView, IModalDelegate
{
    /// <summary>The coins are seen before they fly.</summary>
    const float PayDelay = 0.7f;

    /// <summary>None where the record was broken.</summary>
    public UiLabel? OldRecord;

    public UiLabel Coins;
    public UiButton RetryButton;
    public UiButtonBase DeclineButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Read once at linking, so the texts keep these numbers even if the rank or the record
        // changes while the popup is open.
        var (config, record, coins) = (MatchModeService.Config, MatchModeService.GetRankPreviousRecord(), MatchModeService.GetCoinsForCurrentRank());
        var extra = $"{config.Variant.ExtraFromVideo}";
        OldRecord?.Localize(texts => texts.MatchModeEndRecord($"{record}"));
        Coins.Text = $"+ {coins}";
        RetryButton.Label.Localize(texts => config.IsTimerVariant ? texts.MatchModeEndExtraSeconds(extra) : texts.MatchModeEndExtraMoves(extra));
        // Only an entity that carries an owed reward pays. The coins start from their label, but
        // with 0 coins there is no starting point and null is passed. The delay ignores the time
        // scale, so a slowed or paused game doesn't hold it up, and it is tied to this view.
        if (entity is { hasOwedReward: true, owedReward.Value: var owed })
            Tweens.After(PayDelay, () => owed.Pay(coins > 0 ? Coins.Transform.Position.AsVector2() : null)).Unscaled().Target(this);
    }

    public void AddListeners()
    {
        RetryButton.AddClickListener(Retry);
        DeclineButton.AddClickListener(Decline);
    }

    public void RemoveListeners()
    {
        RetryButton.RemoveClickListener(Retry);
        DeclineButton.RemoveClickListener(Decline);
    }

    void Retry(UiButtonBase button)
    {
        Log.Info("MatchModeRecordPopupView RV button click");
        // Closing is handed over as a callback, so the service decides when the popup goes, and it
        // stays open until then.
        MatchModeService.OnRetryMatchModeButtonClick(button, LinkedEntity.Close);
    }

    void Decline(UiButtonBase button)
    {
        Log.Info("MatchModeRecordPopupView no thanks button click");
        // Closes before the mode is stopped; the game has already ended, so this isn't an exit in
        // the middle.
        LinkedEntity.Close();
        MatchModeService.StopMatchMode(isExitMidGame: false);
    }
}
