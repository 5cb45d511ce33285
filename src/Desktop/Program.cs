using Dravik.Composition;
using Dravik.Engine.Assets;
using Dravik.Engine.Hosts;

namespace Dravik.Desktop;

public static class Program
{
    public static int Main(string[] args)
    {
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
        if (options.WantsHelp)
        {
            Console.WriteLine(Options.Help);
            return 0;
        }

        Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
        var window = new WindowHost(new("Dravik")
        {
            Icon = "Logo",
            Size = options.Size,
            Frames = options.Frames,
            Picture = options.Picture,
            IsMute = options.IsMute,
        });
        return window.Run(new AppController(new()
        {
            DataFolder = options.Data ?? StartOptions.UsualDataFolder,
            Level = options.Level,
            Link = options.Link,
            IsDebug = options.IsDebug,
        }));
    }
}
