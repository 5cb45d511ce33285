/*
 * Puts lists of conditions in front of the calls to AdService and translates its answers into the
 * library's result types. Refuses looks for an unmet condition; if it finds one, the caller hears
 * success at once and AdService isn't called. WaitTimeWhenOpeningApplicationAdCondition is one
 * such condition, which opens after a set time.
 */
using Dravik.Util.Conditions;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Ads.Library;

/// <summary>A gate of conditions in front of <see cref="AdService"/>.</summary>
public sealed class AdsService(List<ICondition> interstitialConditions, List<ICondition> rewardedVideoConditions) : IAdsService
{
    /// <summary>
    /// Starts with two empty lists, which refuse nothing until a condition is added.
    /// </summary>
    public AdsService() : this([], []) { }

    /// <summary>
    /// This is the live list, not a copy: later additions and removals show up in it.
    /// </summary>
    public IReadOnlyCollection<ICondition> InterstitialConditions => interstitialConditions;
    public IReadOnlyCollection<ICondition> RewardedVideosConditions => rewardedVideoConditions;

    public void AddInterstitialCondition(ICondition condition) => interstitialConditions.Add(condition);
    public void RemoveInterstitialCondition(ICondition condition) => interstitialConditions.Remove(condition);
    public void AddRewardedVideoCondition(ICondition condition) => rewardedVideoConditions.Add(condition);
    public void RemoveRewardedVideoCondition(ICondition condition) => rewardedVideoConditions.Remove(condition);

    public void ShowInterstitial(AdParameters parameters, Action<InterstititalResult>? onComplete)
    {
        if (Refuses(interstitialConditions, "intersititial")) onComplete?.Invoke(InterstititalResult.Success);
        else AdService.Instance.ShowInterstitial(parameters.ToAdCallParameters(),
            result => onComplete?.Invoke(result.Success ? InterstititalResult.Success : InterstititalResult.Fail));
    }

    /// <summary>
    /// Success means a reward or an unmet condition, Fail a video that ended without a reward, and
    /// NotReady comes from AdService's failure callback.
    /// </summary>
    public void ShowRewardedVideo(AdParameters parameters, Action<RewardedVideoResult>? onComplete)
    {
        if (Refuses(rewardedVideoConditions, "rewarded video")) onComplete?.Invoke(RewardedVideoResult.Success);
        else AdService.Instance.ShowRewardedVideo(parameters.ToAdCallParameters(),
            isRewarded => onComplete?.Invoke(isRewarded ? RewardedVideoResult.Success : RewardedVideoResult.Fail),
            () => onComplete?.Invoke(RewardedVideoResult.NotReady));
    }

    static bool Refuses(List<ICondition> conditions, string kind)
    {
        // Find stops at the first unmet condition, so the log names that one and later conditions
        // aren't asked.
        if (conditions.Find(condition => !condition.IsMet()) is not { } unmet) return false;
        var name = LoggingStyleUtils.ColoredLog(LoggingStyleConstants.VariableColor, unmet.GetType().Name);
        DebugOnlyEngineLogger.Instance.Log(LogLevel.Info, $"Tried to show {kind} but {name} condition failed");
        return true;
    }
}

/// <summary>Made at the start, it holds ads back for the first while of a run.</summary>
public sealed class WaitTimeWhenOpeningApplicationAdCondition(TimeSpan timeSpan) : ICondition
{
    /// <summary>
    /// Counts from the making of this object, so one made late holds ads back for longer into the
    /// run.
    /// </summary>
    readonly ITimer timer = UnscaledEngineTimer.FromStarted();

    public bool IsMet() => timer.HasReached(timeSpan);
}
