/*
 * Turns the command line into the settings that the gallery's program and Exhibition read. Parse
 * starts from the defaults and walks the arguments once, an option's value being taken together
 * with its option. Whatever it can't read ends in a FormatException, whose message the program
 * prints before it exits with 2.
 */
using System.Globalization;

namespace Dravik.Tools.Gallery;

/// <summary>What can be said on the command line.</summary>
sealed record Options
{
    public const string Help = """
        Draws the game's views to PNG files, each opened in the running game, and joins them in all.png.
        Texts that look cut, tiny, faint or crowded are listed: these are the pictures to look at first.
        Usage: dotnet run --project tools/Gallery -- [names] [options]
          names              samples (tools/Gallery/Samples) or views, or a part of their names; none draws all
          --skins            skins instead of views, each in a level
          --levels           one picture of all levels instead of views
          --icon             the icon of the program's file for Windows, src/Desktop/Dravik.ico, instead of views
          --size WxH,...     sizes of the window; 540x960 without this, "all" for small, large and wide ones
          --language L,...   names of languages, such as English,German,Russian, double-length or keys
          --theme T,...      the interface's themes: Default, DarkSkin
          --frames N         look at this frame after the opening, not at rest
          --out DIR          where the pictures go; gallery without this
        """;

    static readonly Vector2Int[] allSizes = [new(360, 640), new(540, 960), new(1080, 1920), new(1280, 720), new(2560, 1440)];

    /// <summary>
    /// Left empty, it asks for all samples.
    /// </summary>
    public List<string> Names { get; } = [];
    public Vector2Int[] Sizes { get; private set; } = [new(540, 960)];
    /// <summary>
    /// The single null makes one round with the language left alone. An empty array would make no
    /// round, and so no picture. Themes follow the same rule.
    /// </summary>
    public string?[] Languages { get; private set; } = [null];
    public string?[] Themes { get; private set; } = [null];
    /// <summary>
    /// If several of these three are set, the program takes Icon first, then Levels, then Skins.
    /// </summary>
    public bool Skins { get; private set; }
    public bool Levels { get; private set; }
    public bool Icon { get; private set; }
    /// <summary>
    /// Null lets the sample's own number of seconds decide when the picture is taken.
    /// </summary>
    public int? Frames { get; private set; }
    public string Folder { get; private set; } = "gallery";

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                // A given list replaces the default size instead of adding to it:
                // "360x640,1280x720" opens two windows.
                case "--size": options.Sizes = Value() is var sizes && sizes == "all" ? allSizes : [.. sizes.Split(',').Select(Size)]; break;
                case "--language": options.Languages = Value().Split(','); break;
                case "--theme": options.Themes = Value().Split(','); break;
                case "--skins": options.Skins = true; break;
                case "--levels": options.Levels = true; break;
                case "--icon": options.Icon = true; break;
                case "--frames": options.Frames = int.Parse(Value(), CultureInfo.InvariantCulture); break;
                case "--out": options.Folder = Value(); break;
                // Must stay below the known options, since it catches whatever else begins with a
                // dash. Below it, the rest are names.
                case ['-', ..]: throw new FormatException(Help);
                case var name: options.Names.Add(name); break;
            }

            // Moves the loop's own index on, so the value isn't read again as a name or an option.
            // An option at the very end has no value and brings up the help.
            string Value() => ++i < arguments.Length ? arguments[i] : throw new FormatException(Help);
        }
        return options;
    }

    /// <summary>
    /// Exactly two parts are accepted: "540x960" fits, while "540" and "1x2x3" bring up the help.
    /// </summary>
    static Vector2Int Size(string text) => text.Split('x') is [var width, var height]
        ? new(int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture))
        : throw new FormatException(Help);
}
