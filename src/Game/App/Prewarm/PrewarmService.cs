using Dravik.App.Network;
using Dravik.App.Splash;
using Dravik.Ui.Blockers;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.App.Prewarm;

public sealed class PrewarmService(PreWarmConfig config, Contexts contexts, AddressablesService assets)
{
    /// <summary>Ends when all critical groups are there.</summary>
    public Task Init()
    {
        foreach (var group in config.NonCriticalGroups) group.Execute(assets).FireAndForget();
        return LoadCriticalGroups(config.CriticalGroups);
    }

    /// <summary>Tells the player of a failure and tries again, as often as it takes.</summary>
    public async Task LoadCriticalGroups(IReadOnlyList<PreWarmGroup> groups)
    {
        while ((await Task.WhenAll(groups.Select(group => group.Execute(assets)))).Contains(false))
        {
            var answer = contexts.game.CreateAppPopup(NoInternetPopupView.Asset).WaitForAnswer();
            await SplashScreenService.HideSplashScreenAndRunTask(contexts, SplashScreenBlockerReason.NoInternet, answer);
        }
    }
}
