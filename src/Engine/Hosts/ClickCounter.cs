/*
 * Counts mouse presses by asking the system itself, in a way of its own for Windows, macOS and
 * X11. Open picks the counter, and each call of Count brings the shared array up to date and
 * returns it. Windows and X11 count up from zero, while macOS reports totals that the system
 * keeps, so it is the difference between two calls that tells of new clicks.
 */
using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Counts presses of mouse buttons anywhere on the desktop. The window library shows the state of a frame only, so it
/// never tells of a click that began and ended within one.
/// </summary>
abstract class ClickCounter
{
    /// <summary>
    /// Left, right, middle. Count hands out a view of this array, so numbers that a caller still
    /// holds change with the next call; to compare, it has to copy them.
    /// </summary>
    protected readonly int[] presses = new int[3];

    /// <summary>None where the system can't tell.</summary>
    public static ClickCounter? Open()
    {
        // Native libraries load at the first call into them. Of the three only Connect makes one
        // here, so it is a Linux without the X libraries that ends in the catch.
        try
        {
            return OperatingSystem.IsLinux() ? X11Counter.Connect()
                : OperatingSystem.IsWindows() ? new WindowsCounter()
                : OperatingSystem.IsMacOS() ? new MacCounter()
                : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Presses of the left, right and middle button so far.</summary>
    public abstract ReadOnlySpan<int> Count();

    sealed class WindowsCounter : ClickCounter
    {
        public override ReadOnlySpan<int> Count()
        {
            // The lowest bit says that the button went down since the last question. It is the one under the finger, not
            // the one that a left-handed player made of it.
            var first = GetSystemMetrics(SwapButton) == 0 ? 0 : 1;
            // Asking also clears the bit, so a press is counted once. With swapped buttons first
            // is 1: key 1, the physical left, adds to presses[1], the right click.
            if ((GetAsyncKeyState(1) & 1) != 0) presses[first]++;
            if ((GetAsyncKeyState(2) & 1) != 0) presses[1 - first]++;
            if ((GetAsyncKeyState(4) & 1) != 0) presses[2]++;
            return presses;
        }

        const int SwapButton = 23;

        [DllImport("user32")]
        static extern short GetAsyncKeyState(int key);

        [DllImport("user32")]
        static extern int GetSystemMetrics(int index);
    }

    sealed class MacCounter : ClickCounter
    {
        public override ReadOnlySpan<int> Count()
        {
            // The system does the adding up, so its totals replace the old numbers, and presses
            // between two calls are included.
            presses[0] = (int)CGEventSourceCounterForEventType(0, 1);
            presses[1] = (int)CGEventSourceCounterForEventType(0, 3);
            presses[2] = (int)CGEventSourceCounterForEventType(0, 25);
            return presses;
        }

        [DllImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
        static extern uint CGEventSourceCounterForEventType(int source, uint type);
    }

    /// <summary>A connection of its own that hears of raw button events.</summary>
    sealed class X11Counter(nint display, int extension) : ClickCounter
    {
        const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1;

        readonly byte[] map = new byte[32];

        public static X11Counter? Connect()
        {
            var display = XOpenDisplay(null);
            if (display == 0) return null;
            var (major, minor) = (2, 0);
            // The two calls report success in opposite ways: 0 is a failure of the first and a
            // success of the second. The extension's number is kept, because Count needs it to
            // tell this extension's events from others.
            if (XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0
                || XIQueryVersion(display, ref major, ref minor) != 0)
            {
                _ = XCloseDisplay(display);
                return null;
            }
            // Each kind of event has one bit in the mask: 15 lies in byte 1 at bit 15 - 8 = 7, so
            // that byte is 128. The array is pinned because the native call gets its bare address
            // within a struct.
            var bits = GCHandle.Alloc(new byte[] { 0, 1 << (RawButtonPress - 8), 0, 0 }, GCHandleType.Pinned);
            var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits.AddrOfPinnedObject() };
            // Raw events are delivered to root windows only, whichever window the pointer is over.
            _ = XISelectEvents(display, XDefaultRootWindow(display), ref mask, 1);
            // Xlib gathers requests in a buffer; without this the selection would wait there until
            // a later call sends it.
            _ = XFlush(display);
            bits.Free();
            return new(display, extension);
        }

        public override ReadOnlySpan<int> Count()
        {
            // XNextEvent blocks on an empty queue, so it is called only while something is
            // pending.
            while (XPending(display) > 0)
            {
                _ = XNextEvent(display, out var next);
                // The event's data exists only once XGetEventData has succeeded, and then
                // XFreeEventData must follow. The order of the tests keeps that pair together:
                // whatever is skipped here has claimed nothing.
                if (next.Type != GenericEvent || next.Extension != extension || XGetEventData(display, ref next) == 0) continue;
                if (next.Kind == RawButtonPress)
                    switch (Meaning(Marshal.ReadInt32(next.Data, RawEventDetail)))
                    {
                        // X numbers the middle button 2 and the right one 3, the reverse of their
                        // places in the array. Other numbers, such as those of the wheel, count
                        // nothing.
                        case 1: presses[0]++; break;
                        case 2: presses[2]++; break;
                        case 3: presses[1]++; break;
                    }
                XFreeEventData(display, ref next);
            }
            return presses;
        }

        /// <summary>What the player made of a button: left-handed ones swap them.</summary>
        int Meaning(int button)
        {
            // Raw events carry the physical number. With a map of 3, 2, 1 the physical button 1
            // becomes 3, a right click. The map is read at each press, so a changed setting counts
            // at once.
            var count = XGetPointerMapping(display, map, map.Length);
            return button > 0 && button <= count ? map[button - 1] : button;
        }

        /// <summary>Where a raw event holds the button's number, on 64-bit systems.</summary>
        const int RawEventDetail = 56;

        [StructLayout(LayoutKind.Sequential)]
        struct EventMask
        {
            public int Device, Length;
            public nint Bits;
        }

        /// <summary>
        /// Xlib writes a whole event, 24 longs or 192 bytes on 64-bit systems. A smaller struct
        /// would let it write past the end.
        /// </summary>
        [StructLayout(LayoutKind.Explicit, Size = 192)]
        struct Event
        {
            [FieldOffset(0)] public int Type;
            [FieldOffset(32)] public int Extension;
            [FieldOffset(36)] public int Kind;
            [FieldOffset(48)] public nint Data;
        }

        [DllImport("libX11.so.6")] static extern nint XOpenDisplay(string? name);
        [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
        [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
        [DllImport("libX11.so.6")] static extern int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);
        [DllImport("libX11.so.6")] static extern int XPending(nint display);
        [DllImport("libX11.so.6")] static extern int XNextEvent(nint display, out Event next);
        [DllImport("libX11.so.6")] static extern int XGetEventData(nint display, ref Event cookie);
        [DllImport("libX11.so.6")] static extern void XFreeEventData(nint display, ref Event cookie);
        [DllImport("libX11.so.6")] static extern int XGetPointerMapping(nint display, [Out] byte[] map, int length);
        [DllImport("libX11.so.6")] static extern int XFlush(nint display);
        [DllImport("libXi.so.6")] static extern int XIQueryVersion(nint display, ref int major, ref int minor);
        [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, ref EventMask mask, int masks);
    }
}
