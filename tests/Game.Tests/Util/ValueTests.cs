/*
 * Checks small helpers for numbers, lists, preferences, time, names, boxes, visitors and the
 * player's region, mainly at their edges: empty lists, negative and zero numbers, foreign
 * cultures, unreadable text and a server that gives no answer. Most checks are a plain call and a
 * comparison. The tests of the date and the region also lean on the base class, which lets them
 * move the date, run frames and count the logged errors.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Dravik.Engine.Maths;
using Dravik.Engine.Storage;
using Dravik.Util.Collections;
using Dravik.Util.Geometry;
using Dravik.Util.Numbers;
using Dravik.Util.Preferences;
using Dravik.Util.Texts;
using Dravik.Util.Time;
using Dravik.Util.Visitors;
using Dravik.Util.Web;
using Xunit;

namespace Dravik.Tests.Util;

public class ValueTests : FrameTests
{
    /// <summary>
    /// From 3 in steps of 2 come 3, 5 and 7, but not 8. An interval of 0 leaves only the start
    /// itself, and a level below the start is refused. The last row has a distance of 4294967295,
    /// which is more than an int holds and odd, so the answer is no.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 2, true)]
    [InlineData(8, 3, 2, false)]
    [InlineData(2, 3, 1, false)]
    [InlineData(3, 3, 0, true)]
    [InlineData(4, 3, 0, false)]
    [InlineData(9, 3, -3, true)]
    [InlineData(100, 3, -1, true)]
    [InlineData(int.MaxValue, int.MinValue, 2, false)]
    public void Something_is_offered_every_so_many_levels(int level, int start, int interval, bool offered) =>
        Assert.Equal(offered, level.IsInIntervalSequence(start, interval));

    [Fact]
    public void An_index_goes_round_or_stops_at_the_ends()
    {
        char[] list = ['a', 'b', 'c'];
        // The indices run from -1 to 3, one beyond the list at either end. Wrapped, -1 is the last
        // item and 3 the first; clamped, they are the first and the last.
        Assert.Equal("cabca", string.Concat(Enumerable.Range(-1, 5).Select(i => list.GetAtIndexWrapped(i))));
        Assert.Equal("aabcc", string.Concat(Enumerable.Range(-1, 5).Select(i => list.GetAtIndexClamped(i))));
        Assert.Equal(default, Array.Empty<Color>().GetAtIndexWrapped(3));
        Assert.Equal(default, Array.Empty<Color>().GetAtIndexClamped(3));
        Assert.False(list.TryGet(3, out _) || list.TryGet(-1, out _));
        // The remainder is never negative here, where the % operator would give -1 for -6 and 5. A
        // divisor of 0 gives 0 instead of an exception.
        Assert.Equal((4, 0, 0), ((-6).Mod(5), (-5).Mod(5), 7.Mod(0)));
    }

    [Theory]
    [InlineData("sv-SE")]
    [InlineData("de-DE")]
    [InlineData("ar-SA")]
    public void Preferences_survive_a_change_of_language(string language)
    {
        var before = CultureInfo.CurrentCulture;
        var date = new DateTime(2025, 2, 3, 4, 5, 6, 789);
        try
        {
            // The values are written under one culture and read under another. The languages
            // differ from en-US in things like the decimal comma, the minus sign or the calendar,
            // so text formatted by the current culture could not be read back.
            CultureInfo.CurrentCulture = new(language);
            // This number has more digits than a double can hold, so a detour through one would
            // show.
            PlayerPrefs.SetLong("long", long.MinValue + 1);
            PlayerPrefs.SetDouble("double", -1712345678.123);
            PlayerPrefs.SetDateTime("date", date);
            CultureInfo.CurrentCulture = new("en-US");
            Assert.Equal(long.MinValue + 1, PlayerPrefs.GetLong("long"));
            Assert.Equal(-1712345678.123, PlayerPrefs.GetDouble("double"));
            Assert.Equal(date, PlayerPrefs.GetDateTime("date", default));
        }
        finally
        {
            // The culture belongs to the thread, and tests that run on it later must not inherit
            // this one.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void A_preference_that_is_no_number_gives_the_default()
    {
        // The text goes past the typed setters straight into the store, as a damaged value would.
        // Both readings of it log an error and give the default; the missing key gives the default
        // without one.
        PreferenceStore.Current.SetString("date", "1712345678,123");
        Assert.Equal(DateTime.UnixEpoch, PlayerPrefs.GetDateTime("date", DateTime.UnixEpoch));
        Assert.Equal(7, PlayerPrefs.GetLong("date", 7));
        Assert.Equal(DateTime.UnixEpoch, PlayerPrefs.GetDateTime("missing", DateTime.UnixEpoch));
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void The_date_stands_still_within_a_frame()
    {
        var start = TimeService.Instance.UtcNow;
        // The clock moves on by an hour, but the service keeps its answer until the next frame has
        // run.
        Date.Date += TimeSpan.FromHours(1);
        Assert.Equal(start, TimeService.Instance.UtcNow);
        Frame();
        Assert.Equal(start.AddHours(1), TimeService.Instance.UtcNow);
    }

    /// <summary>
    /// Smaller units are cut off, not rounded: 42.9 s is 42s. The readable form leaves out leading
    /// zeros and shows a span that is over as 0s, while the countdown pads to two digits, keeps the
    /// minutes and drops the sign.
    /// </summary>
    [Theory]
    [InlineData("1.05:30:00", "1d 5h", "1d 05h")]
    [InlineData("02:05:40", "2h 5m", "02h 05m")]
    [InlineData("00:03:00", "3m 0s", "03m 00s")]
    [InlineData("00:00:42.9", "42s", "00m 42s")]
    [InlineData("-00:00:05", "0s", "00m 05s")]
    public void What_is_left_is_told_in_two_units(string span, string readable, string countdown)
    {
        var left = TimeSpan.Parse(span, CultureInfo.InvariantCulture);
        Assert.Equal(readable, TimeService.Instance.GetReadableTimeSpan(DateTime.UnixEpoch, DateTime.UnixEpoch + left));
        Assert.Equal(countdown, left.ToStringMostRelevantTwoDHMS());
    }

    /// <summary>
    /// Every capital gets its own underscore except at the start and after a space, so a word in
    /// capitals falls apart into letters.
    /// </summary>
    [Theory]
    [InlineData("LevelFailed", "level_failed")]
    [InlineData("INVALID", "i_n_v_a_l_i_d")]
    [InlineData("Hello World", "hello world")]
    [InlineData("", "")]
    public void Names_for_reports_have_underscores(string name, string expected) =>
        Assert.Equal(expected, name.CamelCaseToUnderscoreCase());

    [Fact]
    public void A_box_goes_from_the_lowest_to_the_highest_cell()
    {
        // The lowest and highest values are taken for each axis, and the highest cell itself
        // belongs to the box. No cells give the default box.
        var bounds = new[] { new Vector3Int(2, 1, 0), new Vector3Int(0, 0, -3) }.GetBounds();
        Assert.Equal((new(0, 0, -3), new(2, 1, 0)), (bounds.Min, bounds.Max));
        Assert.Equal(default, Array.Empty<Vector3Int>().GetBounds());
    }

    [Fact]
    public void The_exact_type_is_served_first_and_then_the_first_that_fits()
    {
        var visitor = new FuncDynamicVisitor<object, string>();
        visitor.Add<IComparable>(_ => "comparable");
        visitor.Add<ValueType>(_ => "value");
        // The handler for int is added last and still wins for 5, being the exact type. A double
        // fits both of the others, so the one added first serves it; a Color is a value type but
        // not comparable; a bare object fits none.
        visitor.Add<int>(value => $"int {value}");
        Assert.Equal("int 5", visitor.TryExecute(5, out var text) ? text : null);
        Assert.Equal("comparable", visitor.TryExecute(5.0, out text) ? text : null);
        Assert.Equal("value", visitor.TryExecute(default(Color), out text) ? text : null);
        Assert.False(visitor.TryExecute(new(), out _));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Without_an_answer_the_region_is_the_one_known(bool silent)
    {
        PlayerPrefs.SetString("Rovudez.Locale.Region", "NO");
        PlayerPrefs.SetString("Rovudez.Locale.SubRegion", "NO-03");
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Port 0 lets the system choose a free port, which is known only after the start, so the
        // address must be put together before the listener may be stopped.
        var locale = new LocaleService($"http://{server.LocalEndpoint}/b.txt");
        // A stopped listener refuses the connection. A running one that never accepts leaves the
        // request without an answer, so the loading has to give up by itself.
        if (!silent) server.Stop();

        var load = locale.Load();
        FramesUntil(load);
        await load;
        Assert.Equal(("NO", "NO-03"), (locale.Region, locale.SubRegion));
    }
}
