using Dravik.Engine.Hosts;
using Dravik.Ui.Texts;

namespace Dravik.App.Splash;

/// <summary>Tells the player why this start ends here, in the system's language: nothing of the game's own is read yet.</summary>
static class StartNotice
{
    public static void Show(Func<Localization, (string Title, string Reason)> write)
    {
        var texts = LocalizationSystem.Read(LanguageUtil.NameOf(Host.Current.Language));
        var (title, reason) = write(texts);
        StartErrorView.Show(reason, title, texts.AlreadyRunningClose);
    }
}
