/*
 * Adds debug actions that show the no-internet popup on demand and open the address of a screen
 * recorder.
 */
using Dravik.Engine.Web;
using Dravik.Ui.Views;

namespace Dravik.App.Network;

public sealed class SharedCheatsContainer : IRovudezDebugOption
{
    public const string InternetCategory = "99. Internet";

    [Category(InternetCategory)]
    public void ShowNoInternetPopup() => Contexts.sharedInstance.game.CreateGamePopup(NoInternetPopupView.Asset);
}

public sealed class RecordingCheats : IRovudezDebugOption
{
    /// <summary>Where a program for recording the screen can be had.</summary>
    public string RecorderUrl { get; set; } = "";

    /// <summary>
    /// Reads RecorderUrl at the time of the call, so a value set after start-up counts.
    /// </summary>
    public void Record() => WebAddress.Open(RecorderUrl);
}
