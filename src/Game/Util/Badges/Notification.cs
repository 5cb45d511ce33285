/*
 * Holds the ids now raised and the ids consumed for good, and reports changes through the events
 * of its base class. Raise and Consume edit the lists first, then raise the id's event, then call
 * TellState, so listeners already find the new state.
 */
namespace Dravik.Util.Badges;

public sealed class Notification : ListenNotification, INotification
{
    readonly List<string> raised, foreverConsumed;

    public Notification(IEnumerable<string>? raised = null, IEnumerable<string>? foreverConsumed = null)
    {
        (this.raised, this.foreverConsumed) = ([.. raised ?? []], [.. foreverConsumed ?? []]);
        // Ids given at the start count as told; otherwise the next Raise would announce a badge
        // that was already on.
        ToldState = AnyRaised;
    }

    public IReadOnlyList<string> RaisedNotifications => raised;
    public IReadOnlyList<string> ForeverConsumedNotifications => foreverConsumed;
    public override int RaisedCount => raised.Count;

    public override bool IsRaised(string id) => raised.Contains(id);

    public void Raise(string id)
    {
        if (IsRaised(id) || foreverConsumed.Contains(id)) return;
        raised.Add(id);
        Raised.Raise(id);
        TellState();
    }

    public bool Consume(string id, bool forever = false)
    {
        if (!raised.Remove(id)) return false;
        if (forever) foreverConsumed.Add(id);
        Consumed.Raise(new(id, forever));
        TellState();
        return true;
    }

    public void ConsumeAll()
    {
        // Walks a copy, newest first, because Consume shrinks the list.
        foreach (var id in Enumerable.Reverse(raised).ToArray()) Consume(id);
    }
}
