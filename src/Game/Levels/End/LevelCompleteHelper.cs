using Dravik.App.Rating;
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>The way from a popup of a completed level to the next level.</summary>
public static class LevelCompleteHelper
{
    static readonly AdCallParameters levelComplete = new("level", "level_complete");

    /// <summary>Asks for a rating on some levels, shows an ad on the others, and then goes on in any case.</summary>
    public static void Continue(Contexts contexts, UiButtonBase button, Action onContinue, AdCallParameters? adCallParameters = null)
    {
        var reason = adCallParameters ?? levelComplete;
        if (IsTimeToRate(contexts))
        {
            AppRating.RateOrganically(reason.AdLocation, doStoreFallback: true, onContinue);
            return;
        }
        button.ShowInterstitial(reason, _ => onContinue());
    }

    static bool IsTimeToRate(Contexts contexts)
    {
        var config = contexts.config.level;
        return !contexts.app.isAppRated
            && LevelService.CompletedLevels.IsInIntervalSequence(config.RatePopupLevelStart - 1, config.RatePopupLevelInterval);
    }
}
