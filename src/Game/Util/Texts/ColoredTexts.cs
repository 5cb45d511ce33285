/*
 * Each named colour goes through Colorize, which writes the colour as # and its hex digits and
 * leaves the tag itself to LoggingStyleUtils.
 */
using Dravik.Util.Logging;

namespace Dravik.Util.Texts;

/// <summary>Wraps a text in the tag of a colour.</summary>
public static class ColoredTexts
{
    public static string Colorize(this string text, Color color) => LoggingStyleUtils.ColoredLog($"#{color.ToHtmlRgb()}", text);

    public static string Red(this string text) => text.Colorize(new(1, 0, 0));
    /// <summary>
    /// Given in steps of 255, while the constructor calls around it take parts from 0 to 1: 235 is
    /// about 0.92, so this isn't the full yellow of (1, 1, 0).
    /// </summary>
    public static string Yellow(this string text) => text.Colorize(ColorExtensions.FromRGB255(255, 235, 4));
    public static string Green(this string text) => text.Colorize(new(0, 1, 0));
    public static string Magenta(this string text) => text.Colorize(Color.Magenta);
    public static string Blue(this string text) => text.Colorize(new(0, 0, 1));
    public static string Cyan(this string text) => text.Colorize(new(0, 1, 1));
    public static string White(this string text) => text.Colorize(Color.White);
    public static string Gray(this string text) => text.Colorize(new(0.5f, 0.5f, 0.5f));
    public static string Black(this string text) => text.Colorize(Color.Black);
}
