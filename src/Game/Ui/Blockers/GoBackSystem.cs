using Dravik.App.Audio;
using Dravik.Engine.Input;
using Dravik.Engine.Timing;

namespace Dravik.Ui.Blockers;

/// <summary>The back key does what the view that came last has asked for, once a frame.</summary>
public sealed class GoBackSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    int lastFrame = -1;

    public void Initialize() => contexts.app.SetGoBackActions([]);

    public void Execute()
    {
        if (!Keyboard.WentDown(Key.Escape) || lastFrame == Clock.Frame) return;
        lastFrame = Clock.Frame;
        if (contexts.app.goBackActions.Value is not [.., var last]) return;
        if (contexts.audio.hasAppAudioSource) contexts.audio.CreateAppAudio(contexts.config.theme.UiImageButton.Sound);
        last();
    }
}
