/*
 * Checks how ConfigFile turns JSON into records, and that its errors name the entry at fault.
 * Parse writes a complete, valid Example with one entry replaced, so a failure comes from that
 * entry alone.
 */
using System.ComponentModel.DataAnnotations;
using Dravik.App.Config;
using Dravik.Engine.Maths;
using Xunit;

namespace Dravik.Tests.App;

public class ConfigFileTests
{
    [Theory]
    [InlineData("Size", null, "Size")]
    [InlineData("Size", "[1080]", "Size")]
    [InlineData("Size", "null", "Size")]
    [InlineData("Typo", "1", "Typo")]
    [InlineData("Ease", "[[1, 0], [0, 1]]", "Ease")]
    [InlineData("Ease", "[[0, 0, 1]]", "Ease")]
    [InlineData("Prizes", """[{ "Coins": 1 }, { "Coins": 0 }]""", "Prizes[1]: The field Coins")]
    [InlineData("Prizes", "[null]", "Prizes[0]")]
    [InlineData("Named", """{ "gold": [{ "Coins": 10 }] }""", "Named[gold][0]: The field Coins")]
    public void A_value_that_is_missing_unknown_or_impossible_is_named(string name, string? value, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Parse(name, value)).Message);

    [Fact]
    public void A_curve_is_read_with_its_slopes() =>
        Assert.Equal(1, Parse("Ease", "[[0, 0, 4, 4], [1, 4, 4, 4]]").Ease.Evaluate(0.25f), 0.001f);

    static Example Parse(string name, string? value)
    {
        // The given entry comes last and replaces the default of the same name. A null value
        // leaves the entry out of the JSON, while the text "null" writes a JSON null.
        Dictionary<string, string?> values = new() { ["Size"] = "[1, 2]", ["Ease"] = "[[0, 1]]", ["Prizes"] = "[]", ["Named"] = "{}", [name] = value };
        return ConfigFile.Parse<Example>($"{{ {string.Join(",", values.Where(pair => pair.Value != null).Select(pair => $"\"{pair.Key}\": {pair.Value}"))} }}");
    }

    /// <summary>
    /// Without "property:" the attribute would sit on the constructor parameter and not on the
    /// property.
    /// </summary>
    public sealed record Prize([property: Range(1, 9)] int Coins);

    public sealed record Example(System.Numerics.Vector2 Size, Curve Ease, Prize[] Prizes, Dictionary<string, Prize[]> Named);
}
