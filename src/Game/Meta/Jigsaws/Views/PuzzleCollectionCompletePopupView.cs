/*
 * Celebrates a finished pack in one timed sequence: a pause, a shine across each picture in turn,
 * the reveal of the skin, and then the entrance of what was hidden at the start. Show builds the
 * sequence and the small pictures, and ShowSkin runs as a callback in its middle. The pack comes
 * from the puzzle selected on the linked entity, and Continue closes that entity.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Views;

/// <summary>A pack is complete: its pictures shine one by one, then its skin comes out.</summary>
public sealed class PuzzleCollectionCompletePopupView : ModalUiPopup, IModalDelegate
{
    public const string Asset = "PuzzleCollectionCompletePopup";

    const float Pause = 0.6f, ShineDuration = 0.5f;

    public UiLabel PackTitle;
    public Transform PuzzleParent;
    public RewardReveal Reveal;
    public UiButton ContinueButton;

    Sequence? steps;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        // Without a selected puzzle the first pack, index 0, is shown. The pack entity has to
        // exist, as the next line does not check for null.
        var index = LinkedEntity.hasSelectedPuzzle ? LinkedEntity.selectedPuzzle.Value.PackIndex : 0;
        var pack = Contexts.game.GetEntityWithPuzzlePack(index)!.puzzlePackData.Value;
        PackTitle.LocalizeTextKey = pack.Title;
        steps = Tweens.Sequence().Unscaled().Target(this).AppendInterval(Pause);
        for (var place = 0; place < pack.Puzzles.Length; place++)
        {
            var picture = Assets.Instantiate<PuzzleUi>("PuzzleUi", PuzzleParent);
            picture.Show(PuzzleService.Find(new(index, place))!);
            // PuzzleUi.Show has just given the tile a click that opens the large popup, which must
            // not happen here.
            picture.Button.IsInteractable = false;
            // Append puts the shines end to end: with three puzzles they start at 0.6, 1.1 and 1.6
            // seconds.
            steps.Append(picture.Puzzle.Shine(ShineDuration));
        }
        steps.AppendCallback(() => ShowSkin(new(pack.RewardSkinName, 0)))
            .AppendInterval(Reveal.Cover == null ? Pause : Pause + RewardReveal.Suspense).Append(Entrance.Play(SceneObject));
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // Stops the callback and tweens from running on after the view is gone.
        steps?.Kill();
        base.OnDestroyed(entity);
    }

    public void AddListeners() => ContinueButton.AddClickListener(Continue);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    void ShowSkin(SkinReward skin)
    {
        Reveal.Play(skin);
        Reveal.SendOff(skin);
        // Set after Play, so that this icon and label are the ones that remain. The override is
        // used if there is one, otherwise the skin's own icon.
        Reveal.Icon.Sprite = skin.Data?.ProgressIconOverride ?? skin.Icon;
        Reveal.Label.Localize(texts => $"{texts[Localization.KeySkinProgressUnlockedLabel]} {skin.Describe(texts)}");
    }

    void Continue(UiButtonBase button) => LinkedEntity.Close();
}
