using System.Globalization;
using Dravik.Levels.End;
using Dravik.Meta.Challenges.Popups;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

/// <summary>Whatever a colour level pays goes through the multiplier.</summary>
public sealed class ColoredModeCompletePopupView : DravikChallengeCompletePopupView
{
    protected override bool OffersMultiplier => Reward?.Reward is CoinReward { Amount: > 0 };

    protected override void Continue(UiButtonBase button) => button.ShowInterstitial(new("ColorMode", "color_level_complete"), _ => StartNextLevel());
}

public sealed class ColoredModeLevelFailPopup : OutOfMovesPopupView
{
    public ColorObjectivesView Objectives;

    protected override AdCallParameters Video => new("color_track_moves", "");

    protected override AdCallParameters Interstitial => new("ColorMode", "color_level_fail");

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Objectives.ShowAll(contexts.game);
    }

    protected override string RetryLabel(Localization texts) =>
        texts.ColoredBlocksModeFailPopupReviveMove(ColoredModeService.CurrentLevelData.MovementRefillAmount.ToString(CultureInfo.InvariantCulture));

    protected override void GiveMoves() => ColorKind.Running?.RefillMoves();
}

public sealed class ColoredModeQuitWarningPopupView : ModalUiPopup, IModalDelegate
{
    public UiButton QuitButton;
    public UiButton ContinueButton;

    public void AddListeners()
    {
        QuitButton.AddClickListener(Quit);
        ContinueButton.AddClickListener(Close);
    }

    public void RemoveListeners()
    {
        QuitButton.RemoveClickListener(Quit);
        ContinueButton.RemoveClickListener(Close);
    }

    void Quit(UiButtonBase button)
    {
        ColoredModeService.ExitFromColorMode();
        Close(button);
    }

    void Close(UiButtonBase button) => LinkedEntity.Close();
}
