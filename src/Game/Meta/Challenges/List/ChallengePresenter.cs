/*
 * Keeps one challenge entity and calls the subclass's Refresh whenever that entity or the wallet's
 * balance changes. The Challenge setter moves the four entity listeners from the old challenge to
 * the new one, while OnCreated and OnDestroyed hold the wallet subscription. Subclasses must
 * assign Challenge before they use CanBuy, Play or PlayAgain, and must call base.OnCreated when
 * they override it, or balance changes go unheard.
 */
using Dravik.App.UserData;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Lives;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>A part that shows a challenge, follows it and the coins, and lets the player buy and play it.</summary>
public abstract class ChallengePresenter : Component,
    IChallengeStateListener, IChallengeScoreListener, IHardChallengeScoreListener, IChallengeRewardClaimedListener
{
    protected GameEntity? Challenge
    {
        get;
        set
        {
            // Assigning the same challenge again does nothing, so a Refresh that sets it each time
            // adds no listener twice.
            if (field == value) return;
            // An entity that is no longer enabled is dropped without touching its listeners.
            if (field is { isEnabled: true })
            {
                field.RemoveChallengeStateListener(this);
                field.RemoveChallengeScoreListener(this);
                field.RemoveHardChallengeScoreListener(this);
                field.RemoveChallengeRewardClaimedListener(this);
            }
            field = value;
            field?.AddChallengeStateListener(this);
            field?.AddChallengeScoreListener(this);
            field?.AddHardChallengeScoreListener(this);
            field?.AddChallengeRewardClaimedListener(this);
        }
    }

    /// <summary>What another try costs.</summary>
    protected static Picture? PriceMark => Picture.Find(LifeService.AreEnabled ? "HeartFull" : "Video");

    protected bool CanBuy => ChallengesService.IsChallengeAffordable(Challenge!.challengeCosts.Value);

    public void OnChallengeState(GameEntity entity, ChallengeState value) => Refresh();

    public void OnChallengeScore(GameEntity entity, int value) => Refresh();

    public void OnHardChallengeScore(GameEntity entity, int moves, int time) => Refresh();

    public void OnChallengeRewardClaimed(GameEntity entity) => Refresh();

    protected abstract void Refresh();

    protected void Play() => LevelService.Enter(new ListedChallenge(Challenge!));

    /// <summary>For a life, or where there are none, for a video.</summary>
    protected void PlayAgain(UiButtonBase button, string adLocation)
    {
        if (LevelService.IsStarting) return;
        // CostsLife is fixed before the video starts, so the callback enters with the choice made
        // at the press.
        var kind = new ListedChallenge(Challenge!) { CostsLife = LifeService.AreEnabled };
        if (!kind.CostsLife) button.ShowRewardedVideo(new("challenge", adLocation), () => LevelService.Enter(kind));
        else if (LifeService.Lives > 0) LevelService.Enter(kind);
        else LifeService.OpenStore();
    }

    protected override void OnCreated() => BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;

    protected override void OnDestroyed()
    {
        BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;
        // Going through the setter takes this part off the entity's listeners.
        Challenge = null;
    }

    void OnBalanceChanged(string currency, int balance)
    {
        // The wallet may report before a challenge is set or after its entity is disabled; Refresh
        // could not draw either.
        if (Challenge is { isEnabled: true }) Refresh();
    }
}
