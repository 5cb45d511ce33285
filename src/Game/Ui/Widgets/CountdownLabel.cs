using Dravik.Engine.Scene;
using Dravik.Ui.Texts;

namespace Dravik.Ui.Widgets;

/// <summary>Writes what is left of a time into a label, and only when that reads differently.</summary>
public sealed class CountdownLabel : Component, ILateUpdated
{
    long written = -1;

    public UiLabel Label;

    public Func<TimeSpan>? Left { get; set; }

    public CountdownFormat Format { get; set; } = CountdownFormat.Short;

    /// <summary>Puts the time into a text: <c>(texts, time) => texts.EndsIn(time)</c>.</summary>
    public Func<Localization, string, string>? Sentence { get; set; }

    public void LateUpdate()
    {
        if (Left == null) return;
        var seconds = Math.Max(0, (long)Math.Ceiling(Left().TotalSeconds));
        seconds -= seconds % Format.Step(seconds);
        if (seconds == written) return;
        written = seconds;
        Write(Format.Write(TimeSpan.FromSeconds(seconds)));
    }

    protected override void OnEnabled() => written = -1;

    void Write(string time) => Label.Localize(texts => Sentence is { } sentence ? sentence(texts, texts.Time(time)) : texts.Time(time));
}

/// <param name="Step">With so many seconds left, the seconds that its smallest figure stands for.</param>
public sealed record CountdownFormat(Func<TimeSpan, string> Write, Func<long, long> Step)
{
    const long Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>"6d 23h", "7h 12m", "42s".</summary>
    public static CountdownFormat Short { get; } = TwoUnits(left => TimeService.Instance.GetReadableTimeSpan(default, default(DateTime) + left));

    /// <summary>"6d 03h", "07h 12m", "00m 42s".</summary>
    public static CountdownFormat Padded { get; } = TwoUnits(left => left.ToStringMostRelevantTwoDHMS());

    /// <summary>"3:41:07", "4:12".</summary>
    public static CountdownFormat Clock { get; } = BySecond(left =>
        left.TotalHours >= 1 ? $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}" : $"{left.Minutes}:{left.Seconds:00}");

    public static CountdownFormat BySecond(Func<TimeSpan, string> write) => new(write, _ => 1);

    static CountdownFormat TwoUnits(Func<TimeSpan, string> write) => new(write, seconds => seconds >= Day ? Hour : seconds >= Hour ? Minute : 1);
}

public static class CountdownLayout
{
    /// <summary>Makes a label count down. Without a time here, code gives it one later.</summary>
    public static CountdownLabel Counting(this UiLabel label, Func<TimeSpan>? left = null, CountdownFormat? format = null)
    {
        var countdown = label.SceneObject.Add<CountdownLabel>();
        (countdown.Label, countdown.Left, countdown.Format) = (label, left, format ?? CountdownFormat.Short);
        return countdown;
    }
}
