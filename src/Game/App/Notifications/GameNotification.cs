namespace Dravik.App.Notifications;

/// <summary>A message for a later time. Its texts are shown as they stand.</summary>
public sealed record GameNotification
{
    /// <summary>One that is scheduled without an id is given one.</summary>
    public int? Id { get; set; }

    public string Title { get; set; } = "";
    public string Subtitle { get; set; } = "";
    public string Body { get; set; } = "";

    /// <summary>Names the notification in reports.</summary>
    public string Data { get; set; } = "";

    public string SmallIcon { get; set; } = "";
    public string LargeIcon { get; set; } = "";

    /// <summary>Local time, unless its kind is UTC. None is now.</summary>
    public DateTime? DeliveryTime { get; set; }
}

public sealed record NotificationChannel(string Id, string Name, string Description);
