using Dravik.App.Splash;
using Dravik.Engine.Timing;

namespace Dravik.App.Boot;

/// <summary>
/// How far the start-up has come. It creeps towards the next step and halves what is left to it every half second.
/// </summary>
public sealed class LoadingProgress(Contexts contexts, SplashScreenView splash)
{
    const int Steps = 11;

    readonly AppEntity entity = contexts.app.CreateEntity();
    double stepStart = Clock.UnscaledTime;

    public int Step { get; private set; }

    public float Value { get; private set; }

    public void Reach(int step)
    {
        (Step, stepStart) = (step, Clock.UnscaledTime);
        Update();
    }

    public void NextStep() => Reach(Step + 1);

    public void Finish() => Reach(Steps);

    public void Update()
    {
        var crept = 1 - Math.Pow(2, -2 * (Clock.UnscaledTime - stepStart));
        Value = Step == Steps ? 1 : (float)((Step + crept) / Steps);
        entity.ReplaceProgress(Value);
        if (splash.IsAlive) splash.UpdateProgress(Value);
    }
}
