/*
 * Checks what survives storage: JSON files, inventories and notification badges. The file tests
 * run inside a GameHost and use a Diary that is written through one SerializableData and read
 * through another, so the two share nothing but the file. Load and Save return tasks, and Finish
 * keeps the game running until they end. The inventory and badge tests need no game; they record
 * what listeners are told and compare the list as a whole, which fixes the order too.
 */
using Dravik.App.Platform;
using Dravik.Util.Badges;
using Dravik.Util.Inventory;
using Dravik.Util.Persistence;
using Xunit;

namespace Dravik.Tests.Util;

public class PersistenceTests
{
    /// <summary>
    /// Covers a public field, a property and a nullable value, each with a default, so that the
    /// null tests can tell a default from a stored null.
    /// </summary>
    sealed class Diary
    {
        public string Page = "";
        public List<string> Guests { get; set; } = [];
        public int? Stars { get; set; } = 5;
    }

    static SerializableData<Diary> InFile(string name = "diary.json") => new(new FileStorageMethod(), name);

    /// <summary>
    /// IsCompleted is also true for a failed or cancelled task, and nothing is rethrown here, so a
    /// test has to check the outcome itself.
    /// </summary>
    static void Finish(GameHost game, Task task) => game.UntilInRealTime(() => task.IsCompleted);

    [Fact]
    public void Of_saves_started_together_the_last_one_stays()
    {
        using var game = new GameHost();
        var (written, read) = (InFile(), InFile());
        List<bool> wasNew = [];
        written.OnLoad += (_, isNew) => wasNew.Add(isNew);
        read.OnLoad += (_, isNew) => wasNew.Add(isNew);
        Finish(game, written.Load());
        // The texts get shorter, from 20 letters to 1, so a save that finishes out of order or
        // leaves the tail of a longer text would show. The saves are not awaited, and the load
        // that follows must still see the last one.
        for (var length = 20; length > 0; length--)
        {
            written.Data.Page = new('ä', length);
            written.SaveAsync();
        }
        Finish(game, read.Load());
        Assert.Equal("ä", read.Data.Page);
        // The first load finds no file and reports new data; the second finds the saved one.
        Assert.Equal([true, false], wasNew);
    }

