namespace Dravik.Engine.Tweening;

/// <summary>Tweens, pauses and callbacks on one time line. It can grow until its first update.</summary>
/// <remarks>
/// Callbacks run while the time goes forwards. When the targets of all tweens still to run are gone, the sequence
/// dies with them; one that has only pauses and callbacks needs a target of its own.
/// </remarks>
public sealed class Sequence : Tween
{
    enum Place { End, BesideLast, Start, Time }

    readonly record struct Addition(Place Place, double Time, Tween? Tween, Action? Callback);

    sealed class Part
    {
        public required double Start, Length;
        public Tween? Tween;
        public Action? Callback;
        public bool IsRunning;
    }

    /// <summary>The time line passes the start or the end of a part.</summary>
    readonly record struct Mark(double Time, int Rank, int Order, Part Part, bool IsEnd)
    {
        public static readonly Comparison<Mark> Compare = static (a, b) =>
            a.Time != b.Time ? a.Time.CompareTo(b.Time) : a.Rank != b.Rank ? a.Rank - b.Rank : a.Order - b.Order;
    }

    // Places are worked out when the sequence starts: until then its tweens can still change their lengths.
    readonly List<Addition> additions = [];
    List<Part> parts = [];
    Mark[] marks = [];
    double length;
    int next, walk;
    bool isClosed;

    internal Sequence() => SetEaseCore(Tweening.Ease.Linear);

    /// <summary>At the end of what is there.</summary>
    public Sequence Append(Tween tween) => Add(Place.End, 0, tween);

    /// <summary>Beside the tween inserted last.</summary>
    public Sequence Join(Tween tween) => Add(Place.BesideLast, 0, tween);
    public Sequence Insert(float time, Tween tween) => Add(Place.Time, time, tween);
    public Sequence Prepend(Tween tween) => Add(Place.Start, 0, tween);
    public Sequence AppendInterval(float seconds) => Add(Place.End, seconds);
    public Sequence PrependInterval(float seconds) => Add(Place.Start, seconds);
    public Sequence AppendCallback(Action callback) => Add(Place.End, 0, callback: callback);
    public Sequence InsertCallback(float time, Action callback) => Add(Place.Time, time, callback: callback);

    private protected override double RoundLength
    {
        get
        {
            if (!isClosed) LayOut();
            return length;
        }
    }

    Sequence Add(Place place, double time, Tween? tween = null, Action? callback = null)
    {
        if (isClosed) throw new InvalidOperationException("The sequence has started and can't grow any more.");
        tween?.JoinSequence(this);
        if (IsOver) tween?.End();
        else additions.Add(new(place, Math.Max(0, time), tween, callback));
        return this;
    }

    void LayOut()
    {
        parts = new(additions.Count);
        double end = 0, last = 0;
        foreach (var (place, time, tween, callback) in additions)
        {
            var length = tween?.Length ?? (place == Place.Time ? 0 : time);
            last = place switch { Place.End => end, Place.BesideLast => last, Place.Time => time, _ => 0 };
            var part = new Part { Start = last, Length = length, Tween = tween, Callback = callback };
            if (place == Place.Start)
            {
                foreach (var other in parts) other.Start += length;
                parts.Insert(0, part);
                end += length;
            }
            else
            {
                parts.Add(part);
                end = Math.Max(end, last + length);
            }
        }
        length = end;
    }

    void Close()
    {
        if (isClosed) return;
        foreach (var addition in additions) (addition.Tween as Sequence)?.Close();
        LayOut();
        isClosed = true;

        // At one moment the tweens that ran until then end before anything new begins.
        var marks = new List<Mark>(parts.Count * 2);
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            if (part.Tween == null && part.Callback == null) continue;
            marks.Add(new(part.Start, 1, i * 2, part, false));
            if (part.Tween != null) marks.Add(new(part.Start + part.Length, part.Length > 0 ? 0 : 1, i * 2 + 1, part, true));
        }
        marks.Sort(Mark.Compare);
        this.marks = [.. marks];
    }

    private protected override void Begin() => Close();

    private protected override void Show(double time, double length)
    {
        if (time >= 0 && IsBackward(Round)) time = length - time;
        if (time > 0 && !IsLinear) time = Math.Clamp(Eased(time / length), 0, 1) * length;
        Walk(time);
    }

    private protected override void EndRound(double length) => Walk(IsBackward(Round) ? 0 : length);

    private protected override void BeginRound()
    {
        if (!IsBackward(Round)) Walk(-1);
    }

    private protected override void EndParts(bool killed)
    {
        foreach (var addition in additions) addition.Tween?.End(killed);
    }

    void Walk(double time)
    {
        // A callback may complete or move the sequence: the newest walk is the one that counts.
        var walk = ++this.walk;
        while (next < marks.Length && marks[next].Time <= time)
        {
            Pass(marks[next++]);
            if (IsOver || walk != this.walk) return;
        }
        while (next > 0 && marks[next - 1].Time > time)
        {
            PassBack(marks[--next]);
            if (IsOver || walk != this.walk) return;
        }
        var hasLost = false;
        foreach (var part in parts)
        {
            if (part.IsRunning) part.Tween!.MoveTo(time - part.Start);
            if (IsOver || walk != this.walk) return;
            hasLost |= part.Tween is { IsLost: true };
        }
        if (hasLost && !HasLivingPart()) Lose();
    }

    bool HasLivingPart()
    {
        foreach (var part in parts)
            if (part.Tween is { HasWorkLeft: true } || part.Tween is { IsOver: false } && !IsInLastRound) return true;
        return false;
    }

    static void Pass(Mark mark)
    {
        mark.Part.IsRunning = mark.Part.Tween != null && !mark.IsEnd;
        mark.Part.Callback?.Invoke();
        mark.Part.Tween?.MoveTo(mark.IsEnd ? ToTheEnd : 0);
    }

    static void PassBack(Mark mark)
    {
        mark.Part.IsRunning = mark.Part.Tween != null && mark.IsEnd;
        if (!mark.IsEnd) mark.Part.Tween?.MoveTo(-1);
    }
}
