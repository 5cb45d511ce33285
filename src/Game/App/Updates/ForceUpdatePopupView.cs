/*
 * Shows the update popup that ShowForceUpdatePopupLoader opens and waits on. Link picks the
 * variant from isCanSkipUpdate, which the loader sets before it creates the popup. Only Skip
 * answers the entity and so lets the start go on.
 */
using Dravik.App.Platform;
using Dravik.App.Rating;
using Dravik.Engine.Hosts;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.Updates;

public sealed class ForceUpdatePopupView : ModalUiPopup, IModalDelegate
{
    public UiLabel TitleLabel;
    public UiButton UpdateButton;
    public UiButton SkipButton;
    public UiButton QuitButton;
    public UiLabel Required;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        TitleLabel.Localize(texts => texts.ForceUpdatePopupTitle(AppInfo.ProductName));
        UpdateButton.SceneObject.SetActive(AppRating.HasStore);
        // With version 1.2 installed, a minimum of 1.1 and a latest of 1.3, Skip is shown; with a
        // minimum of 1.3, Quit and the Required text take its place.
        SkipButton.SceneObject.SetActive(contexts.app.isCanSkipUpdate);
        QuitButton.SceneObject.SetActive(!contexts.app.isCanSkipUpdate);
        Required.SceneObject.SetActive(!contexts.app.isCanSkipUpdate);
    }

    public void AddListeners()
    {
        UpdateButton.AddClickListener(UpdateApp);
        SkipButton.AddClickListener(Skip);
        QuitButton.AddClickListener(Quit);
    }

    public void RemoveListeners()
    {
        UpdateButton.RemoveClickListener(UpdateApp);
        SkipButton.RemoveClickListener(Skip);
        QuitButton.RemoveClickListener(Quit);
    }

    /// <summary>
    /// Gives no answer, so the popup stays and the start is still held after the click.
    /// </summary>
    static void UpdateApp(UiButtonBase button) => AppRating.UpdateApp();

    static void Quit(UiButtonBase button) => Host.Current.Quit();

    void Skip(UiButtonBase button) => LinkedEntity.Answer(true);
}
