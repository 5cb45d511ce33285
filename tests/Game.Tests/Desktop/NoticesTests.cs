/*
 * Compares the packages listed in the program's deps.json with the text of the notices, both read
 * from the folder the tests run in.
 */
using System.Text.Json;
using Xunit;

namespace Dravik.Tests.Desktop;

public class NoticesTests
{
    [Fact]
    public void Every_library_that_comes_with_the_game_is_named_in_the_notices()
    {
        var notices = Read("THIRD-PARTY-NOTICES.md");
        using var program = JsonDocument.Parse(Read("Dravik.deps.json"));
        // An entry such as Some.NativeAssets.Linux/1.0 is cut to Some.
        foreach (var library in program.RootElement.GetProperty("libraries").EnumerateObject())
            if (library.Value.GetProperty("type").ValueEquals("package"))
                Assert.Contains(library.Name.Split(["/", ".NativeAssets"], default)[0], notices);
    }

    static string Read(string file) => File.ReadAllText(Path.Combine(System.AppContext.BaseDirectory, file));
}
