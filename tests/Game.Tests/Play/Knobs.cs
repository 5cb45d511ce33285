using System.Globalization;
using System.Text.RegularExpressions;
using Xunit;

namespace Dravik.Tests.Play;

/// <summary>What the environment says about a long run.</summary>
static class Knobs
{
    public static int? Levels => Number("PLAY_LEVELS");

    public static int? From => Number("PLAY_FROM");

    /// <summary>With 1 every stored value is damaged in every way, with 10 a tenth of that is done.</summary>
    public static int? DamageEvery => Number("DAMAGE_EVERY");

    /// <summary>Only the keys that fit this pattern are damaged in turn.</summary>
    public static Regex DamagedKeys => new(Environment.GetEnvironmentVariable("DAMAGE_KEYS") ?? "");

    /// <summary>All, unless PLAY_SETUP names one.</summary>
    public static TheoryData<string> SetUpNames => [.. Environment.GetEnvironmentVariable("PLAY_SETUP") is { } name ? [name] : SetUps.Names];

    static int? Number(string name) => Environment.GetEnvironmentVariable(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : null;
}
