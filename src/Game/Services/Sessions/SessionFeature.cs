/*
 * Assembles the session systems and keeps the facts that outlast a run: whether the game was
 * started before, and when the last session began. At initialization the stored facts are read
 * into the app context. From then on each new SessionStart, from the first session or a return,
 * stores its date and raises the total by one.
 */
using System.Globalization;

namespace Dravik.Services.Sessions;

public sealed class SessionFeature : Feature
{
    public SessionFeature(Contexts contexts)
    {
        Add(new FirstSessionUserDataSystem(contexts));
        Add(new Stored<int>("Rovudez.Session.TotalSessions").In<TotalSessionsComponent>(contexts));
        Add(new StartInitialSessionSystem(contexts));
        Add(new SessionSystem(contexts));
        Add(new LastSessionUserDataSystem(contexts));
        Add(new TotalSessionsSystem(contexts));
        Add(new TotalSessionLengthSystem(contexts));
    }
}

public sealed class FirstSessionUserDataSystem(Contexts contexts) : IInitializeSystem
{
    const string Key = "Rovudez.Session.FirstSession";

    public void Initialize()
    {
        // The key's presence is what counts, not its 0, so it must be checked before the next line
        // writes it.
        contexts.app.isFirstSession = !PlayerPrefs.HasKey(Key);
        PlayerPrefs.SetInt(Key, 0);
    }
}

public sealed class LastSessionUserDataSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    const string Key = "Rovudez.Session.LastSession";

    public void Initialize()
    {
        // Only plain digits up to the largest date pass, since the DateTime constructor throws
        // beyond it. Anything else becomes 0 ticks, the first day of year 1.
        var isDate = long.TryParse(PlayerPrefs.GetString(Key), NumberStyles.None, CultureInfo.InvariantCulture, out var ticks)
            && ticks <= DateTime.MaxValue.Ticks;
        contexts.app.SetLastSessionStart(new(isDate ? ticks : 0, DateTimeKind.Utc));
    }

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SessionStart);

    /// <summary>
    /// Saved at the start, so the date doesn't depend on the session's end being noticed.
    /// </summary>
    protected override void Execute(List<AppEntity> entities) => PlayerPrefs.SetLong(Key, contexts.app.sessionStart.Value.Ticks);
}

public sealed class TotalSessionsSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SessionStart);

    /// <summary>
    /// Needs a total to be present already: 4 becomes 5.
    /// </summary>
    protected override void Execute(List<AppEntity> entities) => contexts.app.ReplaceTotalSessions(contexts.app.totalSessions.Value + 1);
}
