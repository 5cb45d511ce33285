/*
 * Checks the small helpers that hold something for their user: caches, pools, disposables,
 * authored data, activity flags, stored preferences, content paths and loggers. Most tests run a
 * short series of calls and then compare a recorded list or a set of counts, so both the order and
 * the absence of calls matter. The base class collects logged errors in Errors and puts the former
 * log sink back afterwards, which lets a test count refusals or install a sink of its own.
 */
using System.Text.Json;
using Dravik.Engine.Logging;
using Dravik.Util.ActiveSources;
using Dravik.Util.Collections;
using Dravik.Util.Disposing;
using Dravik.Util.Logging;
using Dravik.Util.Preferences;
using Dravik.Util.Repositories;
using Dravik.Util.Serialization;
using Dravik.Util.Tooling;
using Dravik.Util.Visitors;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class HolderTests : FrameTests
{
    /// <summary>
    /// Counts its resets, which shows when the pool resets an object.
    /// </summary>
    sealed class Counter : IResetable
    {
        public int Resets { get; private set; }

        public void Reset() => Resets++;
    }

    [Fact]
    public void A_cache_asks_again_after_an_error_and_then_no_more()
    {
        var asked = 0;
        // The first call throws with asked at 1 and nothing is kept. The second returns 2, which
        // is then served without asking until the cache is cleared.
        var cache = new CachedResult<int>(() => ++asked == 1 ? throw new IOException() : asked);
        Assert.Throws<IOException>(() => cache.Get());
        Assert.Equal([2, 2], [cache.Get(), cache.Get()]);
        cache.ClearCache();
        Assert.Equal(3, cache.Get());
    }

    [Fact]
    public void A_container_disposes_everything_once_whatever_fails()
    {
        var order = "";
        var container = new DisposablesContainer();
        container.Add(() => order += "a");
        container.Add(() => throw new IOException());
        // Disposal goes from the last added to the first, so "c" comes before "a". The failing
        // action doesn't keep "a" from running, its exception comes out at the end, and what is
        // added during disposal isn't run.
        container.Add(() => container.Add(() => order += "late"));
        container.Add(() => order += "c");
        Assert.Throws<IOException>(container.Dispose);
        container.Dispose();
        Assert.Equal("ca", order);
    }

    [Fact]
    public void A_pool_takes_back_only_what_it_has_lent()
    {
        FuncPool<Counter> pool = new(() => new(), 1), other = new(() => new());
        var (old, made) = (pool.Get(), pool.Get());
        // The first object was reset once before it was lent, the second not at all.
        Assert.Equal((1, 0), (old.Value.Resets, made.Value.Resets));
        old.Release();
        old.Release();
        other.Release(made);
        // The second release of old and the release of made to a foreign pool are both refused
        // with a logged error. So made still counts as used in its own pool.
        Assert.Equal((1, 1, 0, 2), (pool.IdleCount, pool.UsedCount, other.IdleCount, Errors.Count));
    }

    [Fact]
    public void An_authored_dictionary_keeps_its_list_and_the_first_of_a_key()
    {
        var read = JsonSerializer.Deserialize<SerializableDictionary<int, string>>(
            """[{"Key":1,"Value":"a"},{"Key":2,"Value":"b"},{"Key":3,"Value":"c"},{"Key":1,"Value":"again"}]""")!;
        // Key 1 occurs twice: the lookup keeps "a", the count covers distinct keys, and the
        // collision is reported.
        Assert.Equal((3, "a", true), (read.Count, read[1], read.HasKeyCollision));
        read.Remove(2);
        read[3] = "d";
        // Changes go through to the list in place, and the colliding entry stays in it, so saving
        // doesn't lose what was authored.
        Assert.Equal("""[{"Key":1,"Value":"a"},{"Key":3,"Value":"d"},{"Key":1,"Value":"again"}]""", JsonSerializer.Serialize(read));
    }

    [Fact]
    public void Authored_values_are_read_from_text()
    {
        SerializableGuid id = Guid.NewGuid();
        Assert.Equal(id, JsonSerializer.Deserialize<SerializableGuid>(JsonSerializer.Serialize(id)));
        // Text that is no id gives the empty id instead of an exception.
        Assert.Equal(Guid.Empty, JsonSerializer.Deserialize<SerializableGuid>("\"none\"").Guid);
        Assert.Equal(new DateTime(2024, 2, 1), JsonSerializer.Deserialize<SerializableDateTimeMonth>("""{"Year":2024,"Month":2}"""));
        // The missing month counts as 1, so the result is in January.
        Assert.Equal(new DateTime(2024, 1, 5), JsonSerializer.Deserialize<SerializableDateTime>("""{"Year":2024,"Day":5}""")!);
    }

    [Fact]
    public void An_item_is_active_only_while_no_owner_holds_it_off()
    {
        var source = new IndexActiveSource(1);
        List<(int, bool)> heard = [];
        source.OnActiveChanged += (index, active) => heard.Add((index, active));
        source.DeactivateAll("a");
        source.SetActive("b", 1, false);
        // Owner a lets go of everything, but only item 0 comes on. Item 1 stays off until b lets
        // go too, and listeners hear only real changes.
        source.ActivateAll("a");
        Assert.False(source.IsActive(1));
        source.SetActive("b", 1, true);
        Assert.Equal([(0, false), (1, false), (0, true), (1, true)], heard);
    }

    [Fact]
    public void Who_holds_all_ids_off_holds_later_ones_too_and_may_except_some()
    {
        var source = new IdActiveSource<char>('x', 'y');
        List<(char, bool)> heard = [];
        source.OnActiveChanged += (id, active) =>
        {
            heard.Add((id, active));
            // Dropping an id from within the event changes the set while the source is still
            // announcing. It must cope with that, and y is never heard of.
            source.Untrack('y');
        };
        source.DeactivateAll("a");
        // z was never tracked, yet it is off, because a holds off all ids, not just the known
        // ones.
        Assert.False(source.IsActive('z'));
        source.SetActive("b", 'x', false);
        // This excepts x from the hold of a, but b still holds it, so nothing is announced until b
        // lets go as well.
        source.SetActive("a", 'x', true);
        Assert.False(source.IsActive('x'));
        source.SetActive("b", 'x', true);
        source.SetActive("a", 'x', false);
        source.ActivateAll("a");
        Assert.Equal([('x', false), ('x', true), ('x', false), ('x', true)], heard);
    }

    [Fact]
    public void A_visitor_has_no_handler_for_null()
    {
        var visitor = new ActionDynamicVisitor<object>();
        visitor.Add<string>(_ => { });
        // Null has no runtime type to look up, so the attempt reports false. Execute throws if no
        // handler fits, as for an int here.
        Assert.False(visitor.TryExecute(null));
        Assert.Throws<InvalidOperationException>(() => visitor.Execute(1));
    }

    [Fact]
    public void A_stored_date_that_rounds_beyond_the_last_is_the_last()
    {
        // The whole part is the last second of the year 9999 in Unix time. Rounded to
        // milliseconds, .9996 would become a full second and pass the end of DateTime, so the
        // result is held at its maximum.
        PlayerPrefs.SetString("date", "253402300799.9996");
        Assert.Equal(DateTime.MaxValue, PlayerPrefs.GetDateTime("date", default));
    }

    [Fact]
    public void A_path_in_the_content_cant_lead_out_of_it()
    {
        var inside = Path.Combine("content", "texts", "base.txt");
        var absolute = DirectoryExtensions.AssetsRelativePathToAbsolutePath(inside);
        Assert.True(File.Exists(absolute));
        Assert.Equal(inside, DirectoryExtensions.AbsolutePathToAssetsRelativePath(absolute));
        // The path starts with the content folder but leaves it through "..", so looking at its
        // beginning alone wouldn't be enough.
        Assert.Throws<ArgumentException>(() => DirectoryExtensions.AssetsRelativePathToAbsolutePath("content/../secret"));
    }

    [Fact]
    public void Log_lines_name_their_logger_and_are_made_only_when_wanted()
    {
        List<(LogLevel, string)> lines = [];
        // This replaces the sink that fills Errors, so errors logged from here on land in lines
        // only.
        Log.Sink = (level, message, _) => lines.Add((level, message));
        new NamedLoggerAdapter("Store").Trace("asked");
        new NamedLoggerAdapter("Store").Fatal("gone");
        // Formatting "{7}" with a single argument would throw, so the test passes only if the
        // condition is asked before the text is made.
        new ConditionalLogger(() => false, EngineLogOutput.Instance).Log(LogLevel.Error, "{7}", 1);
        var logger = new ConditionalLogger(() => true, EngineLogOutput.Instance);
        // Without arguments the text is passed on as it is, so braces in it do no harm.
        logger.Log(LogLevel.Info, "{0}");
        logger.Log(LogLevel.Warning, "{0}", 1.5);
        Assert.Equal([(LogLevel.Info, "[Trace] Store: asked"), (LogLevel.Error, "[Fatal] Store: gone"), (LogLevel.Info, "{0}"), (LogLevel.Warning, "1.5")], lines);
    }
}
