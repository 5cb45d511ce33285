using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>A popup about privacy says in one list what its buttons do.</summary>
public abstract class PrivacyPopup : ModalUiPopup, IModalDelegate
{
    protected abstract (UiButtonBase Button, Action Click)[] Buttons { get; }

    public void AddListeners()
    {
        foreach (var (button, click) in Buttons) button.AddClickListener(_ => click());
    }

    public void RemoveListeners()
    {
        foreach (var (button, _) in Buttons) button.RemoveAllClickListeners();
    }

    /// <summary>Opens another popup over this one.</summary>
    protected Action Opens(string popup) => () => Contexts.game.CreateAppPopup(popup);
}

/// <summary>Has no other way out than to accept.</summary>
public sealed class NewPolicyAgreementPopup : PrivacyPopup
{
    public UiButton AcceptButton;

    protected override (UiButtonBase, Action)[] Buttons => [(AcceptButton, Accept)];

    void Accept()
    {
        Contexts.app.ReplacePrivacyPolicyAccepted(true);
        PlayerPrefs.SetString(ConsentKeys.TimeOfAcceptance, PolicyDate.Write(TimeService.Instance.UtcNow));
        LinkedEntity.Answer(true);
    }
}

/// <summary>Says something, and has a button that closes it.</summary>
public class PrivacyNoticePopup : PrivacyPopup
{
    public UiButton OkButton;

    protected override (UiButtonBase, Action)[] Buttons => [(OkButton, LinkedEntity.Close)];
}

/// <summary>However it is closed, it counts as read.</summary>
public sealed class MigrationNotificationPopup : PrivacyNoticePopup
{
    public override void OnDestroyed(GameEntity entity)
    {
        entity.Answer(true);
        base.OnDestroyed(entity);
    }
}
