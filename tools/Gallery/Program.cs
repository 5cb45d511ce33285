using Dravik.Engine.Assets;
using Dravik.Engine.Logging;
using Dravik.Tools.Gallery;
using Dravik.Tools.Levels;
using Dravik.Ui.Views;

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
Blueprints.Register(typeof(BlocksPage).Assembly);
Directory.CreateDirectory(options.Folder);
var errors = 0;
Log.Sink = (level, message, error) =>
{
    if (level < LogLevel.Warning) return;
    if (level == LogLevel.Error) errors++;
    Console.Error.WriteLine($"{level}: {message} {error}");
};

if (options.Levels) return Commands.Run(["sheet", Path.Combine(options.Folder, "levels.png")], Console.Out);
if (options.Skins) return Math.Max(new SkinsPage(options).Draw(), errors > 0 ? 1 : 0);

var names = Assets.All.Select(asset => asset.Name).Where(Exhibition.CanShow).Order(StringComparer.Ordinal)
    .Where(name => options.Names.Count == 0 || options.Names.Any(wanted => name.Contains(wanted, StringComparison.OrdinalIgnoreCase)))
    .ToList();
// A name in full means this view alone.
if (options.Names.Count > 0 && options.Names.All(names.Contains)) names = options.Names;

foreach (var size in options.Sizes)
{
    foreach (var language in options.Languages)
    {
        var suffix = (options.Sizes.Length > 1 ? $"-{size.X}x{size.Y}" : "") + (language == null ? "" : "-" + language);
        if (options.IsInWindow)
        {
            WindowStage.Show(size, new(), stage => new Exhibition(stage, options).Show(names, language, suffix));
            continue;
        }
        using var stage = new HeadlessStage(size);
        new Exhibition(stage, options).Show(names, language, suffix);
    }
}
Console.WriteLine($"{names.Count} views, {errors} errors: {Path.GetFullPath(options.Folder)}");
return errors == 0 ? 0 : 1;
