/*
 * Puts a text object on a label, either as fixed words or as a key for the label to localize; a
 * text that takes a value is filled in first.
 */
namespace Dravik.Ui.Widgets;

public static class UiLabelExtensions
{
    public static void SetText(this UiLabel label, IText0 text)
    {
        switch (text)
        {
            case StaticText0 fixedText: label.Text = fixedText.Text; break;
            case LocalizedText0 localized: label.LocalizeTextKey = localized.Key; break;
            default: throw new ArgumentOutOfRangeException(nameof(text), text, "A label can't show this kind of text.");
        }
    }

    public static void SetText(this UiLabel label, IText1 text, object value) => label.SetText(text.ToText0(value));
}
