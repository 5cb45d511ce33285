namespace Dravik.Util.Badges;

/// <summary>A badge that is on while any of its children is, and passes their ids on.</summary>
public sealed class CompositeNotification : ListenNotification
{
    readonly IListenNotification[] children;

    public CompositeNotification(params IListenNotification[] children)
    {
        this.children = children;
        ToldState = AnyRaised;
        foreach (var child in children)
        {
            child.AnyRaisedStateChangedEvent.AddListener(_ => TellState());
            child.AnyRaisedEvent.AddListener(Raised.Raise);
            child.AnyConsumedEvent.AddListener(Consumed.Raise);
        }
    }

    /// <summary>Counts children, not ids.</summary>
    public override int RaisedCount => children.Count(child => child.AnyRaised);

    public override bool IsRaised(string id) => children.Any(child => child.IsRaised(id));
}
