using Dravik.App.Config;
using Xunit;

namespace Dravik.Tests.App;

public class ConfigFileTests
{
    const string Rest = "\"EnableInstagramButton\": false, \"RenamedPreferences\": {}";

    [Theory]
    [InlineData("{ " + Rest + " }")]
    [InlineData("{ \"ReferenceResolution\": [1080], " + Rest + " }")]
    [InlineData("{ \"ReferenceResolution\": [0, 1920], " + Rest + " }")]
    [InlineData("{ \"ReferenceResolution\": null, " + Rest + " }")]
    public void A_value_that_is_missing_or_impossible_is_named(string text) =>
        Assert.Contains("ReferenceResolution", Assert.ThrowsAny<Exception>(() => ConfigFile.Parse<AppConfig>(text)).Message);

    [Fact]
    public void A_value_that_nobody_reads_is_named() =>
        Assert.Contains("Typo", Assert.ThrowsAny<Exception>(() =>
            ConfigFile.Parse<AppConfig>("{ \"ReferenceResolution\": [1080, 1920], \"Typo\": 1, " + Rest + " }")).Message);
}
