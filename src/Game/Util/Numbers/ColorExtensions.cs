/*
 * Converts between colours with parts from 0 to 1 and their byte, hex and named forms, and changes
 * their saturation.
 */
namespace Dravik.Util.Numbers;

public static class ColorExtensions
{
    /// <summary>0 is grey, 1 the colour itself.</summary>
    public static Color Saturation(this Color color, float saturation)
    {
        // The weights add up to 1, so greys stay as they are. Pure red has grey 0.3 and at
        // saturation 0.5 becomes 0.65, 0.15, 0.15.
        var grey = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
        return new(float.Lerp(grey, color.R, saturation), float.Lerp(grey, color.G, saturation), float.Lerp(grey, color.B, saturation), color.A);
    }

    public static Color FromRGBA255(float r, float g, float b, float a) => new(r / 255, g / 255, b / 255, a / 255);
    public static Color FromRGB255(float r, float g, float b) => FromRGBA255(r, g, b, 255);

    /// <summary>Reads a hash with 3, 4, 6 or 8 digits, or a colour's name on the web. Anything else is magenta.</summary>
    public static Color FromHtmlColor(string? text)
    {
        if (text is ['#', .. var digits] && digits.All(char.IsAsciiHexDigit))
        {
            // Doubles each digit of the short form: f80 becomes ff8800.
            if (digits.Length is 3 or 4) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
            return Color.TryHex(digits, out var color) ? color : Color.Magenta;
        }
        var named = System.Drawing.Color.FromName(text ?? "");
        // FromName returns a colour even for unknown names, hence the check; names of system
        // colours are refused too.
        return named is { IsKnownColor: true, IsSystemColor: false } ? FromRGBA255(named.R, named.G, named.B, named.A) : Color.Magenta;
    }

    /// <summary>Six digits, without hash and alpha.</summary>
    public static string ToHtmlRgb(this Color color)
    {
        return Convert.ToHexString([Byte(color.R), Byte(color.G), Byte(color.B)]);

        static byte Byte(float part) => (byte)Math.Clamp(MathF.Round(part * 255), 0, 255);
    }

    /// <summary>
    /// Compares digits as text and ignores this colour's alpha; short forms, eight digits and names
    /// don't match.
    /// </summary>
    public static bool IsHtmlColor(this Color color, string? text) =>
        color.ToHtmlRgb().Equals(text?.Replace("#", ""), StringComparison.OrdinalIgnoreCase);
}
