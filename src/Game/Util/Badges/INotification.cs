namespace Dravik.Util.Badges;

public readonly record struct AnyConsumedEventArgs(string Id, bool ForEver);

public interface IRaiseNotification
{
    void Raise(string id);
}

public interface IConsumeNotification
{
    /// <summary>False if the id isn't raised. Consumed forever, it can't be raised again.</summary>
    bool Consume(string id, bool forever = false);
    void ConsumeAll();
}

public interface IListenNotification
{
    bool AnyRaised { get; }
    int RaisedCount { get; }
    IListenEvent<bool> AnyRaisedStateChangedEvent { get; }
    IListenEvent<string> AnyRaisedEvent { get; }
    IListenEvent<AnyConsumedEventArgs> AnyConsumedEvent { get; }

    bool IsRaised(string id);
}

/// <summary>The state of a badge: ids of new things that the player hasn't looked at yet. It is on while it has any.</summary>
public interface INotification : IRaiseNotification, IConsumeNotification, IListenNotification;

public sealed class NopNotification : INotification
{
    public static NopNotification Instance { get; } = new();

    public bool AnyRaised => false;
    public int RaisedCount => 0;
    public IListenEvent<bool> AnyRaisedStateChangedEvent => NopEvent<bool>.Instance;
    public IListenEvent<string> AnyRaisedEvent => NopEvent<string>.Instance;
    public IListenEvent<AnyConsumedEventArgs> AnyConsumedEvent => NopEvent<AnyConsumedEventArgs>.Instance;

    public bool IsRaised(string id) => false;
    public void Raise(string id) { }
    public bool Consume(string id, bool forever = false) => false;
    public void ConsumeAll() { }
}
