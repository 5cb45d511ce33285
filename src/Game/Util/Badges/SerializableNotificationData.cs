/*
 * Stores raised and forever consumed ids under badge names, and builds badges that keep the store
 * up to date. CreateSerializableNotification fills a Notification from the stored lists; from then
 * on its listeners write each change into the data and start a save. The badge copies the lists it
 * is given, so the data follows it only through these events.
 */
using Dravik.Util.Persistence;

namespace Dravik.Util.Badges;

/// <summary>The stored ids of any number of badges, by the badge's name.</summary>
public sealed class SerializableNotificationData
{
    public Dictionary<string, List<string>> RaisedNotifications { get; set; } = [];
    public Dictionary<string, List<string>> ForeverConsumedNotifications { get; set; } = [];

    public IReadOnlyList<string> GetRaisedNotificationsData(string name) => RaisedNotifications.GetValueOrDefault(name) ?? [];

    public IReadOnlyList<string> GetForeverConsumedNotificationsData(string name) => ForeverConsumedNotifications.GetValueOrDefault(name) ?? [];

    /// <summary>
    /// Replaces both lists of the name with copies, so later changes to the arguments don't reach
    /// the data.
    /// </summary>
    public void SetNotificationsData(string name, IEnumerable<string> raised, IEnumerable<string> foreverConsumed) =>
        (RaisedNotifications[name], ForeverConsumedNotifications[name]) = ([.. raised], [.. foreverConsumed]);

    /// <summary>
    /// Builds a new list instead of appending, which also covers a name that has no entry yet.
    /// </summary>
    public void AddRaisedNotification(string name, string id) => RaisedNotifications[name] = [.. GetRaisedNotificationsData(name), id];

    /// <summary>
    /// A name without an entry is left without one; a list that loses its last id stays as an empty
    /// list.
    /// </summary>
    public void RemoveRaisedNotification(string name, string id) => RaisedNotifications.GetValueOrDefault(name)?.Remove(id);

    public void AddForEverConsumedNotification(string name, string id) =>
        ForeverConsumedNotifications[name] = [.. GetForeverConsumedNotificationsData(name), id];
}

public static class NotificationUtils
{
    /// <summary>The stored badge of that name, which is saved again after each change.</summary>
    public static INotification CreateSerializableNotification(ISerializableData<SerializableNotificationData> stored, string name)
    {
        var data = stored.LoadedData();
        var badge = new Notification(data.GetRaisedNotificationsData(name), data.GetForeverConsumedNotificationsData(name));
        // Attached after the badge has taken its stored ids, so loading them neither adds them
        // twice nor saves.
        badge.AnyRaisedEvent.AddListener(id =>
        {
            stored.Data.AddRaisedNotification(name, id);
            stored.SaveAsync();
        });
        badge.AnyConsumedEvent.AddListener(consumed =>
        {
            stored.Data.RemoveRaisedNotification(name, consumed.Id);
            // Moves the id to the other list, so a badge built from this data later refuses to
            // raise it.
            if (consumed.ForEver) stored.Data.AddForEverConsumedNotification(name, consumed.Id);
            stored.SaveAsync();
        });
        return badge;
    }
}
