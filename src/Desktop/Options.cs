/*
 * Turns the command line into one immutable record, and keeps the help text beside it. Parse walks
 * the arguments once from left to right, and each known name swaps the record for a changed copy,
 * so an option given twice keeps its last value. Local functions fetch and convert the value
 * behind a name. An unknown name or an unfit value ends the parse with a FormatException whose
 * message can be shown as it is.
 */
using System.Globalization;

namespace Dravik.Desktop;

/// <summary>What can be said on the command line.</summary>
public sealed record Options
{
    public const string Help = """
        Usage: ./play [options]

          --data DIR     keep progress in this folder
          --size WxH     size of the window, such as 540x960
          --level N      straight into level N, on a copy of the progress that is thrown away
          --link URL     open this link once the game is ready, on such a copy too
          --frames N     leave after N frames
          --shot FILE    save a picture of the last frame (PNG)
          --mute         no sound
          --debug        F1 opens the debug console; without --data on a copy of the progress
          --help         this text
        """;

    /// <summary>
    /// Null in the values below means that the option wasn't given.
    /// </summary>
    public string? Data { get; init; }
    public Vector2Int? Size { get; init; }
    public int? Level { get; init; }
    public Uri? Link { get; init; }
    public int? Frames { get; init; }
    public string? Picture { get; init; }
    public bool IsMute { get; init; }
    public bool IsDebug { get; init; }
    public bool WantsHelp { get; init; }

    /// <summary>Fails with a sentence for the player.</summary>
    public static Options Parse(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            options = name switch
            {
                "--data" => options with { Data = Value() },
                "--size" => options with { Size = Size(Value()) },
                "--level" => options with { Level = Number(Value()) },
                "--link" => options with { Link = Address(Value()) },
                "--frames" => options with { Frames = Number(Value()) },
                "--shot" => options with { Picture = Path.GetFullPath(Value()) },
                "--mute" => options with { IsMute = true },
                "--debug" => options with { IsDebug = true },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw new FormatException($"There is no option {name}. See --help."),
            };

            // Moves the loop's own index on, so the value isn't read as an option in the next
            // round. It is taken as it stands: after "--data --mute" the folder is "--mute" and
            // the sound stays on.
            string Value() => ++i < arguments.Count && arguments[i] != "" ? arguments[i] : throw new FormatException($"{name} needs a value. See --help.");

            // NumberStyles.None admits digits only: "12" passes, while "+12", " 12", "0" and a
            // number too large for an int throw.
            int Number(string text) =>
                int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0
                    ? number
                    : throw new FormatException($"{name} needs a number from 1, not \"{text}\".");

            // The split must give exactly two parts, and the x is a small one: "540X960" and
            // "1x2x3" throw.
            Vector2Int Size(string text) => text.Split('x') is [var width, var height]
                ? new(Number(width), Number(height))
                : throw new FormatException($"{name} needs width and height, such as 540x960.");

            Uri Address(string text) => Uri.TryCreate(text, UriKind.Absolute, out var address)
                ? address
                : throw new FormatException($"{name} needs an address, such as https://example.org/?level=11.");
        }
        return options;
    }
}
