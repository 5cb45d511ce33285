using System.Globalization;

namespace Dravik.Util.Texts;

/// <summary>What a label can show.</summary>
public interface IText0;

/// <summary>Stays the same in every language.</summary>
public sealed record StaticText0(string Text) : IText0
{
    public static readonly StaticText0 Empty = new("");
}

/// <summary>Follows the language.</summary>
public sealed record LocalizedText0(string Key) : IText0;

/// <summary>A text with a place for one value.</summary>
public interface IText1
{
    IText0 ToText0(object value);
}

public sealed record StaticText1(string Text) : IText1
{
    public static readonly StaticText1 JustTheElement = new("{0}");
    public static readonly StaticText1 LowercaseCharacterXAndTheElement = new("x{0}");
    public static readonly StaticText1 CharacterPlusAndTheElement = new("+{0}");

    public string ToStaticString(object value) => string.Format(CultureInfo.InvariantCulture, Text, value);
    public StaticText0 ToText0(object value) => new(ToStaticString(value));

    IText0 IText1.ToText0(object value) => ToText0(value);
}
