/*
 * Shows the outcome of a finished race in one of two forms, chosen by whether the popup's entity
 * carries an owed reward. Link reads the player's rank and that reward and sets up the matching
 * half of the scene, so it has to run before Show, which plays either the failure sound or the
 * celebration. Collect pays the prize and closes after a delay, while Continue closes at once.
 * Both end in Close, which also tells the service that the result has been left.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>The player's place, and on the podium a cup with the prize that the popup was handed.</summary>
public sealed class DailyRaceEndPopupView : ModalUiPopup, IModalDelegate
{
    const float RevealDelay = 0.8f, FlightTime = 2;

    static readonly AudioClip fanfare = new("RewardReveal");

    public UiLabel DescLabel;
    public SceneObject GoodRewards;
    public SceneObject BadRewards;

    /// <summary>By place.</summary>
    public ModelImage[] Cups;

    public RectTransform Trophy;
    public RectTransform Reward;
    public CanvasGroup RewardCanvasGroup;
    public UiImage CoinIcon;
    public UiLabel RewardLabel;
    public UiImage LightImage;
    public ParticleHelper Confetti;
    public UiButton CollectButton;
    public UiButton ContinueButton;

    /// <summary>How far cup and prize move apart, each to its side.</summary>
    public float Parting { get; set; }

    /// <summary>
    /// Set in Link, and null when nothing is owed. Show, Collect and the description branch on it.
    /// </summary>
    OwedReward? prize;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Counts from zero, so the description adds one: rank 0 is told as place 1.
        var rank = Racers.Self.dailyRaceRank.Value;
        prize = entity.hasOwedReward ? entity.owedReward.Value : null;
        GoodRewards.SetActive(prize != null);
        CollectButton.SceneObject.SetActive(prize != null);
        BadRewards.SetActive(prize == null);
        ContinueButton.SceneObject.SetActive(prize == null);
        DescLabel.Localize(texts => prize == null ? texts.DailyRaceEndPopupBadDesc : texts.DailyRaceEndPopupGoodDesc((rank + 1).ToText()));
        if (prize == null) return;

        foreach (var (place, cup) in Cups.Index()) cup.SceneObject.SetActive(place == rank);
        RewardLabel.Localize(prize.Reward.Describe);
        // Metals has three entries, so a rank that comes with a prize must lie between 0 and 2.
        Confetti.SetMainColor(RaceLooks.Metals[rank], Palette.White);
        (RewardCanvasGroup.Alpha, LightImage.Transform.LocalScale) = (0, Vector3.Zero);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        var show = Entrance.Play(SceneObject).Target(this);
        if (prize == null)
        {
            Contexts.audio.CreateAppAudio(Contexts.config.level.LevelFailedSfx);
            return;
        }
        // Times count from the start of the entrance: cup and prize part at 0.8, the prize fades
        // in from 0.9 and the light grows from 1.4. Link has set the prize's alpha and the light's
        // scale to zero, so both begin unseen.
        show.InsertCallback(RevealDelay, Celebrate)
            .Insert(RevealDelay, Trophy.AnchorXTo(-Parting, 0.3f))
            .Insert(RevealDelay, Reward.AnchorXTo(Parting, 0.5f))
            .Insert(RevealDelay + 0.1f, RewardCanvasGroup.FadeTo(1, 0.5f))
            .Insert(RevealDelay + 0.6f, LightImage.Transform.ScaleTo(1, 0.4f).Ease(Ease.OutBack));
    }

    public void AddListeners()
    {
        CollectButton.AddClickListener(Collect);
        ContinueButton.AddClickListener(_ => Close());
    }

    public void RemoveListeners()
    {
        // Continue's handler is a lambda that no field keeps, so it can't be removed by name and
        // the whole list is cleared.
        CollectButton.RemoveAllClickListeners();
        ContinueButton.RemoveAllClickListeners();
    }

    void Celebrate()
    {
        Contexts.audio.CreateAppAudio(fanfare);
        foreach (var paper in Confetti.ParticleSystems) paper.Play();
    }

    void Collect(UiButtonBase button)
    {
        // Switched off before paying, so that a second tap during the wait below can't pay the
        // prize again.
        button.IsInteractable = false;
        prize?.Pay(CoinIcon.Transform.Position.AsVector2());
        Tweens.After(FlightTime, Close).Unscaled().Target(this);
    }

    void Close()
    {
        // The delayed call from Collect can arrive when the popup is already gone. Returning here
        // keeps it from closing twice and from repeating LeaveResult.
        if (IsClosed || LinkedEntity.isDestroyed) return;
        LinkedEntity.Close();
        DailyRaceService.LeaveResult();
    }
}
