/*
 * Asks for the player's age and consents before play begins. ConsentChoicePopup brings its own
 * buttons and this class adds the age row, the details and the start. StartGame stores the
 * answers, then either answers the entity or hands it on to GdprOptOutPopup.
 */
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>The questions before the first game. Whoever leaves a consent out goes on to the settings.</summary>
public sealed class GdprPopup : ConsentChoicePopup
{
    public UiButtonBase AgeButton, AgeDetailsButton;
    public UiSwitch AgeSwitch;
    public UiButton StartButton, DetailsButton;

    protected override (UiButtonBase, Action)[] Buttons =>
    [
        .. base.Buttons,
        (AgeButton, Turns(AgeSwitch)),
        (AgeDetailsButton, Opens("GdprPrivacyPolicyPopup")),
        (DetailsButton, Opens("GdprDetailsPopup")),
        (StartButton, StartGame),
    ];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        AgeSwitch.AddToggleListener(age => StartButton.UiElement.IsEnabled = age.IsToggled);
        // The listener above is added first, so a change made here can reach StartButton too.
        AgeSwitch.SetIsToggled(ShowsAsOn(contexts.app.gdprAge.Value), animated: false);
    }

    void StartGame()
    {
        StoreChoice();
        Contexts.app.ReplaceGdprAge(StatusOf(AgeSwitch));
        if (AgreesToAll) LinkedEntity.Answer(true);
        else LinkedEntity.HandOver(Contexts.game.CreateAppPopup("GdprOptOutPopup"));
    }
}
