using Dravik.Util.Badges;
using Dravik.Util.Conditions;
using Dravik.Util.Injection;

namespace Dravik.UiKits.Alerts;

public static class AlertUiExtensions
{
    /// <summary>The alert plays while the notification is on.</summary>
    /// <param name="getShowCondition">Asked only when the notification turns on. If it isn't met then, the alert stays as it is.</param>
    public static TypelessDiBindingActionBuilder LinkAlertUiToNotification(
        this TypelessDiBindingActionBuilder binding, Func<IDiResolveContainer, IListenNotification> getNotification,
        Func<IAlertUiInteractor> getAlert, Func<IDiResolveContainer, ICondition>? getShowCondition = null)
    {
        Action? unlink = null;
        return binding.NonLazy().WhenDispose(() => unlink?.Invoke()).WhenInit(container =>
        {
            var (notification, alert) = (getNotification(container), getAlert());
            var condition = getShowCondition?.Invoke(container) ?? AlwaysMetCondition.Instance;
            notification.AnyRaisedStateChangedEvent.AddListener(Follow);
            unlink = () => notification.AnyRaisedStateChangedEvent.RemoveListener(Follow);
            Follow(notification.AnyRaised);

            void Follow(bool isRaised)
            {
                if (isRaised && !condition.IsMet()) return;
                alert.SetVisible(isRaised);
                if (isRaised) alert.PlayAlert();
            }
        });
    }
}
