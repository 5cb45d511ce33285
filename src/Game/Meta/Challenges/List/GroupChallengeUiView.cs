using Dravik.Ui.Popups;

namespace Dravik.Meta.Challenges.List;

public sealed class GroupChallengeUiView : ModalUiScreen;
