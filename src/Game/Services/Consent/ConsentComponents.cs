/*
 * Holds the state of consent on the app context. GdprLoader fills in the answers and the rules
 * that apply at start-up, and the consent popups replace answers later. ConsentUserDataSystem
 * watches the answers and the policy's acceptance and stores them.
 */
namespace Dravik.Services.Consent;

public enum GdprStatus
{
    NotAffected = 0,
    OptIn = 1,
    OptOut = 2,
}

[App, SingleInstance]
public sealed class GdprAdvertisingComponent : IComponent { public GdprStatus Value; }

[App, SingleInstance]
public sealed class GdprAnalyticsComponent : IComponent { public GdprStatus Value; }

/// <summary>The player's answer about their age.</summary>
[App, SingleInstance, AnyEvent]
public sealed class GdprAgeComponent : IComponent { public GdprStatus Value; }

/// <summary>The player has changed what they consent to.</summary>
[App, AnyEvent]
public sealed class GdprConsentUpdatedComponent : IComponent;

[App, SingleInstance]
public sealed class PrivacyPolicyAcceptedComponent : IComponent { public bool Value; }

/// <summary>
/// Set as well when the popup is forced by the cheat, whatever the region.
/// </summary>
[App, SingleInstance]
public sealed class UserAffectedByGdprComponent : IComponent;

[App, SingleInstance]
public sealed class UserAffectedByCcpaComponent : IComponent;
