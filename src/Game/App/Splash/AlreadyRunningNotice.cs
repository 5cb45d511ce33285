using Dravik.Engine.Hosts;

namespace Dravik.App.Splash;

/// <summary>Runs in place of the game while another start has the progress: whoever double-clicks has no console to read.</summary>
public sealed class AlreadyRunningNotice : IProgram
{
    public void Start() => StartNotice.Show(texts => (texts.AlreadyRunningTitle, texts.AlreadyRunningText));

    public void Frame() { }
    public void Pause(bool paused) { }
    public void Quit() { }
}
