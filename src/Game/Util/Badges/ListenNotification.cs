namespace Dravik.Util.Badges;

/// <summary>The events of a badge. Turning on and off is told once, whatever listeners do in between.</summary>
public abstract class ListenNotification : IListenNotification
{
    readonly Event<bool> stateChanged = new();

    public bool AnyRaised => RaisedCount > 0;
    public abstract int RaisedCount { get; }
    public IListenEvent<bool> AnyRaisedStateChangedEvent => stateChanged;
    public IListenEvent<string> AnyRaisedEvent => Raised;
    public IListenEvent<AnyConsumedEventArgs> AnyConsumedEvent => Consumed;

    private protected Event<string> Raised { get; } = new();
    private protected Event<AnyConsumedEventArgs> Consumed { get; } = new();
    private protected bool ToldState { get; set; }

    public abstract bool IsRaised(string id);

    private protected void TellState()
    {
        if (ToldState != AnyRaised) stateChanged.Raise(ToldState = AnyRaised);
    }
}
