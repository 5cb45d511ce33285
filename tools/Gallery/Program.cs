/*
 * Draws the game's views, skins, levels or icon to files, as Options says. Content and blueprints
 * are made ready first, since all of these modes come after them.
 */
using Dravik.Composition;
using Dravik.Engine.Drawing;
using Dravik.Engine.Logging;
using Dravik.Tools.Gallery;
using Dravik.Tools.Levels;

Options options;
try
{
    options = Options.Parse(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
Blueprints.Register(typeof(Sample).Assembly);
Directory.CreateDirectory(options.Folder);
var errors = 0;
// Warnings are printed but only errors are counted, and the count decides the exit code.
Log.Sink = (level, message, error) =>
{
    if (level < LogLevel.Warning) return;
    if (level == LogLevel.Error) errors++;
    Console.Error.WriteLine($"{level}: {message} {error}");
};

if (options.Icon)
{
    IconFile.Write("src/Desktop/Dravik.ico", Picture.Find(GameWindow.Options.Icon!)!);
    return errors;
}
if (options.Levels) return Commands.Run(["sheet", Path.Combine(options.Folder, "levels.png")], Console.Out);
var count = options.Skins ? new SkinsPage(options).Draw() : new Exhibition(options).Draw();
Console.WriteLine($"{count} pictures, {errors} errors: {Path.GetFullPath(options.Folder)}");
// Names that match nothing give no picture, and that counts as failure too.
return errors == 0 && count > 0 ? 0 : 1;
