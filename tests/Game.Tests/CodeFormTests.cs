/*
 * Checks the layout of the C# sources in two ways: one test reads the lines under src itself, the
 * other lets dotnet format verify one folder at a time without changing it. Both start from
 * SourceTree.Root and put what they found into the failure message.
 */
using System.Diagnostics;
using Xunit;

namespace Dravik.Tests;

/// <summary>The code of the program can be read in any editor, and looks the same whoever wrote it.</summary>
public class CodeFormTests
{
    const int Columns = 160;

    static readonly string source = Path.Combine(SourceTree.Root, "src");

    [Fact]
    public void No_line_is_longer_than_160_columns_or_ends_in_white_space()
    {
        // The query is lazy, so a failing run reads the files once for Any and again for the
        // message.
        var faults =
            from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
            where !file.Split(Path.DirectorySeparatorChar).Contains("obj")
            from line in File.ReadLines(file).Index()
            let spaces = line.Item.Length - line.Item.TrimEnd().Length
            where line.Item.Length > Columns || spaces > 0
            select $"{file}({line.Index + 1}): {line.Item.Length} columns, {spaces} of them white space at the end";
        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    [Theory]
    [InlineData("src")]
    [InlineData("tests")]
    [InlineData("tools")]
    public void Indentation_and_white_space_are_as_the_editor_config_says(string folder)
    {
        string[] arguments = ["format", "whitespace", Path.Combine(SourceTree.Root, folder), "--folder", "--verify-no-changes"];
        using var format = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        // Read to the end before waiting: a child that fills an unread error pipe would never
        // exit.
        var faults = format.StandardError.ReadToEnd();
        format.WaitForExit();
        Assert.True(format.ExitCode == 0, $"dotnet format whitespace {folder} --folder mends these:\n{faults}");
    }
}
