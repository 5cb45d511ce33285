using Dravik.Engine.Input;

namespace Dravik.Engine.Hosts;

/// <summary>Runs a program without a window. Clock and pointer are in the caller's hand.</summary>
public sealed class HeadlessHost : Host, IDisposable
{
    public HeadlessHost(IProgram program, int width = 540, int height = 960) => throw new NotImplementedException();

    public override bool HasWindow => false;
    public override void SetFullScreen(bool fullScreen) { }

    /// <summary>What the program wanted to open.</summary>
    public List<Uri> OpenedAddresses { get; } = [];
    public override void OpenAddress(Uri address) => OpenedAddresses.Add(address);

    /// <summary>Runs frames of 1/60 s.</summary>
    public void Frames(int count) => throw new NotImplementedException();
    public void Seconds(double seconds) => throw new NotImplementedException();

    public void MovePointer(Vector2 screenPoint) => throw new NotImplementedException();
    public void Press(PointerButton button = PointerButton.Left) => throw new NotImplementedException();
    public void Release(PointerButton button = PointerButton.Left) => throw new NotImplementedException();
    public void PressKey(Key key) => throw new NotImplementedException();
    public void Turn(float wheel) => throw new NotImplementedException();
    public void LoseFocus() => throw new NotImplementedException();
    public void Resize(int width, int height) => throw new NotImplementedException();
    public void Minimise(bool minimised) => throw new NotImplementedException();

    /// <summary>Quits the program and clears every static of the engine.</summary>
    public void Dispose() => throw new NotImplementedException();
}
