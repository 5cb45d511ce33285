using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Popups;

static class GenericPopupLayout
{
    [Blueprint("GenericPopup")]
    static SceneObject GenericPopup()
    {
        var popup = Build.Popup(out GenericPopupView view);
        view.Title = popup.Title();
        view.Description = popup.Text();
        popup.Space(8);
        view.ConfirmButton = popup.Button();
        return popup;
    }
}
