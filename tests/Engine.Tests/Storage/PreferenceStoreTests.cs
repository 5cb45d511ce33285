/*
 * Checks that PreferenceStore gets its values back, and loses no file, when files are damaged,
 * held, replaced or written half. A store reads its file when it is made, and Flush writes it and
 * keeps the earlier state beside it as ".previous". Damaged files are set aside as ".damaged", and
 * files copied in from elsewhere as ".replaced". WrittenTwice leaves level 2 in the file and 1 in
 * the previous one, so the level read later tells which of them was used. Each test has a
 * temporary folder of its own, which Dispose deletes.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;
using Dravik.Engine.Storage;
using Xunit;

namespace Dravik.Engine.Tests.Storage;

public sealed class PreferenceStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;
    readonly string file;

    public PreferenceStoreTests() => file = Path.Combine(folder, "progress.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A file that holds level 2, with a previous one that holds level 1.</summary>
    PreferenceStore WrittenTwice()
    {
        var store = new PreferenceStore(file);
        // The first Flush finds no older file to keep; the second keeps level 1 as the previous
        // one.
        foreach (var level in (int[])[1, 2])
        {
            store.SetInt("level", level);
            store.Flush();
        }
        return store;
    }

    [Fact]
    public void Values_come_back_as_what_they_were()
    {
        var store = new PreferenceStore(file);
        store.SetInt("int", 5);
        store.SetFloat("float", 5);
        store.SetFloat("endless", float.PositiveInfinity);
        store.SetString("text", "Ünï \"code\"\n");
        store.SetString("none", null);
        store.SetInt("gone", 1);
        store.Delete("gone");
        store.SetInt("old name", 7);
        store.SetInt("name", 1);
        store.Rename("old name", "name");
        // The first call overwrites the 1 under "name" with 7. The second finds no "old name" any
        // more and must leave the 7 alone.
        store.Rename("old name", "name");
        store.Flush();

        var read = new PreferenceStore(file);
        Assert.Equal(5, read.GetInt("int"));
        Assert.Equal(5, read.GetFloat("float"));
        Assert.Equal(float.PositiveInfinity, read.GetFloat("endless"));
        Assert.Equal("Ünï \"code\"\n", read.GetString("text"));
        // A text of null is still a value, so its key exists.
        Assert.True(read.HasKey("none"));
        Assert.False(read.HasKey("gone"));
        Assert.Equal(7, read.GetInt("name"));
        // A getter doesn't convert: a float isn't read as an int, nor an int as text, and the
        // fallback comes back instead.
        Assert.Equal(-1, read.GetInt("float", -1));
        Assert.Equal("else", read.GetString("int", "else"));
    }

    /// <summary>
    /// The cases {} and null are valid JSON, but without the saved values they count as damaged
    /// like a text that was cut off.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"Ints\":{\"level\":2")]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("\0\0\0\0")]
    public void A_damaged_file_gives_the_previous_one_and_is_kept(string content)
    {
        WrittenTwice();
        File.WriteAllText(file, content);

        var store = new PreferenceStore(file);
        Assert.Equal(1, store.GetInt("level"));
        store.SetInt("level", 3);
        store.Flush();
        Assert.Equal(3, new PreferenceStore(file).GetInt("level"));
        // Exactly one file is set aside, with its text unchanged, even after the store has saved
        // anew.
        Assert.Equal(content, File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.damaged*"))));
    }

    [Theory]
    [InlineData("")]
    [InlineData(".previous")]
    public void A_file_that_cant_be_opened_isnt_damaged_and_nothing_takes_its_place(string held)
    {
        WrittenTwice();
        // Without the main file the store has to turn to the previous one, which is the one that
        // is held in this case.
        if (held != "") File.Delete(file);
        var before = Directory.GetFiles(folder);
        // The constructor throws instead of starting empty, since an empty store would later save
        // over good values.
        using (Hold(file + held)) Assert.ThrowsAny<IOException>(() => new PreferenceStore(file));
        Assert.Equal(before, Directory.GetFiles(folder));
        // Once the hold is gone the same files read as before: 2 from the main file, or 1 where
        // only the previous one is left.
        Assert.Equal(held == "" ? 2 : 1, new PreferenceStore(file).GetInt("level"));
    }

    [Fact]
    public void A_file_that_is_held_for_a_moment_only_is_read()
    {
        WrittenTwice();
        var holder = Hold(file);
        var sink = Log.Sink;
        // The file is let go only when something is logged, so the store has to log the failed
        // opening and then try again.
        Log.Sink = (_, _, _) => holder.Dispose();
        try
        {
            Assert.Equal(2, new PreferenceStore(file).GetInt("level"));
        }
        finally
        {
            Log.Sink = sink;
        }
    }

    /// <summary>
    /// FileShare.None makes other attempts to open the file fail until the stream is disposed.
    /// </summary>
    static FileStream Hold(string path) => new(path, FileMode.Open, FileAccess.Read, FileShare.None);

    [Fact]
    public void A_copy_reads_the_file_and_leaves_even_damage_where_it_is()
    {
        WrittenTwice();
        File.WriteAllText(file, "{");
        // CopyOf falls back to the previous file as the constructor does, but doesn't set the
        // damaged one aside.
        Assert.Equal(1, PreferenceStore.CopyOf(file).GetInt("level"));
        Assert.Equal("{", File.ReadAllText(file));
    }

    [Fact]
    public void Saving_goes_on_when_the_previous_file_cant_be_kept()
    {
        var store = WrittenTwice();
        File.Delete(file + ".previous");
        // A folder of that name is in the way of the previous file. The save must still succeed
        // and report no fault.
        Directory.CreateDirectory(file + ".previous");
        store.SetInt("level", 3);
        store.Flush();
        Assert.Null(store.Fault);
        Assert.Equal(3, new PreferenceStore(file).GetInt("level"));
    }

    [Fact]
    public void A_file_that_is_copied_over_that_of_an_open_store_is_kept()
    {
        var store = WrittenTwice();
        foreach (var (copied, level) in (IEnumerable<(string, int)>)[("of another computer", 3), ("of a third one", 5)])
        {
            File.WriteAllText(file, copied);
            Write(level);
            // The file held foreign text just before this write, yet the previous one must hold
            // the store's own last state: level 2 in the first round and 4 in the second.
            Assert.Equal(level - 1, PreferenceStore.CopyOf(file + ".previous").GetInt("level"));
            Write(level + 1);
            // The second write finds the store's own file in place, so it must not push the copied
            // one out of ".replaced".
            Assert.Equal(copied, File.ReadAllText(file + ".replaced"));
        }
        // The second copied file took the name ".replaced", so the first one moved on to a name
        // with a suffix.
        Assert.Equal("of another computer", File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.replaced-*"))));
        Assert.Equal(6, new PreferenceStore(file).GetInt("level"));

        void Write(int level)
        {
            store.SetInt("level", level);
            store.Flush();
        }
    }

    [LinuxFact]
    public void A_copied_file_that_another_program_still_holds_is_kept_too()
    {
        var store = WrittenTwice();
        File.WriteAllText(file, "of another computer");
        store.SetInt("level", 3);
        // On Linux a held file can still be renamed although opening it fails, so its text can
        // reach ".replaced" during the hold.
        using (Hold(file)) store.Flush();
        Assert.Equal("of another computer", File.ReadAllText(file + ".replaced"));
        Assert.Equal(3, new PreferenceStore(file).GetInt("level"));
    }

    // What a killed process can leave behind: a fresh file or a copy of the old one, written half.
    [Theory]
    [InlineData(".new")]
    [InlineData(".previous")]
    public void A_write_that_was_cut_off_loses_nothing(string half)
    {
        WrittenTwice();
        // The main file is whole, so level 2 must be read whichever half file lies beside it, and
        // the next save must get past that file too.
        File.WriteAllText(file + half, "{\"Ints\":{\"lev");

        var store = new PreferenceStore(file);
        Assert.Equal(2, store.GetInt("level"));
        store.SetInt("level", 3);
        store.Flush();
        Assert.Equal(3, new PreferenceStore(file).GetInt("level"));
    }

    [LinuxFact]
    public void A_full_disk_keeps_the_old_file_until_there_is_room()
    {
        var store = WrittenTwice();
        // Writes to /dev/full fail as on a full disk. The link leads the write of the fresh file
        // there, before the old one is touched.
        File.CreateSymbolicLink(file + ".new", "/dev/full");
        store.SetInt("level", 3);
        store.Flush();
        Assert.Equal(FileRefusal.DiskFull, store.Fault?.ToRefusal());
        Assert.Equal(2, new PreferenceStore(file).GetInt("level"));

        File.Delete(file + ".new");
        // Nothing was set since the failure, so the store must still know that level 3 isn't
        // saved.
        store.Flush();
        Assert.Equal(3, new PreferenceStore(file).GetInt("level"));
    }

    [Fact]
    public void A_program_that_is_minimised_or_ends_saves_what_it_set_last()
    {
        using (var host = new HeadlessHost(new Forgetful(file)))
        {
            host.Minimise(true);
            // Read while the program still runs: minimising alone has to bring the value into the
            // file.
            Assert.Equal(1, new PreferenceStore(file).GetInt("paused"));
        }
        // Disposing the host ends the program, so "ended" can be read only after the block.
        Assert.Equal(1, new PreferenceStore(file).GetInt("ended"));
    }

    /// <summary>
    /// Sets values but calls neither Save nor Flush, so what reaches the file was saved by its
    /// host.
    /// </summary>
    sealed class Forgetful(string file) : IProgram
    {
        public void Start() => PreferenceStore.Current = new(file);
        public void Frame() { }
        public void Pause(bool paused) => PreferenceStore.Current.SetInt("paused", 1);
        public void Quit() => PreferenceStore.Current.SetInt("ended", 1);
    }

    [Fact]
    public void Frames_write_at_most_once_a_second()
    {
        var store = new PreferenceStore(file);
        for (var frame = 1; frame <= 1000; frame++)
        {
            store.SetInt("level", frame);
            store.Save();
        }
        // The second write would make a previous file, so its absence shows that 1000 calls of
        // Save wrote once at most. Flush then writes the last value without waiting.
        Assert.False(File.Exists(file + ".previous"));
        store.Flush();
        Assert.Equal(1000, new PreferenceStore(file).GetInt("level"));
    }

    [Fact]
    public void A_text_that_changes_often_is_made_only_for_the_file_or_a_reader()
    {
        var store = new PreferenceStore(file);
        List<int> made = [];
        for (var tap = 1; tap <= 3; tap++)
        {
            // The lambdas would share the loop's variable and all see its last value, so each gets
            // a copy of its own.
            var number = tap;
            store.SetStringLater("level", () =>
            {
                made.Add(number);
                return $"after tap {number}";
            });
        }
        // Making a store from another one reads the text, so it is made here, before any file is
        // written.
        Assert.Equal("after tap 3", new PreferenceStore(store).GetString("level"));
        store.Flush();
        // Taps 1 and 2 were replaced before anybody needed their text. That of tap 3 is made once
        // and serves both the reader and the file.
        Assert.Equal([3], made);
        Assert.Equal("after tap 3", new PreferenceStore(file).GetString("level"));
    }
}
