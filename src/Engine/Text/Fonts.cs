/*
 * Hands out one shared FontFace per font and weight, because building one reads the whole font
 * file into memory. Get serves a named family and falls back to the program's own font; For serves
 * a single letter from whatever system font has it. Both keep their answers for the life of the
 * program, so a family or letter that was not found is not searched for again.
 */
using Dravik.Engine.Ui;
using SkiaSharp;

namespace Dravik.Engine.Text;

/// <summary>Finds fonts: the program's own, a family of the system, or whatever has a letter that both lack.</summary>
static class Fonts
{
    static readonly Dictionary<(string? Family, FontWeight Weight), FontFace> faces = [];
    static readonly Dictionary<(string Family, FontWeight Weight), FontFace> substitutes = [];
    static readonly Dictionary<(int Codepoint, FontWeight Weight), FontFace?> byLetter = [];

    public static FontFace Get(string? family, FontWeight weight)
    {
        if (family is "" or "Inter") family = null;
        if (faces.TryGetValue((family, weight), out var face)) return face;
        // An unknown family is stored with the program's own face under its name. The inner call
        // ends there, as null goes to Own.
        face = family == null ? Own(weight) : System(family, weight) ?? Get(null, weight);
        return faces[(family, weight)] = face;
    }

    /// <summary>A font of the system that has the letter.</summary>
    public static FontFace? For(int codepoint, FontWeight weight)
    {
        if (byLetter.TryGetValue((codepoint, weight), out var face)) return face;
        var typeface = SKFontManager.Default.MatchCharacter(null, Style(weight), null, codepoint);
        // Letters found in the same family share one face. Without a typeface, face is still null
        // from the failed lookup, and that null is kept below.
        if (typeface != null && !substitutes.TryGetValue((typeface.FamilyName, weight), out face))
            substitutes[(typeface.FamilyName, weight)] = face = new(typeface);
        return byLetter[(codepoint, weight)] = face;
    }

    static FontFace Own(FontWeight weight)
    {
        // Black is the Bold file, emboldened. Other weights name their file, so a new one needs a
        // file of that name or InterFont throws.
        var file = weight == FontWeight.Black ? "Bold" : weight.ToString();
        using var data = InterFont.File(file);
        return new(SKTypeface.FromData(data), embolden: weight == FontWeight.Black);
    }

    static FontFace? System(string family, FontWeight weight)
    {
        var typeface = SKFontManager.Default.MatchFamily(family, Style(weight));
        return typeface == null ? null : new(typeface);
    }

    static SKFontStyle Style(FontWeight weight) => new(weight switch
    {
        FontWeight.Light => SKFontStyleWeight.Light,
        FontWeight.Regular => SKFontStyleWeight.Normal,
        FontWeight.Medium => SKFontStyleWeight.Medium,
        FontWeight.SemiBold => SKFontStyleWeight.SemiBold,
        FontWeight.Bold => SKFontStyleWeight.Bold,
        _ => SKFontStyleWeight.Black,
    }, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
}
