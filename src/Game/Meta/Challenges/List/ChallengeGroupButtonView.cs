/*
 * Fills one row with the next challenge of a difficulty's list and turns a press into the action
 * its state allows. Setup stores the difficulty and calls Refresh, which looks the challenge up
 * anew each time and assigns it to the inherited Challenge property. That assignment subscribes
 * the row to the challenge, so changes of state, score, claimed reward or coin balance lead back
 * to Refresh. OnClick reads the shown state again at the press instead of relying on what was last
 * drawn.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>Presents the challenge of a list that is to be taken next. One press buys it, plays it or tries it again.</summary>
public sealed class ChallengeGroupButtonView : ChallengePresenter
{
    public UiImage Plate;
    public UiImage Frame;
    public UiImage Picture;
    public UiLabel LevelLabel;
    public UiLabel StatusLabel;
    public UiLabel RewardLabel;
    public UiButton GroupButton;

    ChallengeDifficulty difficulty;

    public void Setup(ChallengeDifficulty difficulty)
    {
        this.difficulty = difficulty;
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GroupButton.AddClickListener(OnClick);
    }

    protected override void Refresh()
    {
        var list = ChallengesService.GetList(difficulty);
        // A closed list counts as -1 here, the same as a negative answer from FindNext, so both
        // cases hide the row below.
        var found = ChallengesService.IsListOpen(difficulty) ? ChallengesService.FindNext(list) : -1;
        SceneObject.SetActive(found >= 0);
        if (found < 0) return;

        var challenge = Challenge = list[found];
        var (state, look) = (challenge.GetShownState(), ChallengeList.Of(difficulty));
        var color = state switch { ChallengeState.Failed => Palette.Red, ChallengeState.Unavailable => Palette.SoftInk, _ => look.Color };
        (Plate.Color, Frame.Color, StatusLabel.Tint) = (color.Pale(), color, color.Shaded());
        Picture.Sprite = Find(state switch { ChallengeState.Failed => "SadFace", ChallengeState.Unlocked => look.Icon, _ => "Lock" });
        Picture.Color = Picture.Sprite!.TakesColor ? color : Palette.White;
        // The index starts at zero: a found of 4 is shown as level 5.
        LevelLabel.Localize(texts => texts.ChallengeGroupVariantLevel($"{found + 1}"));
        RewardLabel.Text = $"+{challenge.GetDueReward()}";
        StatusLabel.Localize(texts => state switch
        {
            ChallengeState.Failed => texts.ChallengeGroupVariantFailed,
            ChallengeState.Unlocked => texts.ChallengeScreenAvailableLabel,
            ChallengeState.Available => texts.ChallengeGroupVariantNewChallenge,
            _ when difficulty == ChallengeDifficulty.Normal => texts.ChallengeGroupVariantReach($"{challenge.challengeUnlockLevel.Value}"),
            _ => texts.ChallengeGroupVariantReachHard($"{found + 1}"),
        });

        var isPriced = state is ChallengeState.Unavailable or ChallengeState.Available;
        // An unavailable challenge is priced too, but its button is hidden, so the price is seen
        // just while it can be bought.
        GroupButton.SceneObject.SetActive(state != ChallengeState.Unavailable);
        GroupButton.Label.Localize(texts => isPriced ? $"{challenge.challengeCosts.Value}"
            : state == ChallengeState.Failed ? texts.ChallengeGroupVariantRetry
            : texts.ChallengeGroupVariantPlay);
        GroupButton.Icon!.Sprite = isPriced ? Find("Coin") : state == ChallengeState.Failed ? PriceMark : Find("Play");
        GroupButton.Icon.Color = Palette.White;
        GroupButton.Tint = isPriced ? Palette.Blue : color;
        GroupButton.UiElement.IsEnabled = !isPriced || CanBuy;
    }

    static Engine.Drawing.Picture? Find(string name) => Engine.Drawing.Picture.Find(name);

    void OnClick(UiButtonBase button)
    {
        Contexts.sharedInstance.game.hasChallengeGroupUsedButton = true;
        // Buying merely sets a flag on the entity. Nothing is redrawn here; the row waits for a
        // listener or the wallet to call Refresh.
        switch (Challenge!.GetShownState())
        {
            case ChallengeState.Available: Challenge!.isChallengeUnlock = true; break;
            case ChallengeState.Unlocked: Play(); break;
            case ChallengeState.Failed: PlayAgain(button, ChallengeTrackingEvents.ChallengeLevelRetry); break;
        }
    }
}
