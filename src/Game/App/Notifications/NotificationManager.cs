using System.Text.Json;
using Dravik.Ui.Views;

namespace Dravik.App.Notifications;

/// <summary>
/// Notifications on a desktop, where nothing wakes a closed program: what falls due in the running game is shown as a
/// banner, one at a time, and what fell due while the player was away is dropped.
/// </summary>
public sealed class NotificationManager(Contexts contexts, NotificationChannel channel)
{
    static readonly Stored<GameNotification[]> stored = new("Rovudez.Notification.Scheduled", [], all => all.All(one => one?.DeliveryTime != null));
    static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(1);

    readonly List<GameNotification> scheduled = [.. stored.Value];
    readonly List<GameNotification> waiting = [];

    /// <summary>Their time passed while the game was closed.</summary>
    readonly GameNotification[] late = [.. stored.Value.Where(notification => notification.DeliveryTime < TimeService.Instance.UtcNow)];

    GameEntity? banner;

    public NotificationChannel Channel => channel;

    /// <summary>The earliest first, with their times in UTC.</summary>
    public IReadOnlyList<GameNotification> Scheduled => scheduled;

    /// <summary>A desktop asks for no permission.</summary>
    public bool IsAllowed { get; internal set; } = true;

    /// <summary>The one that opened the app. A banner opens nothing.</summary>
    public GameNotification? LastNotification { get; internal set; }

    public event Action<GameNotification>? Delivered;
    public event Action<GameNotification>? Expired;

    public void Schedule(GameNotification notification)
    {
        // Features count their ids upwards from 1.
        notification.Id ??= scheduled.Concat(waiting).Select(other => other.Id).Append(0).Min() - 1;
        var due = notification.DeliveryTime is { } time ? time.ToUtc() : TimeService.Instance.UtcNow;
        scheduled.RemoveAll(other => other.Id == notification.Id);
        scheduled.Insert(scheduled.FindLastIndex(other => other.DeliveryTime <= due) + 1, notification with { DeliveryTime = due });
        Save();
    }

    public void Cancel(Predicate<int?> hasId)
    {
        if (scheduled.RemoveAll(notification => hasId(notification.Id)) > 0) Save();
    }

    public void Dismiss(Predicate<int?> hasId)
    {
        waiting.RemoveAll(notification => hasId(notification.Id));
        if (banner is { hasShownNotification: true } && hasId(banner.shownNotification.Value.Id)) banner.Close();
    }

    internal void Update()
    {
        if (!contexts.app.isGameReady) return;
        var now = TimeService.Instance.UtcNow;
        if (scheduled is [var next, ..] && next.DeliveryTime <= now) Deliver(now);
        if (waiting.Count == 0 || banner is { isEnabled: true }) return;
        banner = contexts.game.CreateUnsafeForegroundCanvasView("NotificationBanner");
        banner.AddShownNotification(waiting[0]);
        waiting.RemoveAt(0);
    }

    void Deliver(DateTime now)
    {
        var due = scheduled.FindAll(notification => notification.DeliveryTime <= now);
        scheduled.RemoveRange(0, due.Count);
        Save();
        foreach (var notification in due)
        {
            var isMissed = !IsAllowed || late.Contains(notification) || now - notification.DeliveryTime > longestDelay;
            if (!isMissed) waiting.Add(notification);
            (isMissed ? Expired : Delivered)?.Invoke(notification);
        }
    }

    void Save()
    {
        GameNotification[] all = [.. scheduled];
        PlayerPrefs.SetStringLater(stored.Key, () => JsonSerializer.Serialize(all));
    }
}
