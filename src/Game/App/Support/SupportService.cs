/*
 * Opens the help screen under a loading overlay and waits until its view is ready, the screen is
 * closed or the patience runs out. Show then takes the banner away, or closes the screen and opens
 * the no-internet popup. Both Show and Hide work on the one screen held in helpDesk.
 */
using Dravik.App.Network;
using Dravik.Monetization.Ads;
using Dravik.Ui.Loading;
using Dravik.Ui.Views;
using Dravik.Util.Logging;

namespace Dravik.App.Support;

/// <summary>Opens the help desk, one at a time, and keeps the banner away from it.</summary>
public sealed class SupportService : Singleton<SupportService>
{
    static readonly NamedLoggerAdapter logger = new(typeof(SupportService).FullName!);
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Still holds the last screen after it is closed, so Show checks isEnabled and not just for
    /// null.
    /// </summary>
    GameEntity? helpDesk;

    /// <summary>A view with a <see cref="HelpDeskView"/>.</summary>
    public ViewKey HelpDesk { get; set; } = "HelpDeskScreen";

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Ends when the help desk stands, has failed or was closed again.</summary>
    public async Task Show()
    {
        if (helpDesk is { isEnabled: true }) return;
        logger.Info("Initialize Zendesk");
        var screen = helpDesk = Contexts.game.CreateAppScreen(HelpDesk);
        var timer = UnscaledEngineTimer.FromStarted();
        LoadingOverlay.Hold(screen, fadesIn: true);
        // Failed (3) ends the wait just as Initialized (2) does. At 0 or 1 it goes on until the 5
        // seconds are up, and that counts as a failure below.
        await AsyncExtensions.AwaitUntil(() => !screen.isEnabled || StatusOf(screen) >= HelpDeskStatus.Initialized || timer.HasReached(patience));
        LoadingOverlay.Release(screen);
        // Closed while loading: no error popup, and the banner hasn't been touched yet.
        if (!screen.isEnabled) return;
        if (StatusOf(screen) == HelpDeskStatus.Initialized)
        {
            logger.Info("Zendesk initialized");
            AdService.Instance.DestroyBanner();
            // Bound to the end of the entity and not to Hide, so closing the screen by another way
            // brings the banner back too.
            screen.OnDestroyEntity += _ => AdService.Instance.ShowBanner();
            return;
        }
        logger.Error("Zendesk failed to initialize");
        Hide();
        Contexts.game.CreateAppPopup(NoInternetPopupView.Asset);
    }

    public void Hide() => helpDesk.Close();

    static HelpDeskStatus StatusOf(GameEntity screen) => screen is { hasView: true, view.Value: HelpDeskView desk } ? desk.Status : HelpDeskStatus.NotStarted;
}
