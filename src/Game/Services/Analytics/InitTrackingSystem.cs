/*
 * Creates the run's Tracking from the outside services and gives each service's own tracking class
 * its service, together with the consent blocker.
 */
using Dravik.Services.EventBuilders;
using Dravik.Services.Outside;

namespace Dravik.Services.Analytics;

public sealed class InitTrackingSystem : IInitializeSystem
{
    public void Initialize()
    {
        var outside = OutsideServices.Current;
        // The new object has no answer on consent yet, so its reports wait until SetGdprConsent is
        // called.
        Tracking.Instance = new(outside.Analytics, outside.Attribution, outside.Social);
        FirebaseTrackingService.Instance.Initialize(outside.Analytics, [GdprTrackingEventBlocker.Instance]);
        AdjustTrackingService.Instance.Initialize(outside.Attribution, [GdprTrackingEventBlocker.Instance]);
        FacebookTrackingService.Instance.Initialize(outside.Social, [GdprTrackingEventBlocker.Instance]);
    }
}
