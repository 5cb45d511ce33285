/*
 * Reveals a prize and closes its entity when the player continues. Show reads the reward from the
 * entity, so its component must be there before the call.
 */
using Dravik.Meta.Rewards;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank;

/// <summary>Unpacks any reward: the one that it was handed to pay, or else the one of its <c>MysteryBoxPopup</c>.</summary>
public sealed class MysteryBoxPopupView : ModalUiPopup, IModalDelegate
{
    const float RevealDelay = 0.15f;

    public RewardReveal Reveal;
    public UiButton ContinueButton;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
        // An owed reward goes to the reveal as a debt, the other as a plain reward that is paid
        // already. If the entity has both, the debt wins; with neither, nothing is revealed.
        if (LinkedEntity.hasOwedReward) Reveal.Play(LinkedEntity.owedReward.Value, RevealDelay);
        else if (LinkedEntity.hasMysteryBoxPopup) Reveal.Play(LinkedEntity.mysteryBoxPopup.Value, RevealDelay);
    }

    public void AddListeners() => ContinueButton.AddClickListener(Close);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Close);

    void Close(UiButtonBase button) => LinkedEntity.Close();
}
