using Dravik.Util.Conditions;
using Dravik.Util.Loading;
using Dravik.Util.Locator;

namespace Dravik.Monetization.Ads.Library;

/// <summary>
/// The properties declared here replace the generated ones, so a null argument is read back as an
/// empty string. They have no setter, so a with expression can't change them. default(AdParameters)
/// runs no initializer and leaves them null.
/// </summary>
public readonly record struct AdParameters(string? Feature, string? AdLocation, string? Details = null)
{
    public string Feature { get; } = Feature ?? "";
    public string AdLocation { get; } = AdLocation ?? "";
    public string Details { get; } = Details ?? "";

    public AdCallParameters ToAdCallParameters() => new(Feature, AdLocation, Details);
}

public enum InterstititalResult { Success, Fail }

public enum RewardedVideoResult { Success, Fail, NotReady }

/// <summary>
/// Ads for code that knows only the utility services. While a condition isn't met no ad is asked for and the answer is
/// success: the caller goes on, and grants its reward.
/// </summary>
public interface IAdsService
{
    IReadOnlyCollection<ICondition> InterstitialConditions { get; }
    IReadOnlyCollection<ICondition> RewardedVideosConditions { get; }

    void AddInterstitialCondition(ICondition condition);
    void RemoveInterstitialCondition(ICondition condition);
    void AddRewardedVideoCondition(ICondition condition);
    void RemoveRewardedVideoCondition(ICondition condition);
    void ShowInterstitial(AdParameters parameters, Action<InterstititalResult>? onComplete);
    void ShowRewardedVideo(AdParameters parameters, Action<RewardedVideoResult>? onComplete);
}

/// <summary>Cancelling ends the wait, not the ad.</summary>
public static class AdsServiceExtensions
{
    public static Task<InterstititalResult> ShowInterstitialAsync(this IAdsService ads, AdParameters parameters, CancellationToken cancellation = default) =>
        Answer<InterstititalResult>(onComplete => ads.ShowInterstitial(parameters, onComplete), cancellation);

    public static Task<RewardedVideoResult> ShowRewardedVideoAsync(this IAdsService ads, AdParameters parameters, CancellationToken cancellation = default) =>
        Answer<RewardedVideoResult>(onComplete => ads.ShowRewardedVideo(parameters, onComplete), cancellation);

    /// <summary>
    /// The service is looked up when the step is queued, and the step keeps that one whenever it
    /// runs.
    /// </summary>
    public static ILoadingContext EnqueueShowInterstitial(this ILoadingContext loading, AdParameters parameters)
    {
        var ads = ServiceLocator.Get<IAdsService>();
        return loading.Enqueue(cancellation => ads.ShowInterstitialAsync(parameters, cancellation));
    }

    /// <summary>
    /// Whichever comes first, the answer or the cancellation, settles the task. TrySetResult
    /// ignores an answer that comes too late, where SetResult would throw.
    /// </summary>
    static Task<T> Answer<T>(Action<Action<T>> ask, CancellationToken cancellation)
    {
        var answer = new TaskCompletionSource<T>();
        answer.LinkCancellationToken(cancellation);
        // The answer may come within this very call, as it does for an unmet condition; the task
        // returned is then already complete.
        ask(result => answer.TrySetResult(result));
        return answer.Task;
    }
}

/// <summary>
/// Answers success within the call and shows no ad, so a caller that rewards on success grants the
/// reward. Conditions passed to it are dropped, and its collections stay empty. It holds no state,
/// which lets one instance serve everybody.
/// </summary>
public sealed class NopAdsService : IAdsService
{
    public static NopAdsService Instance { get; } = new();

    public IReadOnlyCollection<ICondition> InterstitialConditions => [];
    public IReadOnlyCollection<ICondition> RewardedVideosConditions => [];

    public void AddInterstitialCondition(ICondition condition) { }
    public void RemoveInterstitialCondition(ICondition condition) { }
    public void AddRewardedVideoCondition(ICondition condition) { }
    public void RemoveRewardedVideoCondition(ICondition condition) { }
    public void ShowInterstitial(AdParameters parameters, Action<InterstititalResult>? onComplete) => onComplete?.Invoke(InterstititalResult.Success);
    public void ShowRewardedVideo(AdParameters parameters, Action<RewardedVideoResult>? onComplete) => onComplete?.Invoke(RewardedVideoResult.Success);
}
