using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>Asks whether a refusal was meant. It is stored already; going back leads to the settings again.</summary>
public sealed class GdprOptOutConfirmationScreenView : ModalUiScreen, IModalDelegate
{
    public UiButton GoBackButton, ConfirmButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        contexts.app.goBackActions.Value.Add(OnBackKey);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.app.goBackActions.Value.Remove(OnBackKey);
        base.OnDestroyed(entity);
    }

    public void AddListeners()
    {
        GoBackButton.AddClickListener(GoBack);
        ConfirmButton.AddClickListener(Confirm);
    }

    public void RemoveListeners()
    {
        GoBackButton.RemoveClickListener(GoBack);
        ConfirmButton.RemoveClickListener(Confirm);
    }

    /// <summary>The key never reaches what lies below, and does nothing while the start-up waits.</summary>
    void OnBackKey()
    {
        if (!IsClosed && !LinkedEntity.hasAsyncCanvasView) GoBack(GoBackButton);
    }

    void GoBack(UiButtonBase button) => LinkedEntity.HandOver(Contexts.game.CreateAppPopup("GdprOptOutPopup"));

    void Confirm(UiButtonBase button)
    {
        Tracking.Instance.TrackGdprOptOut(Contexts.app.gdprAdvertising.Value.IsConsent(), Contexts.app.gdprAnalytics.Value.IsConsent());
        GdprOptOutHelper.Finish(Contexts, LinkedEntity);
    }
}
