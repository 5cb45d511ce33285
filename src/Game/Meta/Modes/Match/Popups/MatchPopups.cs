/*
 * Names the popups of the match mode and holds the views for the offer, the tutorial and the
 * warning before quitting. The layout fills the public fields, Link then puts in texts and slots
 * from the config, and the listeners pass the player's choice to MatchModeService. Each way out of
 * the offer ends in one method, so that a button and the back key have the same effect.
 */
using Dravik.Engine.Scene;
using Dravik.Meta.Modes.Match.Hud;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Popups;

public static class MatchPopups
{
    /// <summary>
    /// Each name is both the key of a blueprint and the asset a popup is created from. They are
    /// constants because attributes accept nothing else.
    /// </summary>
    public const string Offer = "MatchModeOfferPopup", Tutorial = "MatchModeTutorialPopup", RankUp = "MatchModeRankUpPopup",
        NewRecord = "MatchModeNewRecordPopup", NoRecord = "MatchModeNoRecordPopup", QuitWarning = "MatchModeQuitWarningPopup";
}

/// <summary>Asks whether the player wants a game. Going back says no.</summary>
public sealed class MatchModeOfferPopupView : ModalUiPopup, IModalDelegate, IBackHandler
{
    public UiLabel Title;
    public UiLabel Description;
    public RectTransform SlotRow;
    public UiButtonBase PlayButton;
    public UiButtonBase DeclineButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Title.Localize(texts => texts.MatchModeTitle.ToUpperInvariant() + "!");
        Description.LocalizeTextKey = MatchModeService.Config.IsTimerVariant ? Localization.KeyMatchModeOfferTime : Localization.KeyMatchModeOfferMoves;
        // Every slot gets emoji 0 and a golden glow, which shows the row of equal emojis.
        foreach (var slot in SlotRow.FillWithSlots(_ => 0)) slot.Glow(isGold: true);
    }

    public void AddListeners()
    {
        PlayButton.AddClickListener(Play);
        DeclineButton.AddClickListener(Decline);
    }

    public void RemoveListeners()
    {
        PlayButton.RemoveClickListener(Play);
        DeclineButton.RemoveClickListener(Decline);
    }

    public bool TryGoBack()
    {
        // The answer closes the popup itself, so true reports the step back as dealt with.
        Answer(isAccepted: false);
        return true;
    }

    void Play(UiButtonBase button) => Answer(isAccepted: true);
    void Decline(UiButtonBase button) => Answer(isAccepted: false);

    void Answer(bool isAccepted)
    {
        // A second tap, or going back after a tap, finds the entity destroyed and is dropped, so
        // the mode is started or denied once and tracked once.
        if (LinkedEntity.isDestroyed) return;
        if (isAccepted) MatchModeService.StartMatchMode();
        else MatchModeService.DenyMatchMode();
        LinkedEntity.Close();
        Tracking.Instance.TrackMatchModeOfferPopup(isAccepted);
    }
}

/// <summary>Shows both kinds of row, and what they earn.</summary>
public sealed class MatchModeTutorialPopupView : ModalUiPopup, IModalDelegate, IBackHandler
{
    public RectTransform MixedRow;
    public RectTransform SameRow;
    public UiLabel MixedReward;
    public UiLabel SameReward;
    public UiButtonBase ContinueButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var config = MatchModeService.Config;
        // The numbers are made into strings once, and the texts for seconds and for moves take the
        // same ones.
        var (slots, mixed, same) = ($"{config.MatchSlotCount}", $"{config.Variant.MixedReward}", $"{config.Variant.SameReward}");
        MixedReward.Localize(texts => config.IsTimerVariant
            ? texts.MatchModeTutorialMixedSeconds(slots, mixed)
            : texts.MatchModeTutorialMixedMoves(slots, mixed));
        SameReward.Localize(texts => config.IsTimerVariant
            ? texts.MatchModeTutorialSameSeconds(slots, same)
            : texts.MatchModeTutorialSameMoves(slots, same));
        // The place serves as the emoji's index, so the slots show 0, 1, 2 and so on, with no two
        // alike.
        MixedRow.FillWithSlots(place => (uint)place);
        foreach (var slot in SameRow.FillWithSlots(_ => 0)) slot.Glow(isGold: true);
    }

    public void AddListeners() => ContinueButton.AddClickListener(Close);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Close);

    /// <summary>
    /// Marks the tutorial as seen, then returns false to leave the closing to the usual step back.
    /// </summary>
    public bool TryGoBack()
    {
        MatchModeService.MarkTutorialAsSeen();
        return false;
    }

    /// <summary>
    /// Goes back rather than closing the entity, so that the button also passes through TryGoBack
    /// and the tutorial is marked as seen.
    /// </summary>
    void Close(UiButtonBase button) => UiPopup.GoBack();
}

public sealed class MatchModeQuitWarningPopupView : QuitWarningPopupView
{
    /// <summary>
    /// Tells the service that the game is broken off; the popup at the end of a game passes false
    /// instead.
    /// </summary>
    protected override void LeaveMode() => MatchModeService.StopMatchMode(isExitMidGame: true);
}
