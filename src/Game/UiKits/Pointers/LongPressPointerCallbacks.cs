/*
 * Turns a press held long enough into one OnLongPressDown and one matching OnLongPressUp.
 * PointerCallbacks reports the press and Arm sets a due time; Update raises the down event once
 * that time is reached, and Release closes the pair. PointerCallbacks must be assigned by the time
 * OnCreated runs, or nothing is subscribed and an error is logged.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Util.Delegates;

namespace Dravik.UiKits.Pointers;

/// <summary>Tells of a press that is held for a while of real time, and of its release. Both carry the press.</summary>
public sealed class LongPressPointerCallbacks : Component, IUpdated
{
    PointerEvent press = new();
    /// <summary>
    /// Infinity means that no press is waiting, so Update's comparison needs no extra flag.
    /// </summary>
    double dueTime = double.PositiveInfinity;
    bool owesRelease;

    public PointerCallbacks PointerCallbacks;

    public float LongPressActivationDelay { get; set => field = Math.Max(0, value); } = 0.7f;

    public event GenericEvent<LongPressPointerCallbacks, PointerEvent>? OnLongPressDown, OnLongPressUp;

    protected override void OnCreated()
    {
        if (!HasCallbacks("register")) return;
        PointerCallbacks.OnDown += Arm;
        PointerCallbacks.OnUp += Release;
    }

    protected override void OnDestroyed()
    {
        if (!HasCallbacks("unregister")) return;
        PointerCallbacks.OnDown -= Arm;
        PointerCallbacks.OnUp -= Release;
    }

    void IUpdated.Update()
    {
        if (Clock.UnscaledTime < dueTime) return;
        (dueTime, owesRelease) = (double.PositiveInfinity, true);
        OnLongPressDown?.Invoke(this, press);
    }

    /// <summary>
    /// With the delay at 0.7, a press at 10.0 is due at 10.7; a release at 10.5 raises neither
    /// event.
    /// </summary>
    void Arm(PointerCallbacks sender, PointerEvent e) => (press, dueTime) = (e, Clock.UnscaledTime + LongPressActivationDelay);

    void Release(PointerCallbacks sender, PointerEvent e)
    {
        dueTime = double.PositiveInfinity;
        if (!owesRelease) return;
        owesRelease = false;
        OnLongPressUp?.Invoke(this, press);
    }

    bool HasCallbacks(string attempt)
    {
        if (PointerCallbacks == null) Log.Error($"Tried to {attempt} from PointerCallbacks, but it was null, at LongPressPointerCallbacks");
        return PointerCallbacks != null;
    }
}
