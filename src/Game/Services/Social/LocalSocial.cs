/*
 * Implements ISocial on top of a ReportLog and drops events if there is none. ActivateApp goes
 * through LogAppEvent, so one check of Consent covers both.
 */
using Dravik.Services.Outside;

namespace Dravik.Services.Social;

/// <summary>Writes events to the log of reports, unless the player has refused them.</summary>
public sealed class LocalSocial(ReportLog? log = null) : ISocial
{
    public bool IsInitialized { get; private set; }

    public SocialConsent Consent { get; set; } = new(true, true, true, []);

    public async Task Initialize()
    {
        await Task.Yield();
        IsInitialized = true;
    }

    public void ActivateApp() => LogAppEvent("activate_app");

    public void LogAppEvent(string name, float? valueToSum = null, IReadOnlyList<(string Name, object? Value)>? parameters = null)
    {
        if (!Consent.AutoLogAppEvents) return;
        parameters ??= [];
        // A sum of 2.5 comes first as ("sum", 2.5); null leaves the entry out, while 0 is still
        // written.
        log?.Write($"[social] {name}", valueToSum == null ? parameters : [("sum", valueToSum), .. parameters]);
    }
}
