/*
 * Runs the break's countdown and its puzzle from one tween. Link shows the start and lets the
 * tween call ShowShare with a share from 0 to 1, which moves ring, puzzle and number together.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Ads;

/// <summary>A short break in which a small puzzle solves itself. It answers yes to whoever stays to its end.</summary>
public sealed class RewardedBreakView : ModalUiPopup
{
    public const string Asset = "RewardedBreakPopup", InterstitialAsset = "InterstitialBreakPopup";
    public const float Duration = 5, InterstitialDuration = 3;

    /// <summary>
    /// Starts at 0, which the countdown never shows, so the first call always writes the label.
    /// </summary>
    int shownSeconds;

    public ModelImage Puzzle;
    public Image Progress;
    public UiLabel SecondsLeft;

    /// <summary>It is the popup's way back.</summary>
    public UiButton GiveUpButton;

    public float Seconds { get; set; } = Duration;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        ShowShare(0);
        Tweens.Run(0, 1, Seconds, ShowShare).Ease(Ease.Linear).Unscaled().Target(this).OnComplete(() =>
        {
            // A popup closed before the end must not be answered by the tween.
            if (!IsClosed) entity.Answer(true);
        });
    }

    void ShowShare(float share)
    {
        Progress.FillAmount = share;
        Puzzle.Model.Get<BreakPuzzle>()!.Pose(share);

        // Rounds up: of 5 seconds at share 0.5, 2.5 are left and 3 is shown. The last call would
        // give 0, so 1 stays.
        var left = Math.Max(1, (int)MathF.Ceiling(Seconds * (1 - share)));
        if (left == shownSeconds) return;
        shownSeconds = left;
        SecondsLeft.Text = left.ToText();
        SecondsLeft.Transform.PunchScale(new(0.25f, 0.25f, 0), 0.35f, vibrato: 3).Unscaled();
    }
}
