/*
 * Adds to the move counter a button that grants moves for a rewarded video. Update compares IsDue
 * with what is on offer and lets SetBonusVisible fade the button in or out when they differ. A
 * click shows the video, and its callback adds the moves and counts the use.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Rules;
using Dravik.Monetization.Ads;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Hud;

/// <summary>Counts the moves, and offers more for a video when few are left.</summary>
public sealed class ChallengeBonusMovesView : ChallengeCounterView, IUpdated
{
    const float FadeTime = 0.4f;

    public UiButton BonusMovesButton;
    public CanvasGroup BonusCanvasGroup;

    Tween? fade;
    bool isOffered;

    DravikConfig Config => Contexts.config.dravik;

    /// <summary>
    /// Holds for challenges limited by moves alone, although MovesLeft also covers moves with time.
    /// A negative maximum means no limit, and the use count isn't read then.
    /// </summary>
    bool IsDue => !LevelService.IsOver && !LevelService.IsSolved && Contexts.game.hasChallengeRemainingMoves && MovesLeft <= Config.BonusButtonAtRemainingMoves
        && (Config.MaxBonusUsagePerChallenge < 0 || Contexts.game.bonusUsedCount.Value <= Config.MaxBonusUsagePerChallenge);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Moves!.Low = Config.BonusButtonAtRemainingMoves;
        BonusMovesButton.Label.Localize(texts => texts.ChallengeBonusMovesButtonLabel($"{Config.BonusButtonMoves}"));
        BonusMovesButton.AddClickListener(OnBonusClicked);
        BonusMovesButton.SceneObject.SetActive(false);
        BonusCanvasGroup.Alpha = 0;
    }

    public void Update()
    {
        if (LinkedEntity != null && !IsClosed && IsDue != isOffered) SetBonusVisible(!isOffered);
    }

    void SetBonusVisible(bool isVisible)
    {
        // Otherwise the end of the earlier fade could switch off a button that is being shown
        // again.
        fade?.Kill();
        // Switched on for hiding too, so that the fade out can be seen; OnComplete switches it
        // off.
        BonusMovesButton.SceneObject.SetActive(true);
        BonusMovesButton.Transform.LocalScale = Vector3.One;
        // Set before the fade runs, so Update doesn't start it anew on each frame and a vanishing
        // button takes no clicks.
        BonusCanvasGroup.Interactable = isOffered = isVisible;
        fade = Tweens.Sequence().Target(this)
            .Append(BonusCanvasGroup.FadeTo(isVisible ? 1 : 0, FadeTime))
            .Join(BonusMovesButton.Transform.PunchScale(new(0.2f), FadeTime, 0, 0))
            .OnComplete(() => BonusMovesButton.SceneObject.SetActive(isVisible));
    }

    void OnBonusClicked(UiButtonBase button)
    {
        if (!IsDue) return;
        button.ShowRewardedVideo(new("Challenge_BonusMovesButton", ""), LevelService.ForThisStart(() =>
        {
            ChallengeLimits.Prolong(moves: Config.BonusButtonMoves);
            Contexts.game.ReplaceBonusUsedCount(Contexts.game.bonusUsedCount.Value + 1);
        }));
    }
}
