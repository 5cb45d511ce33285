/*
 * Shows the consents for ads and statistics from the app context on two switches. Turning one
 * changes only the switch; the context learns of it when a derived popup calls StoreChoice.
 * Derived popups extend Buttons with their own and decide through ShowsAsOn which statuses count
 * as on.
 */
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>A switch for ads and one for statistics. A click on a row's name turns its switch.</summary>
public abstract class ConsentChoicePopup : PrivacyPopup
{
    public UiButtonBase AdvertisingButton, AdvertisingDetailsButton, AnalyticsButton, AnalyticsDetailsButton;
    public UiSwitch AdvertisingSwitch, AnalyticsSwitch;

    protected bool AgreesToAll => AdvertisingSwitch.IsToggled && AnalyticsSwitch.IsToggled;

    /// <summary>
    /// Turns captures the switch itself, so the layout must have assigned the fields before this is
    /// read.
    /// </summary>
    protected override (UiButtonBase Button, Action Click)[] Buttons =>
    [
        (AdvertisingButton, Turns(AdvertisingSwitch)),
        (AdvertisingDetailsButton, Opens("GdprAdvertisingPartnersPopup")),
        (AnalyticsButton, Turns(AnalyticsSwitch)),
        (AnalyticsDetailsButton, Opens("GdprAnalyticsPartnersPopup")),
    ];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        AdvertisingSwitch.SetIsToggled(ShowsAsOn(contexts.app.gdprAdvertising.Value), animated: false);
        AnalyticsSwitch.SetIsToggled(ShowsAsOn(contexts.app.gdprAnalytics.Value), animated: false);
    }

    protected static Action Turns(UiSwitch toggle) => () => toggle.SetIsToggled(!toggle.IsToggled, animated: true);

    /// <summary>
    /// NotAffected doesn't outlast StoreChoice: it becomes OptIn or OptOut, as the switch stands.
    /// </summary>
    protected static GdprStatus StatusOf(UiSwitch toggle) => toggle.IsToggled ? GdprStatus.OptIn : GdprStatus.OptOut;

    protected virtual bool ShowsAsOn(GdprStatus status) => status == GdprStatus.OptIn;

    /// <summary>
    /// Replacing the components is also what makes ConsentUserDataSystem store the choice.
    /// </summary>
    protected void StoreChoice()
    {
        Contexts.app.ReplaceGdprAdvertising(StatusOf(AdvertisingSwitch));
        Contexts.app.ReplaceGdprAnalytics(StatusOf(AnalyticsSwitch));
    }
}