    [Fact]
    public void A_damaged_file_is_set_aside()
    {
        using var game = new GameHost { ExpectsErrors = true };
        Finish(game, new FileStorageMethod().Save("diary.json", "{\"Pa"));
        var diary = InFile();
        Finish(game, diary.Load());
        // Saving again after the failed load must not touch the broken text, which is kept under a
        // name of its own.
        Finish(game, diary.Save());
        Assert.Equal("{\"Pa", File.ReadAllText(Assert.Single(Directory.GetFiles(FileStorageMethod.GetStorageDirectory()!, "*.damaged-*"))));
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// A cancelled load must not end in empty data, because a later save would then overwrite the
    /// good file. LoadedData throws until the content is really there, and the test calls Load only
    /// once.
    /// </summary>
    [Fact]
    public void A_file_that_was_not_read_does_not_pass_for_missing()
    {
        using var game = new GameHost { ExpectsErrors = true };
        Finish(game, new FileStorageMethod().Save("diary.json", """{"Page":"Kept"}"""));
        var diary = InFile();
        Finish(game, diary.Load(new CancellationToken(canceled: true)));
        Assert.Throws<InvalidOperationException>(() => diary.LoadedData());
        game.UntilInRealTime(() => diary.IsLoaded);
        Assert.Equal("Kept", diary.LoadedData().Page);
    }

    [Fact]
    public void Json_for_pasting_reads_back()
    {
        var json = new JsonGeneratorAsset<Diary>(new() { Page = "One" }).GenerateCopyJson();
        // The copied text has its quotes escaped for pasting, so it is no valid JSON until the
        // escapes are removed.
        Assert.False(JsonUtils.TryDeserialize<Diary>(json, out _));
        Assert.True(JsonUtils.TryDeserialize<Diary>(JsonUtils.RemoveEscapeCharacters(json), out var read));
        Assert.Equal("One", read!.Page);
    }

    [Fact]
    public void One_null_costs_nothing_but_its_own_member()
    {
        Assert.True(JsonUtils.TryDeserialize<Diary>("""{ "Page": null, "Guests": null, "Stars": null }""", out var diary));
        // Page and Guests fall back to their defaults, while Stars may be null and therefore
        // becomes null instead of 5.
        Assert.Equal(("", 0, null), (diary!.Page, diary.Guests.Count, diary.Stars));
        Assert.True(JsonUtils.TryDeserialize("""{ "Page": "One", "Guests": null }""", out diary));
        Assert.Equal("One", diary!.Page);
    }

    [Fact]
    public void A_null_keeps_no_record_from_being_stored()
    {
        using var game = new GameHost();
        var (written, read) = (InFile(), InFile());
        Finish(game, written.Load());
        (written.Data.Page, written.Data.Guests) = (null!, ["Ann"]);
        Finish(game, written.Save());
        Finish(game, read.Load());
        Assert.Equal(("", "Ann"), (read.Data.Page, read.Data.Guests.Single()));
    }

    /// <summary>
    /// The names climb directly, climb after a step down, climb with backslashes, or start at the
    /// root. Each is refused with an exception and not shortened to something inside the folder.
    /// </summary>
    [Theory, InlineData("../progress"), InlineData("a/../../progress"), InlineData("a\\..\\..\\progress"), InlineData("/progress")]
    public void No_name_leads_out_of_the_folder(string name) => Assert.Throws<ArgumentException>(() => FileStorageMethod.GetFilePathFromLocalPath(name));

    [Fact]
    public void An_inventory_tells_each_change_and_neither_overdraws_nor_overflows()
    {
        var item = new InventoryItemId(Guid.NewGuid());
        // Both entries carry the same Guid, so they count as one item with 2 + 3 = 5.
        var inventory = new InventoryService(new InventoryEntry(item, 2), new InventoryEntry(new(item.Guid), 3));
        List<int> told = [];
        inventory.AddInventoryItemAmountChangedListener(item, Once);
        inventory.AddInventoryItemAmountChangedListener(item, (_, amount) => told.Add(amount));
        // Removing 6 of 5 changes nothing and tells nobody. Removing 5 tells 0 and drops the
        // entry.
        Assert.False(inventory.TryRemove(item, 6));
        Assert.True(inventory.TryRemove(item, 5));
        Assert.Empty(inventory.InventoryEntries);
        // Adding 0 is no change and is not told. 1 + int.MaxValue stops at int.MaxValue instead of
        // wrapping round to a negative amount.
        foreach (var amount in (int[])[0, 1, int.MaxValue]) inventory.Add(item, amount);
        Assert.Equal([0, 1, int.MaxValue], told);
        Assert.Throws<ArgumentOutOfRangeException>(() => inventory.Add(item, -1));

        // Removes itself while the listeners are being called; the listener after it must still
        // hear that change.
        void Once(InventoryItemId changed, int amount) => inventory.RemoveInventoryItemAmountChangedListener(item, Once);
    }

    [Fact]
    public void One_damaged_amount_does_not_cost_the_others() => Assert.Equal([4], new SerializableInventoryData
    {
        SerializableInventoryItemDatas = [new(Guid.NewGuid(), -1), new(Guid.NewGuid(), 4)],
    }.ToInventoryEntries().Select(entry => entry.Amount));

    [Fact]
    public void A_parent_badge_tells_only_its_own_turns_and_what_is_consumed_forever_stays_so()
    {
        var stored = new NopSerializableData<SerializableNotificationData>();
        var (skins, gifts) = (NotificationUtils.CreateSerializableNotification(stored, "Skins"), new Notification(["gift"]));
        var parent = new CompositeNotification(skins, gifts);
        List<string> told = [];
        parent.AnyRaisedStateChangedEvent.AddListener(isOn => told.Add($"{isOn}"));
        parent.AnyConsumedEvent.AddListener(consumed => told.Add(consumed.Id));
        foreach (var id in (string[])["a", "b", "b", "c"]) skins.Raise(id);
        // The second "b" counts once, which leaves three ids in skins. The parent counts its
        // raised children, not their ids, so it has 2.
        Assert.Equal((3, 2), (skins.RaisedCount, parent.RaisedCount));
        gifts.ConsumeAll();
        skins.Consume("a", forever: true);
        skins.ConsumeAll();
        skins.Raise("b");
        // The parent is already on because of "gift", so raising skins tells nothing. It stays on
        // after the gift is consumed and turns off only after "c" and "b", which ConsumeAll takes
        // last first.
        Assert.Equal(["gift", "a", "c", "b", "False", "True"], told);

        var again = NotificationUtils.CreateSerializableNotification(stored, "Skins");
        again.Raise("a");
        // The second notification reads the same stored data: "b" is still raised, and "a" was
        // consumed forever, so raising it has no effect.
        Assert.Equal((1, true), (again.RaisedCount, again.IsRaised("b")));
    }
}
