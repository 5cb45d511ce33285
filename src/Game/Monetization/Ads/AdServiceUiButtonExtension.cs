using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Ads;

/// <summary>Ads behind buttons, which rest until the ad has answered.</summary>
public static class AdServiceUiButtonExtension
{
    public static void ShowInterstitial(this UiButtonBase button, AdCallParameters parameters, Action<AdInterstitialResult>? onComplete = null)
    {
        button.IsInteractable = false;
        AdService.Instance.ShowInterstitial(parameters, result =>
        {
            button.IsInteractable = true;
            onComplete?.Invoke(result);
        });
    }

    /// <summary>Exactly one of the three answers comes: the video was seen, couldn't be shown, or the player gave it up.</summary>
    public static void ShowRewardedVideo(
        this UiButtonBase button, AdCallParameters parameters, Action? onReward, Action? onFailed = null, Action? onGivenUp = null)
    {
        button.IsInteractable = false;
        AdService.Instance.ShowRewardedVideo(parameters,
            isRewarded =>
            {
                button.IsInteractable = true;
                (isRewarded ? onReward : onGivenUp)?.Invoke();
            },
            () =>
            {
                button.IsInteractable = true;
                onFailed?.Invoke();
            });
    }
}
