/*
 * Keeps one control and one property in step. Read copies the property's text into the control the
 * row has. Changes by the player go through Write into the console's Try, which reports failures
 * and reads the page's rows again. `isReading` and `shown` keep a mere refresh or an unchanged
 * field from being written back.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.App.Debugging;

/// <summary>A property in the console, with the one control that its type calls for.</summary>
public sealed class DebugValueRow : Component
{
    public UiSwitch? Switch;
    public TextField? Field;

    /// <summary>Steps through the values of an enumeration.</summary>
    public UiButton? Choice;

    /// <summary>For what can't be changed.</summary>
    public UiLabel? Plain;

    bool isReading;
    string shown = "";

    public DebugOption Option { get; set; } = null!;
    public DebugConsoleView Console { get; set; } = null!;

    public void Read()
    {
        try
        {
            shown = Option.Text;
        }
        catch (Exception error)
        {
            // Many values are only there while their feature runs.
            Log.Warn($"The debug option {Option.Name} can't be read: {error.Message}");
            shown = "failed";
        }
        isReading = true;
        // The flag makes Write ignore a toggle event raised by this very call. A value that
        // couldn't be read shows as off.
        if (Switch != null && Switch.IsToggled != (shown == bool.TrueString)) Switch.SetIsToggled(!Switch.IsToggled, animated: false);
        isReading = false;
        // A field in use is left alone, since any option that runs refreshes the whole page and
        // would wipe out half-typed text.
        if (Field is { IsEditing: false }) Field.Text = shown;
        Choice?.Text = shown;
        Plain?.Text = shown;
    }

    protected override void OnCreated()
    {
        Switch?.AddToggleListener(toggle => Write(() => Option.Value = toggle.IsToggled));
        Choice?.AddClickListener(_ => Write(() => Option.Value = NextValue()));
        Field?.Ended += text =>
        {
            if (text != shown) Write(() => Option.Text = text);
        };
    }

    object? NextValue()
    {
        var values = Enum.GetValues(Option.ValueType!);
        // The last of three values wraps round: (2 + 1) % 3 = 0. A value the enum doesn't define
        // has index -1 and leads to the first.
        return values.GetValue((Array.IndexOf(values, Option.Value) + 1) % values.Length);
    }

    void Write(Action write)
    {
        if (isReading) return;
        // The change runs inside the delegate, so that what a setter or a conversion throws lands
        // in Try's catch.
        Console.Try(Option, () =>
        {
            write();
            return Task.CompletedTask;
        }).FireAndForget();
    }
}
