using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.SkinTrack;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>The level's end with the skin track. Where that pays coins, the multiplier may take the place of Continue.</summary>
public class DravikLevelCompleteSkinPopupView : LevelCompletePopupView
{
    public SceneObject SubTitle;
    public InteractiveCoinMultiplierView InteractiveCoinMultiplierView;

    bool isOffered;

    protected virtual bool IsInteractiveCoinMultiplierAvailable =>
        Contexts.game.isInteractiveCoinMultiplierAvailable
        && Widget is SkinProgressionTrackView { SceneObject.ActiveSelf: true, TargetElement.Data.IsCoins: true };

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        isOffered = IsInteractiveCoinMultiplierAvailable;
        InteractiveCoinMultiplierView.Transform.Parent!.SceneObject.SetActive(isOffered);
        ContinueButton.Transform.Parent!.SceneObject.SetActive(!isOffered);
        SubTitle.SetActive(!isOffered);
        if (!isOffered) return;

        CurrencyReward.SceneObject.SetActive(false);
        if (Widget is SkinProgressionTrackView track) track.CanGrantCoins = false;
        var coins = LevelEndCoins.Owed is { } owed && owed.IsOwed()
            ? owed
            : RewardService.Owe(new CoinReward(InteractiveCoinMultiplierService.LevelEndCurrency), LevelEndCoins.Source).DueWith(entity);
        InteractiveCoinMultiplierView.Setup(CreateOffer(coins), OnInteractiveCoinFinished);
    }

    /// <summary>A popup that pays more than coins adds that as the offer's <c>Extra</c>.</summary>
    protected virtual CoinMultiplierOffer CreateOffer(OwedReward coins) => new(coins, CoinMultiplierLocation.LevelEnd);

    protected override void OnRewardsShown()
    {
        if (isOffered) InteractiveCoinMultiplierView.ShowCancelButton();
        else base.OnRewardsShown();
    }

    /// <summary>This way on asks for neither a rating nor an ad.</summary>
    void OnInteractiveCoinFinished(int multiplier) =>
        Tweens.After(InteractiveCoinMultiplierView.Linger, () => GoOn(LevelService.Kind!.GoOnAfterComplete)).Unscaled().Target(this);
}
