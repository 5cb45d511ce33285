/*
 * Builds the debug console in code: the frame once, and the pages that DebugConsoleView swaps into
 * its list. Console fills the view's public fields, which the view needs before it can attach
 * listeners or show a page. Pages and Page connect their buttons to the view's ShowPage and Try.
 * Value gives each property row one control, which DebugValueRow then reads and writes.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.App.Debugging;

static class DebugConsoleLayout
{
    const float RowHeight = 116, ValueWidth = 380, TypeSize = 38;

    /// <summary>Above the app's canvas and below the splash screen. The counters at the top stay in sight.</summary>
    [Blueprint("DebugConsole")]
    static SceneObject Console()
    {
        var root = Build.View(out DebugConsoleView view);
        root.SceneObject.Add<Canvas>().Order = 500;
        var sheet = root.Card(1040, 1480);
        sheet.Rect.At(0.5f, 0, 0, 20);
        view.Title = sheet.Heading().Size(740, 100).At(0.5f, 1, 0, -28);
        view.Title.Label.AutoSize = true;
        view.BackButton = sheet.IconButton("Back", 96).At(0, 1, 32, -30).Named("PagesButton");
        view.CloseButton = sheet.IconButton("Close", 96).At(1, 1, -32, -30).Named("CloseConsoleButton");
        view.Status = sheet.Text(size: 34).Size(960, 84).At(0.5f, 0, 0, 14);
        (view.Status.Label.AutoSize, view.Status.Label.IsPlain) = (true, true);
        // The list gets what title and status leave free. Above it remain 1480 - 1226 - 104 = 150,
        // of which the heading uses 28 + 100 = 128; below it the status uses 14 + 84 = 98 of the
        // 104.
        var room = sheet.Area(1040, 1226);
        room.Rect.At(0.5f, 0, 0, 104);
        view.List = room.Scroll(padding: new(36, 36, 8, 24)).SceneObject.GetInParents<ScrollView>()!;
        return root;
    }

    internal static SceneObject Pages(IEnumerable<string> names, DebugConsoleView console)
    {
        // Two columns fill the list exactly: 2 * 476 + 16 = 968, which is the width of 1040 less
        // the padding of 36 on both sides. Change these numbers together.
        var grid = Column().Grid(476, RowHeight, columns: 2, spacing: 16);
        foreach (var name in names) grid.SmallButton(name, UiButtonStyle.Subtle).Named($"{name} page").AddClickListener(_ => console.ShowPage(name));
        return grid;
    }

    internal static SceneObject Page(IEnumerable<DebugOption> options, DebugConsoleView console)
    {
        var rows = Column();
        foreach (var option in options)
        {
            // Only properties have a value type; the rest are actions and become buttons. Try
            // catches what an action throws and shows it in the status line, so its task can go
            // unawaited here.
            if (option.ValueType != null) rows.Value(option, console);
            else rows.SmallButton(option.Label, UiButtonStyle.Accent1).Grow().Named(option.Name)
                .AddClickListener(_ => console.Try(option, option.Run).FireAndForget());
        }
        return rows;
    }

    static void Value(this Box rows, DebugOption option, DebugConsoleView console)
    {
        var panel = rows.Panel(RowHeight);
        var name = panel.Heading(size: TypeSize).Size(100, RowHeight - 16).Grow();
        (name.Text, name.Label.Align, name.Label.AutoSize) = (option.Label, TextAlign.Left, true);
        // DebugValueRow.OnCreated attaches listeners only to the controls it finds set, so the
        // assignments below must be done before it runs.
        var row = panel.SceneObject.Add<DebugValueRow>();
        (row.Option, row.Console) = (option, console);
        // Comes before the checks of the type, so that a bool or enum without a public setter is
        // shown as text and gets no control that would fail on use.
        if (!option.CanWrite)
        {
            row.Plain = panel.Text(size: TypeSize).Size(ValueWidth, RowHeight - 16).Named(option.Name);
            (row.Plain.Label.Align, row.Plain.Label.AutoSize, row.Plain.Label.IsPlain) = (TextAlign.Right, true, true);
        }
        else if (option.ValueType == typeof(bool)) row.Switch = panel.Switch().Named(option.Name);
        else if (option.ValueType!.IsEnum) row.Choice = panel.SmallButton("", UiButtonStyle.Light).Size(ValueWidth, RowHeight - 16).Named(option.Name);
        else
        {
            // What is left are the numbers and strings, which DebugOption.Text converts from what
            // was typed.
            row.Field = panel.TextField(maxLength: 2000, width: ValueWidth, height: RowHeight - 28, size: TypeSize).Named(option.Name);
            row.Field.SelectsAllAtFirst = true;
        }
    }

    static Box Column()
    {
        var column = new Box(new("Page", ui: true), Surface.Card).LineUp<VerticalLayout>(16, default);
        column.Rect.Grow();
        return column;
    }

    static UiButton SmallButton(this Box box, string text, UiButtonStyle style)
    {
        // The size is that of a grid cell on the overview of pages; action buttons on a page call
        // Grow on top of it.
        var button = box.Button(style: style).Size(476, RowHeight);
        (button.Text, button.Label.Size) = (text, TypeSize);
        return button;
    }
}
