/*
 * Starts the game from the command line and turns the outcome into an exit code. Main returns 2
 * for options that can't be parsed and 0 after the help text. Otherwise it picks what to run: the
 * game's controller when it works on a copy or holds the lock on its folder, else a notice. Run
 * opens the shipped content before it builds the window, and gives both programs the same window
 * settings.
 */
using System.Reflection;
using Dravik.App.Splash;
using Dravik.Composition;
using Dravik.Engine.Assets;
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;
using Dravik.Engine.Storage;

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

        var folder = options.Data ?? StartOptions.UsualDataFolder;
        var start = new StartOptions
        {
            DataFolder = folder,
            Level = options.Level,
            Link = options.Link,
            IsDebug = options.IsDebug,
            IsOnCopy = options is { IsDebug: true, Data: null },
        };
        // Null has two meanings, which the next condition tells apart: no lock is wanted for a
        // copy, or the folder couldn't be taken. The using holds the lock until Main returns, thus
        // for the whole run.
        using var folderLock = start.IsOnCopy ? null : FolderLock.TryTake(folder);
        if (start.IsOnCopy || folderLock != null)
        {
            HeadStart.Begin(start.IsOnCopy ? null : start.DataFolder);
            return Run(options, new AppController(start));
        }
        Log.Warn($"Dravik is already running with the progress in {folder}. Close it first, or name another folder with --data.");
        return Run(options, new AlreadyRunningNotice());
    }

    static int Run(Options options, IProgram program)
    {
        Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
        var window = new WindowHost(GameWindow.Options with
        {
            Size = options.Size,
            Frames = options.Frames,
            Picture = options.Picture,
            IsMute = options.IsMute,
            // A test that runs the program goes on afterwards.
            EndsProcess = Assembly.GetEntryAssembly() == typeof(Program).Assembly,
        });
        // Only a failure with a nonzero exit code becomes a return value; with 0 the filter
        // doesn't match and the exception goes on to the caller.
        try
        {
            return window.Run(program);
        }
        catch (Exception) when (window.ExitCode != 0)
        {
            // It is logged, and all is saved and closed.
            return window.ExitCode;
        }
    }
}
