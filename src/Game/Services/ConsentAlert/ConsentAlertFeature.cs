/*
 * Answers requests for the system's question about tracking. Setting ShowConsentAlert on the app
 * context wakes the system, which takes the request off and shows either an explaining popup or
 * the question itself. Allow in that popup leads on to the question; any other answer ends there.
 * Both ways finish in the request's OnComplete, if it has one.
 */
using Dravik.Engine.Assets;
using Dravik.Services.Analytics;
using Dravik.Services.Privacy;
using Dravik.Ui.Views;
using Dravik.Util.Logging;

namespace Dravik.Services.ConsentAlert;

public sealed class ConsentAlertFeature : Feature
{
    public ConsentAlertFeature(Contexts contexts) => Add(new ShowConsentAlertSystem(contexts));
}

/// <summary>Puts the system's question about tracking, after our own explanation if there is one. Whoever asked is answered once.</summary>
public sealed class ShowConsentAlertSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.ShowConsentAlert);

    protected override bool Filter(AppEntity entity) => entity.hasShowConsentAlert;

    protected override void Execute(List<AppEntity> entities)
    {
        var (request, config) = (contexts.app.showConsentAlert, contexts.config.app);
        // The request is read before this, since the context no longer has it afterwards. Removing
        // it makes room for the next one.
        contexts.app.RemoveShowConsentAlert();
        // A type that prints as 1 gives "ConsentAlertPrePopup1". Where no blueprint has the name,
        // the system's question comes at once.
        var popup = FormattableString.Invariant($"ConsentAlertPrePopup{config.ConsentAlertPopupType}");
        if (config.ConsentAlertShowPreConsent && Blueprints.Find(popup) != null) ShowPrePopup(popup, request);
        else ShowNativePopup(request);
    }

    void ShowPrePopup(string name, ShowConsentAlertComponent request)
    {
        Tracking.Instance.TrackPreConsentAlertShow(request.Trigger);
        var (popup, isAnswered) = (contexts.game.CreateAppPopup(name), false);
        popup.AddConsentAlertPrePopup(request.Trigger, Answer);
        popup.OnDestroyEntity += _ => Answer(ConsentAlertPrePopupResult.Later);

        void Answer(ConsentAlertPrePopupResult result)
        {
            // A button answers through the component, and the end of the popup's entity answers
            // Later. Whichever comes first counts, and the other is dropped, so neither the
            // tracking nor OnComplete runs twice.
            if (isAnswered) return;
            isAnswered = true;
            Tracking.Instance.TrackPreConsentAlertResult(result, request.Trigger);
            // Deny and Later don't put the system's question. The asker gets the status as it
            // stands.
            if (result == ConsentAlertPrePopupResult.Allow) ShowNativePopup(request);
            else request.OnComplete?.Invoke(PrivacyService.Instance.GetTrackingAuthorizationStatus());
        }
    }

    void ShowNativePopup(ShowConsentAlertComponent request)
    {
        Tracking.Instance.TrackConsentAlertShow(request.Trigger);
        PrivacyService.Instance.RequestTrackingAuthorization(status =>
        {
            if (status.IsRefusal()) Tracking.Instance.TrackConsentAlertCancel(request.Trigger);
            if (status == TrackingAuthorizationStatus.Authorized) Tracking.Instance.TrackConsentAlertOk(request.Trigger);
            // Stored before the asker is told, so that OnComplete already finds the new status in
            // the app context.
            contexts.app.ReplaceTrackingAuthorizationStatus(status);
            request.OnComplete?.Invoke(status);
        });
    }
}

/// <summary>This platform never asks at the start, whatever the configuration says.</summary>
public static class ShowConsentAlertOnAppStartLoader
{
    static readonly NamedLoggerAdapter logger = new(typeof(ShowConsentAlertOnAppStartLoader).FullName!);

    /// <summary>
    /// The task is complete when it is returned, so whoever awaits it goes straight on, and no
    /// request is made.
    /// </summary>
    public static Task Start()
    {
        logger.Debug("Skip Consent Alert");
        return Task.CompletedTask;
    }
}
