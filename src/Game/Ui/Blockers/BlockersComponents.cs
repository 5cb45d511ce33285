namespace Dravik.Ui.Blockers;

/// <summary>Why the splash screen makes room.</summary>
public enum SplashScreenBlockerReason
{
    Gdpr = 0,
    ConsentAlert = 1,
    ForceUpdate = 2,
    NoInternet = 3,
    PlayFabLoginScreen = 4,
    PrivacyPolicyNotice = 5,
}

/// <summary>Whoever wants all of the game's interface hidden. Changed in place, then replaced with itself.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class GameUiBlockersComponent : IComponent { public HashSet<object> Value; }

/// <summary>Whoever wants the main track's interface hidden. Changed in place, then replaced with itself.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class DefaultGameUiBlockersComponent : IComponent { public HashSet<object> Value; }

/// <summary>This modal leaves the game's interface on screen.</summary>
[Game]
public sealed class GameUiIgnoreModalComponent : IComponent;

/// <summary>The screen behind this popup isn't dimmed.</summary>
[Game]
public sealed class HidePopupBackgroundComponent : IComponent;

[App, SingleInstance, AnyEvent]
public sealed class SplashScreenBlockersComponent : IComponent { public HashSet<SplashScreenBlockerReason> Value; }

/// <summary>What the back key does, oldest first; the last one runs.</summary>
[App, SingleInstance]
public sealed class GoBackActionsComponent : IComponent { public List<Action> Value; }
