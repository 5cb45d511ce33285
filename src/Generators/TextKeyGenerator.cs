/*
 * Turns the lines of TextKeys.txt into members of the partial class Localization. A line is a key,
 * followed by the names of its parameters, parted by spaces. Without parameters it becomes a
 * constant and a property; with them, a method that fills them in.
 */
using System.Text;
using Microsoft.CodeAnalysis;

namespace Dravik.Generators;

/// <summary>
/// Gives the game's texts a member for each line of TextKeys.txt: a property, or a method when something is filled in.
/// </summary>
[Generator]
public sealed class TextKeyGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext generator)
    {
        // A file that cannot be read counts as empty and gives a class without members.
        var table = generator.AdditionalTextsProvider.Where(static file => Path.GetFileName(file.Path) == "TextKeys.txt")
            .Select(static (file, cancellation) => file.GetText(cancellation)?.ToString() ?? "");
        generator.RegisterSourceOutput(table, static (output, text) => output.AddSource("Localization.g.cs", Write(text)));
    }

    static string Write(string table)
    {
        var code = new StringBuilder("#nullable enable\nnamespace Dravik.Ui.Texts;\n\npublic sealed partial class Localization\n{\n");
        // Trim also takes off the carriage return of Windows line ends. Blank lines and those
        // starting with # fall out, so words[0] below exists.
        foreach (var line in table.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0 && line[0] != '#'))
        {
            var words = line.Split([' '], StringSplitOptions.RemoveEmptyEntries);
            var (key, parameters) = (words[0], words.Skip(1).ToList());
            var member = key.Replace(".", "");
            if (parameters.Count == 0)
            {
                code.Append($"    public const string Key{member} = \"{key}\";\n");
                code.Append($"    public string {member} => this[\"{key}\"];\n");
            }
            else
            {
                code.Append($"    public string {member}({string.Join(", ", parameters.Select(name => "string " + name))}) => Plurals.Choose(this[\"{key}\"]");
                // The doubled braces write one brace each: "Shop.Cost amount" becomes
                // ShopCost(string amount) with .Replace("${amount}", amount). The replacing stands
                // inside the argument of Plurals.Choose, which therefore sees the filled text.
                foreach (var name in parameters)
                    code.Append($".Replace(\"${{{name}}}\", {name})");
                code.Append(");\n");
            }
        }
        return code.Append("}\n").ToString();
    }
}
