/*
 * Offers the next new challenge at the end of a level. Setup finds it, fills the card and picks
 * the button by configuration and cost; Show then plays the reveal and lets the buttons in. The
 * three buttons all lead to StartChallenge, which enters the challenge first and unlocks it only
 * if that worked. Setup has to run before Show and before any tap, since it sets the challenge
 * that the handlers use.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Offer;

/// <summary>Turns up the card of the challenge that the next level opens, and offers to play it at once.</summary>
public sealed class ChallengeOfferView : LevelEndWidget
{
    const string Location = "level_end";
    /// <summary>
    /// Runs down to 0 as two opposite paddings, which shifts the buttons while the total padding
    /// stays the same.
    /// </summary>
    const float ButtonsDrop = 50;

    public UiLabel Reward;
    public UiLabel ChallengeLevel;
    public Transform Reveal;
    public Transform Hidden;
    public Transform Flare;
    public CanvasGroup ButtonGroup;
    public VerticalLayout ButtonColumn;
    public UiButton FreePlayButton;
    public UiButton RvPlayButton;
    public PriceButton BuyAndPlayButton;

    GameEntity challenge;
    Sequence? showing;
    /// <summary>
    /// Kept so that a further tap can finish the running refusal first. Otherwise two shakes and
    /// two tints would work on the same button.
    /// </summary>
    Tween? refusal;

    public override Tween? Motion => showing;

    static Contexts Contexts => Contexts.sharedInstance;

    public override void Setup(Contexts contexts)
    {
        var next = ChallengesService.FindNew();
        if (next == null) Log.Warn("No new Challenges left");
        SceneObject.SetActive(next != null);
        // With no new challenge the widget stays hidden and nothing below is filled in.
        if (next == null) return;

        challenge = next;
        Reward.Text = $"+{challenge.challengeReward.Value}";
        // Levels are stored from 0 and shown from 1, so a stored 4 reads as 5.
        ChallengeLevel.Localize(texts => texts.ChallengeGroupVariantLevel($"{challenge.challengeLevel.Value + 1}"));
        Hidden.LocalScale = new(0.8f);
        Reveal.LocalScale = new(0.9f);
        ButtonGroup.Alpha = 0;
        ButtonGroup.Interactable = false;
        ShowCard(isRevealed: false);

        // A video unlock wins over any cost. Otherwise a negative cost means free, while a cost of
        // 0 still shows the price button.
        var (isForVideo, cost) = (contexts.config.dravik.ChallengeRvUnlock, challenge.challengeCosts.Value);
        RvPlayButton.SceneObject.SetActive(isForVideo);
        BuyAndPlayButton.SceneObject.SetActive(!isForVideo && cost >= 0);
        FreePlayButton.SceneObject.SetActive(!isForVideo && cost < 0);
        BuyAndPlayButton.Price = Math.Max(0, cost);
    }

    /// <summary>
    /// Inserted steps count from the start of the sequence, appended ones from its end. With a
    /// delay of 0.5 the faces swap at 1.3, the buttons come in at 1.7, and onComplete runs at 2.3
    /// when the card has settled. The swap comes while the hidden face has a width of 0, which
    /// makes it look like a card being turned.
    /// </summary>
    public override void Show(float delay, Action onComplete) => showing = Tweens.Sequence().Unscaled().Target(this)
        .AppendInterval(delay)
        .Append(Hidden.ScaleTo(0.9f, 0.65f).Ease(Ease.OutSine))
        .Append(Hidden.ScaleTo(new Vector3(0, 0.95f, 1), 0.15f).Ease(Ease.InQuad))
        .AppendCallback(() =>
        {
            Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
            ShowCard(isRevealed: true);
        })
        .Append(Reveal.ScaleTo(1, 1).Ease(Ease.OutElastic))
        .InsertCallback(delay + 1.2f, () => ButtonGroup.Interactable = true)
        .Insert(delay + 1.2f, ButtonGroup.FadeTo(1, 0.5f))
        .Insert(delay + 1.2f, Tweens.Run(ButtonsDrop, 0, 0.5f, height => ButtonColumn.Padding = new(0, 0, -height, height)))
        .AppendCallback(onComplete);

    protected override void OnCreated()
    {
        // The result of the interstitial is ignored: the challenge starts whatever it says.
        FreePlayButton.AddClickListener(button => button.ShowInterstitial(new("challenge_levelEnd_offer", ""), _ => StartChallenge()));
        RvPlayButton.AddClickListener(button => button.ShowRewardedVideo(new("Dravik_ChallengeRvUnlock", ""), () => StartChallenge()));
        BuyAndPlayButton.AddClickListener(BuyAndPlay);
    }

    void ShowCard(bool isRevealed)
    {
        Hidden.SceneObject.SetActive(!isRevealed);
        Reveal.SceneObject.SetActive(isRevealed);
        Flare.SceneObject.SetActive(isRevealed);
    }

    void BuyAndPlay(UiButtonBase button)
    {
        if (BuyAndPlayButton.CanPay)
        {
            // The payment is passed on as a function, not made here, so it is up to
            // LevelService.Enter to call it.
            StartChallenge(() => BuyAndPlayButton.TryPay("unlock_challenge_levelEnd", ChallengeTrackingEvents.Details(challenge)));
            return;
        }
        CommonSounds.Refusal();
        refusal?.Complete();
        // The tint fades from red to white over 1.5 seconds and ends as null, which removes the
        // override.
        refusal = Tweens.Sequence().Unscaled().Target(this)
            .Append(button.Transform.ShakeScale(0.5f, new(0.2f)))
            .Join(Tweens.Run(1, 0, 1.5f, share => BuyAndPlayButton.PriceLabel.Tint = share > 0 ? Color.Lerp(Palette.White, Palette.Red, share) : null));
    }

    /// <summary>Entering it also counts the level that was just won.</summary>
    void StartChallenge(Func<bool>? pay = null)
    {
        // If entering fails, the challenge stays locked and no unlock location is written.
        if (!LevelService.Enter(new ListedChallenge(challenge), Location, pay)) return;
        challenge.ReplaceChallengeUnlockLocation(Location);
        ChallengesService.Unlock(challenge);
    }
}
