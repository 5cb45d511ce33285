using Dravik.Engine.Scene;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>The consent settings. While the start-up waits for them, saving is the only way out.</summary>
public sealed class GdprOptOutPopup : ConsentChoicePopup
{
    public SceneObject DataButtons;
    public UiButton AccessDataButton, DeleteDataButton, SaveButton;

    protected override (UiButtonBase, Action)[] Buttons =>
    [
        .. base.Buttons,
        (AccessDataButton, Opens("GdprAccessDataPopup")),
        (DeleteDataButton, Opens("GdprDeleteDataPopup")),
        (SaveButton, Save),
    ];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        UiPopup.BackButton!.SceneObject.SetActive(!entity.hasAsyncCanvasView);
        DataButtons.SetActive(!string.IsNullOrWhiteSpace(contexts.config.app.GdprDeleteDataUrl));
    }

    /// <summary>Under California's rules all is allowed until the player refuses it.</summary>
    protected override bool ShowsAsOn(GdprStatus status) => Contexts.app.isUserAffectedByCcpa ? status.IsConsent() : base.ShowsAsOn(status);

    void Save()
    {
        StoreChoice();
        if (AgreesToAll) GdprOptOutHelper.Finish(Contexts, LinkedEntity);
        else LinkedEntity.HandOver(Contexts.game.CreateAppPopup("GdprOptOutConfirmationScreen"));
    }
}
