using Dravik.Services.Privacy;

namespace Dravik.Services.ConsentAlert;

public enum ConsentAlertPrePopupResult
{
    Allow = 0,
    Deny = 1,
    Later = 2,
}

/// <summary>Asks for the system's question about tracking.</summary>
[App, SingleInstance]
public sealed class ShowConsentAlertComponent : IComponent
{
    public string Trigger;
    public Action<TrackingAuthorizationStatus>? OnComplete;
}

/// <summary>On the popup that comes before that question.</summary>
[Game]
public sealed class ConsentAlertPrePopupComponent : IComponent
{
    public string Trigger;
    public Action<ConsentAlertPrePopupResult> OnComplete;
}
