using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Hosts;

/// <summary>Runs a program without a window. Clock and pointer are in the caller's hand.</summary>
public sealed class HeadlessHost : Host, IDisposable
{
    const int FrameRate = 60;

    readonly FrameLoop loop;

    public HeadlessHost(IProgram program, int width = 540, int height = 960, ManualDate? date = null)
    {
        Date = date ?? new(new(2026, 1, 1, 12, 0, 0));
        Current = this;
        loop = new(program, Date);
        Screen.Resize(width, height);
        loop.Start();
    }

    /// <summary>The calendar of the running program. It goes on with the frames and can be set.</summary>
    public ManualDate Date { get; }

    /// <summary>What the program wanted to open.</summary>
    public List<Uri> OpenedAddresses { get; } = [];
    public bool HasNetwork { get; set; } = true;

    public override NetworkReachability NetworkStatus => HasNetwork ? NetworkReachability.LocalNetwork : NetworkReachability.NotReachable;

    internal override void OpenAddress(Uri address) => OpenedAddresses.Add(address);

    /// <summary>Runs frames of 1/60 s, until the program wants to quit.</summary>
    public void Frames(int count)
    {
        for (var i = 0; i < count && !IsQuitting; i++)
        {
            Date.Date += TimeSpan.FromSeconds(1) / FrameRate;
            loop.Step(1.0 / FrameRate);
        }
        if (IsQuitting) loop.Quit();
    }

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds * FrameRate - 1e-6));

    public void MovePointer(Vector2 screenPoint) => InputFeed.Move(screenPoint);
    public void Press(PointerButton button = PointerButton.Left) => InputFeed.Press(button, true);
    public void Release(PointerButton button = PointerButton.Left) => InputFeed.Press(button, false);

    public void PressKey(Key key)
    {
        HoldKey(key);
        ReleaseKey(key);
    }

    public void HoldKey(Key key) => InputFeed.Press(key, true);
    public void ReleaseKey(Key key) => InputFeed.Press(key, false);

    public void Type(string text) => InputFeed.Strike(new(null, text));
    public void Turn(float wheel) => InputFeed.Turn(wheel);
    public void LoseFocus() => InputFeed.LoseFocus();
    public void Resize(int width, int height) => Screen.Resize(width, height);
    public void Minimise(bool minimised) => loop.Pause(minimised);

    /// <summary>Quits the program and clears every static of the engine.</summary>
    public void Dispose()
    {
        loop.Quit();
        if (Current == this) Current = null!;
    }
}
