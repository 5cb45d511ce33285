/*
 * Lets the player ask to see or to delete their data. The base form fills in the advertising id,
 * keeps the send button in step with both fields and leaves Send to the derived popups. The
 * request for access opens the fail popup at once; the one for deletion goes out through
 * GdprOptOutHelper and then either closes the form or opens that same popup.
 */
using System.Text.RegularExpressions;
using Dravik.Engine.Ui;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;
using Dravik.Ui.Loading;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>A form that says whose data is meant, and where the answer goes.</summary>
public abstract class DataRequestPopup : PrivacyPopup
{
    protected const string FailPopup = "GdprFailPopup";

    public TextField EmailInputLabel, AdvertisingIdLabel;
    public UiButton SendRequestButton;

    protected override (UiButtonBase, Action)[] Buttons => [(SendRequestButton, Send)];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        AdvertisingIdLabel.Text = InstallationIds.Advertising;
        EmailInputLabel.Changed += _ => UpdateSendButton();
        AdvertisingIdLabel.Changed += _ => UpdateSendButton();
        // The id was filled in before the handlers were attached, so the button's first state has
        // to be set here.
        UpdateSendButton();
    }

    protected virtual bool IsEmail(string text) => text != "";

    protected abstract void Send();

    void UpdateSendButton() => SendRequestButton.UiElement.IsEnabled = IsEmail(EmailInputLabel.Text) && AdvertisingIdLabel.Text != "";
}

/// <summary>No service takes this request, and the player is told so.</summary>
public sealed class GdprAccessDataPopup : DataRequestPopup
{
    protected override void Send() => Contexts.game.CreateAppPopup(FailPopup);
}

/// <summary>After a failure the form stays as it was filled, for another try.</summary>
public sealed partial class GdprDeleteDataPopup : DataRequestPopup
{
    bool isSending;

    protected override bool IsEmail(string text) => Email().IsMatch(text);

    protected override void Send()
    {
        // Entity and contexts are handed over now, so what follows the await works with those it
        // began with.
        if (!isSending) Request(LinkedEntity, Contexts).FireAndForget();
    }

    async Task Request(GameEntity popup, Contexts contexts)
    {
        // Set before the await, so that a second click during the request finds it true and sends
        // nothing.
        isSending = true;
        LoadingOverlay.Hold(this);
        var answer = await GdprOptOutHelper.SendDeleteDataRequest(contexts, new(EmailInputLabel.Text, InstallationIds.Device, AdvertisingIdLabel.Text));
        isSending = false;
        LoadingOverlay.Release(this);
        if (answer.Success) popup.Close();
        else contexts.game.CreateAppPopup(FailPopup);
        Tracking.Instance.TrackButtonClicked("delete_my_data", answer.Success ? "success" : "fail");
    }

    [GeneratedRegex(@".+@.+\.[a-zA-Z]+")]
    private static partial Regex Email();
}
