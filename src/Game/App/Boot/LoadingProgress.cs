using Dravik.App.Splash;
using Dravik.Engine.Hosts;
using Dravik.Engine.Timing;

namespace Dravik.App.Boot;

/// <summary>
/// How far the start-up has come. It creeps towards the next step and halves what is left to it every half second.
/// </summary>
public sealed class LoadingProgress(Contexts contexts, SplashScreenView splash)
{
    const int Steps = 11;

    readonly AppEntity entity = contexts.app.CreateEntity();
    readonly double launch = Clock.UnscaledTime;
    double stepStart = Clock.UnscaledTime;

    public int Step { get; private set; }

    public float Value { get; private set; }

    public void OnProgressChanged(int step)
    {
        (Step, stepStart) = (step, Clock.UnscaledTime);
        if (Host.Current.IsDebug) Log.Info(FormattableString.Invariant($"[{TimeSpan.FromSeconds(stepStart - launch):g}] Loading progress: {step}"));
        UpdateProgress();
    }

    public void NextStep() => OnProgressChanged(Step + 1);

    /// <summary>Ends when the new value has been seen.</summary>
    public Task NextStepAsync()
    {
        NextStep();
        return AsyncExtensions.WaitForFrame();
    }

    public void LastStep() => OnProgressChanged(Steps);

    public void UpdateProgress()
    {
        var crept = 1 - Math.Pow(2, -2 * (Clock.UnscaledTime - stepStart));
        Value = Step == Steps ? 1 : (float)((Step + crept) / Steps);
        entity.ReplaceProgress(Value);
        if (splash.IsAlive) splash.UpdateProgress(Value);
    }
}
