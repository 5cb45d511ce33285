using System.Text.RegularExpressions;

namespace Dravik.Ui.Texts;

/// <summary>
/// Words that follow the last number before them: "[move|moves]" for one and for more, and with three forms as in Russian,
/// "[ход|хода|ходов]" for 1, 2 and 5. Without a number the last form holds.
/// </summary>
public static partial class Plurals
{
    [GeneratedRegex(@"(?<=(?<number>[0-9]*)[^0-9]*)\[(?<forms>[^\[\]]*\|[^\[\]]*)\]")]
    private static partial Regex Choice { get; }

    public static string Choose(string text) => !text.Contains('|') ? text
        : Choice.Replace(text, choice => Form(choice.Groups["number"].Value, choice.Groups["forms"].Value.Split('|')));

    static string Form(string number, string[] forms) => forms.Length == 2 ? forms[number == "1" ? 0 : 1] : number switch
    {
        [.., '1', _] => forms[2],
        [.., '1'] => forms[0],
        [.., '2' or '3' or '4'] => forms[1],
        _ => forms[2],
    };
}
