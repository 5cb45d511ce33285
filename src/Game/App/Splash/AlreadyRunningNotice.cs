using Dravik.Engine.Hosts;
using Dravik.Ui.Texts;

namespace Dravik.App.Splash;

/// <summary>Runs in place of the game while another start has the progress: whoever double-clicks has no console to read.</summary>
public sealed class AlreadyRunningNotice : IProgram
{
    public void Start()
    {
        var texts = LocalizationSystem.Read(LanguageUtil.NameOf(Host.Current.Language));
        StartErrorView.Show(texts["AlreadyRunning.Text"], texts["AlreadyRunning.Title"], texts["AlreadyRunning.Close"]);
    }

    public void Frame() { }
    public void Pause(bool paused) { }
    public void Quit() { }
}
