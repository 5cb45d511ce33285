using Dravik.App.Platform;
using Dravik.App.Rating;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.Updates;

public sealed class ForceUpdatePopupView : ModalUiPopup, IModalDelegate
{
    public UiLabel TitleLabel;
    public UiButton UpdateButton;
    public UiButton SkipButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        TitleLabel.Localize(texts => texts.ForceUpdatePopupTitle(AppInfo.ProductName));
        UpdateButton.SceneObject.SetActive(AppRating.HasStore);
        SkipButton.SceneObject.SetActive(contexts.app.isCanSkipUpdate);
    }

    public void AddListeners()
    {
        UpdateButton.AddClickListener(UpdateApp);
        SkipButton.AddClickListener(Skip);
    }

    public void RemoveListeners()
    {
        UpdateButton.RemoveClickListener(UpdateApp);
        SkipButton.RemoveClickListener(Skip);
    }

    static void UpdateApp(UiButtonBase button) => AppRating.UpdateApp();

    void Skip(UiButtonBase button) => LinkedEntity.Answer(true);
}
