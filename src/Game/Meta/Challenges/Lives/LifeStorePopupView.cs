using Dravik.Ui.Popups;

namespace Dravik.Meta.Challenges.Lives;

public sealed class LifeStorePopupView : ModalUiPopup;
