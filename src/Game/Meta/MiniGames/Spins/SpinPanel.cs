/*
 * Leads the player through the spins of one SpinRound. Setup starts the round and must come before
 * Show, which makes the first offer. A click goes through Ask, and a video if the spin is not
 * free, to Spin, which sets the model turning. When the entity's spinning flag is removed, the
 * prize is claimed and shown, and the next spin is offered if one is left. Cleanup ends the round,
 * and a null round means that nothing is set up.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Spins;

/// <summary>What the player spins with, in the game's own popup or in a level's last one: the offers, and the prize of each spin.</summary>
public sealed class SpinPanel : Component, IAnySpinningRemovedListener
{
    const float OfferAt = 1, ContinueAt = 2.9f, PrizeDuration = 1.5f;

    public UiButton SpinButton;
    public UiButton SpinAgainButton;

    /// <summary>None in a level's last popup, which has a way on of its own.</summary>
    public UiButton? ContinueButton;

    /// <summary>Where the model is seen, unless it has a place of its own.</summary>
    public RectTransform? Seat;

    /// <summary>What gives its place to the prize.</summary>
    public CanvasGroup Heading;

    public RewardReveal Prize;

    SpinRound? round;
    GameEntity? listener;
    Tween? motion;

    public SpinGame Rules { get; set; } = null!;

    /// <summary>A video or a spin is under way.</summary>
    public bool IsBusy
    {
        get;
        private set
        {
            // Set before the call, so that a listener reading IsBusy finds the new value.
            field = value;
            BusyChanged?.Invoke(value);
        }
    }

    public Action<bool>? BusyChanged { get; set; }

    IEnumerable<Cue> Cues => new Component?[] { SpinButton, SpinAgainButton, ContinueButton, Prize }.OfType<Component>().Select(part => part.Cue());

    public void Setup(GameEntity miniGame)
    {
        // Ends any earlier round first, or its listener would stay registered beside the new one.
        Cleanup();
        round = new(Rules, miniGame);
        listener = Contexts.sharedInstance.game.CreateListenerEntity(this);
        listener.AddAnySpinningRemovedListener(this);
        SpinButton.Icon!.SceneObject.SetActive(!round.IsNextSpinFree);
        SpinButton.Style = round.IsNextSpinFree ? UiButtonStyle.Button : UiButtonStyle.Reward;
        foreach (var cue in Cues) cue.Clear();
    }

    public void Show()
    {
        if (round == null) return;
        // The view of a level-end model listens for this seat, and enters its stage when it comes.
        if (Seat != null) round.Entity.ReplaceMiniGameSeat(Seat);
        Offer(SpinButton, OfferAt);
    }

    public void Cleanup()
    {
        round?.End();
        listener?.DestroyListenerEntity(this);
        motion?.Kill();
        (round, listener) = (null, null);
    }

    public void OnAnySpinningRemoved(GameEntity entity)
    {
        // Spins of other entities are heard here too. Without a round the comparison fails as
        // well, so nothing is claimed.
        if (entity != round?.Entity || entity.isDestroyed) return;
        var prizes = round.Claim(entity.view.Value.sceneObject.Get<MiniGameStage>()!.ScreenPoint);
        IsBusy = false;
        if (prizes.Any(prize => prize.IsSkin) || prizes.Coins() > 0) ShowPrize(prizes).InsertCallback(PrizeDuration, OfferNext);
        else OfferNext();
    }

    protected override void OnCreated()
    {
        SpinButton.AddClickListener(Ask);
        SpinAgainButton.AddClickListener(Ask);
    }

    Sequence Begin() => this.Restart(ref motion);

    void Offer(UiButton button, float delay)
    {
        var sequence = Begin().Insert(delay, button.Cue().Show());
        // The way on comes 1.9 seconds after a first offer made at OfferAt.
        if (ContinueButton != null) sequence.Insert(ContinueAt, ContinueButton.Cue().Show());
        round!.TrackOffer();
    }

    void OfferNext()
    {
        // Without a continue button the next offer comes at once. With no spin left, the continue
        // button comes at OfferAt instead of ContinueAt.
        if (round!.IsNextSpinAvailable) Offer(SpinAgainButton, ContinueButton == null ? 0 : OfferAt);
        else if (ContinueButton != null) Begin().Insert(OfferAt, ContinueButton.Cue().Show());
    }

    void Ask(UiButtonBase button)
    {
        if (IsBusy || round == null) return;
        // Set before the video is asked for, so that a second click cannot start another.
        IsBusy = true;
        if (round.IsNextSpinFree) Spin();
        else button.ShowRewardedVideo(round.AdReason, Spin, onFailed: Rest, onGivenUp: Rest);
    }

    void Rest()
    {
        // A video may report back after Cleanup, when there is no round to go on with.
        if (round != null) IsBusy = false;
    }

    void Spin()
    {
        if (round is not { Entity: { isEnabled: true, isDestroyed: false } }) return;
        // The heading returns only once the prize and the buttons have had Cue.Duration to hide,
        // and takes touches again when fully visible.
        var sequence = Begin().Insert(Cue.Duration, Heading.FadeTo(1, Cue.Duration)).AppendCallback(() => Heading.BlocksRaycasts = true);
        foreach (var cue in Cues) sequence.Insert(0, cue.Hide());
        round.Spin();
    }

    Sequence ShowPrize(MiniGameRewardData[] prizes)
    {
        Prize.Play(prizes);
        // A skin keeps the reveal as Play set it. Otherwise the first prize with an icon of its
        // own lends it to the reveal.
        if (!prizes.Any(prize => prize.IsSkin) && prizes.Select(prize => prize.IconOverride).FirstOrDefault(icon => icon != null) is { } icon)
            Prize.Icon.Sprite = icon;
        Heading.BlocksRaycasts = false;
        return Begin().Insert(0, Heading.FadeTo(0, 0.15f));
    }
}
