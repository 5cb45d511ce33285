using Dravik.Ui.Blockers;

namespace Dravik.App.Splash;

/// <summary>Lets a step of the start-up show something: the splash screen makes room while the step runs.</summary>
public static class SplashScreenService
{
    public static async Task HideSplashScreenAndRunTask(Contexts contexts, SplashScreenBlockerReason reason, Task task)
    {
        if (!task.IsCompleted) contexts.app.BlockSplashScreen(reason, true);
        try
        {
            await task;
        }
        finally
        {
            contexts.app.BlockSplashScreen(reason, false);
        }
    }

    public static async Task<T> HideSplashScreenAndRunTask<T>(Contexts contexts, SplashScreenBlockerReason reason, Task<T> task)
    {
        await HideSplashScreenAndRunTask(contexts, reason, (Task)task);
        return task.Result;
    }
}
