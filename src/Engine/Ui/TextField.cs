/*
 * Turns clicks and key strokes into edits of one string and mirrors the result in a label and a
 * few graphics. In each frame of editing, Update takes the strokes, Follow makes each a caret move
 * or a call to Replace, and Show then copies text, caret and selection to the scene. Show touches
 * the label and all four graphics without a null check, so they have to be assigned before the
 * text is set or the component is enabled.
 */
using System.Globalization;
using System.Text;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Ui;

/// <summary>
/// One line that the player types into. A click begins the editing; Enter, Escape or a click elsewhere ends it. Meanwhile
/// the keys reach nobody else.
/// </summary>
public sealed class TextField : Component, IPointerDown, IUpdated
{
    const double BlinkTime = 0.53;

    string text = "";
    /// <summary>
    /// Index into the text in UTF-16 units, from 0 to its length.
    /// </summary>
    int caret;
    /// <summary>
    /// The only selection there is: all or nothing. The next edit replaces the whole text.
    /// </summary>
    bool isAllSelected;
    /// <summary>
    /// Lets Update tell the click that began the editing from a later one that ends it.
    /// </summary>
    int beginFrame;
    double lastStroke;

    /// <summary>Fills a masked rectangle, in which it slides to keep the caret in sight.</summary>
    public TextLabel Label { get; set; } = null!;
    public Graphic Placeholder { get; set; } = null!;
    /// <summary>Hangs on the label's left edge, and so does the selection.</summary>
    public Graphic Caret { get; set; } = null!;
    public Graphic Selection { get; set; } = null!;
    public Graphic FocusMark { get; set; } = null!;

    /// <summary>
    /// Counted in UTF-16 units. It limits what is typed or pasted, not what is set through Text.
    /// </summary>
    public int MaxLength { get; set; } = 200;

    /// <summary>What is typed after the first click replaces the text.</summary>
    public bool SelectsAllAtFirst { get; set; }

    public bool IsEditing { get; private set; }

    /// <summary>The player changed the text.</summary>
    public event Action<string>? Changed;

    /// <summary>The editing is over, however it ended.</summary>
    public event Action<string>? Ended;

    /// <summary>Setting it tells nobody.</summary>
    public string Text
    {
        get => text;
        set
        {
            (text, caret) = (value, value.Length);
            Show();
        }
    }

    public void BeginEditing()
    {
        (IsEditing, isAllSelected, caret) = (true, SelectsAllAtFirst, text.Length);
        (beginFrame, lastStroke) = (Clock.Frame, Clock.UnscaledTime);
        Show();
    }

    public void EndEditing()
    {
        // Ended is raised once for each editing, though OnDisabled also comes here when nobody is
        // typing.
        if (!IsEditing) return;
        IsEditing = isAllSelected = false;
        Show();
        Ended?.Invoke(text);
    }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        var wasEditing = IsEditing;
        BeginEditing();
        // The first click leaves everything selected; only a further one places the caret.
        if (!wasEditing && SelectsAllAtFirst) return;
        // Measured from the label's left edge, as WidthOf measures, so the nearest stop wins. With
        // stops at 0, 10 and 24 a click at 18 picks the last, which is 6 away and not 8.
        var x = Label.Rect.ToLocal(new(e.Position, 0)).X - Label.Rect.LocalRect.X;
        (caret, isAllSelected) = (Stops.MinBy(stop => MathF.Abs(Label.WidthOf(stop) - x)), false);
        Show();
    }

    void IUpdated.Update()
    {
        if (!IsEditing) return;
        var strokes = Keyboard.TakeStrokes();
        // Enter or Escape ends the loop too, and the strokes behind it are dropped.
        for (var i = 0; i < strokes.Count && IsEditing; i++) Follow(strokes[i]);
        // A click on the field itself has renewed beginFrame in this frame, so the editing goes
        // on.
        if (Pointer.WentDown() && beginFrame != Clock.Frame) EndEditing();
        // Shown for the first half of each period of 1.06 seconds: hidden 0.6 seconds after a
        // stroke, back at 1.2.
        Caret.Enabled = IsEditing && (Clock.UnscaledTime - lastStroke) % (2 * BlinkTime) < BlinkTime;
    }

    protected override void OnEnabled() => Show();

    protected override void OnDisabled() => EndEditing();

    /// <summary>Where the caret can stand: never inside what reads as one letter.</summary>
    int[] Stops => [.. StringInfo.ParseCombiningCharacters(text), text.Length];

    /// <summary>
    /// Gives 0 at the start of the text, so that Backspace there replaces an empty range.
    /// </summary>
    int Before => Stops.LastOrDefault(stop => stop < caret);

    int After => Stops.FirstOrDefault(stop => stop > caret, text.Length);

    void Follow(Stroke stroke)
    {
        lastStroke = Clock.UnscaledTime;
        switch (stroke.Key)
        {
            case null: Replace(caret, caret, stroke.Text); break;
            case Key.Paste: Replace(caret, caret, Host.Current.Clipboard); break;
            case Key.Backspace: Replace(Before, caret, ""); break;
            case Key.Delete: Replace(caret, After, ""); break;
            case Key.Left: (caret, isAllSelected) = (Before, false); break;
            case Key.Right: (caret, isAllSelected) = (After, false); break;
            case Key.Home: (caret, isAllSelected) = (0, false); break;
            case Key.End: (caret, isAllSelected) = (text.Length, false); break;
            case Key.SelectAll: isAllSelected = true; break;
            case Key.Copy: Host.Current.Clipboard = text; break;
            case Key.Enter or Key.Escape: EndEditing(); break;
        }
        Show();
    }

    void Replace(int start, int end, string typed)
    {
        // Whatever range the key asked for, a full selection widens it to the whole text.
        if (isAllSelected) (start, end, isAllSelected) = (0, text.Length, false);
        var (old, line) = (text, new StringBuilder(text[..start]));
        // Dropping control characters keeps the text on one line: a pasted "a", line break, "b"
        // becomes "ab".
        foreach (var rune in typed.EnumerateRunes().Where(rune => !Rune.IsControl(rune)))
        {
            // Counts the kept tail too and never splits a rune: at 9 of 10 units an emoji of two
            // no longer fits, and the rest of the paste goes with it.
            if (line.Length + rune.Utf16SequenceLength + old.Length - end > MaxLength) break;
            line.Append(rune);
        }
        (text, caret) = (line + old[end..], line.Length);
        // Backspace at the start, for example, changes nothing and so tells nobody.
        if (text != old) Changed?.Invoke(text);
    }

    void Show()
    {
        Label.Text = text;
        Placeholder.Enabled = text == "";
        FocusMark.Enabled = IsEditing;
        Caret.Enabled = IsEditing;
        Selection.Enabled = isAllSelected;
        var x = IsEditing ? Label.WidthOf(caret) : 0;
        Caret.Rect.AnchoredPosition = new(x, 0);
        if (isAllSelected) Selection.Rect.SetSize(0, Label.WidthOf(text.Length));
        // Slides left by as much as the caret would stick out: in a room of 300 a caret 2 wide at
        // 320 gives -22, one at 100 gives 0.
        Label.Rect.AnchoredPosition = new(-Math.Max(0, x + Caret.Rect.LocalRect.Width - Label.Rect.LocalRect.Width), 0);
    }
}
