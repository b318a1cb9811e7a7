/*
 * Tests the master database from its bytes to its queries: building and loading files, refusing
 * damaged ones, key look-ups, event periods, validation and edits. Of makes a database in memory
 * from a few rows, while FileOf writes a file by hand, so that a test can give it a false offset,
 * length or body. The tests share only Events, which none of them may change.
 */
using System.Buffers;
using MessagePack;

namespace Data.Tests;

public sealed class DatabaseTests
{
    /// <summary>
    /// Given out of order on purpose: the tests expect the keys as 1, 5, 9.
    /// </summary>
    static readonly MemoryDatabase Events = Of(
        new EventMaster { EventId = 9 }, new EventMaster { EventId = 1 }, new EventMaster { EventId = 5 });

    [Fact]
    public void A_file_of_64_filled_tables_loads_with_every_row()
    {
        var builder = MemoryDatabase.Empty.ToImmutableBuilder();
        foreach (var table in MemoryDatabase.GetMetaDatabase().Values)
        {
            // The row type is known only at run time, so the generic method is closed by
            // reflection. The result can be ignored, because the builder changes itself.
            typeof(ImmutableBuilder).GetMethod(nameof(ImmutableBuilder.ReplaceAll))!
                .MakeGenericMethod(table.RecordType).Invoke(builder, [Samples.Rows(table.RecordType, 5)]);
        }

        var file = builder.Build().ToDatabaseBuilder().Build();
        var read = new MemoryDatabase(file);
        Assert.Equal(64, read.Tables.Count);
        Assert.Equal(MemoryDatabase.GetMetaDatabase().Keys, read.Tables.Select(table => table.Name));
        Assert.All(read.Tables, table => Assert.Equal(5, table.Count));
        Assert.Equal((FoodMaster[])Samples.Rows(typeof(FoodMaster), 5), read.FoodMasterTable.All);
        // Writing what was read gives the same bytes, so nothing is lost or reordered on the way.
        Assert.Equal(file, read.ToDatabaseBuilder().Build());
    }

    [Fact]
    public void An_empty_table_alone_takes_25_bytes()
    {
        // One byte for the map, 12 for the name with its header, one for the pair, five each for
        // offset and length, and one for the empty array make 25.
        byte[] expected = [0x81, 0xab, .. "ErrorMaster"u8, 0x92, 0xd2, 0, 0, 0, 0, 0xd2, 0, 0, 0, 1, 0x90];
        Assert.Equal(expected, new DatabaseBuilder().Append<ErrorMaster>([]).Build());
        Assert.All(new MemoryDatabase(expected).Tables, table => Assert.Equal(0, table.Count));
    }

    /// <summary>
    /// Null means no table at all, leaving just the empty map, whereas an empty array still writes
    /// its table's entry.
    /// </summary>
    [Fact]
    public void An_absent_table_leaves_no_trace() =>
        Assert.Equal([0x80], new DatabaseBuilder().Append<ErrorMaster>(null).Build());

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Rows_are_compressed_from_64_bytes_on(int more, bool compressed)
    {
        // The row without its text takes 25 bytes.
        var file = new DatabaseBuilder().Append<SceneMaster>([new() { SceneId = new string('1', 63 - 25 + more) }]).Build();
        // Finds the first byte of the rows. The pair's header is followed by two numbers of five
        // bytes each, so the second begins 6 bytes after that header, and the rows 5 bytes after
        // that.
        var at = Array.LastIndexOf(file, (byte)0xd2, file.AsSpan().IndexOf((byte)0x92) + 6) + 5;
        // These are extension headers, which wrap compressed rows; plain rows begin with an array
        // header.
        Assert.Equal(compressed, file[at] is 0xc7 or 0xd8);
        Assert.Equal(1, new MemoryDatabase(file).SceneMasterTable.Count);
    }

    [Fact]
    public void Rows_in_several_compressed_blocks_are_read()
    {
        var options = MessagePackSerializerOptions.Standard
            .WithResolver(Wire.Resolver(MasterRecordResolver.Instance))
            .WithCompression(MessagePackCompression.Lz4BlockArray);
        // Four digits make the order of the texts that of the numbers: "0100" comes before "1000",
        // as it would not without the zero.
        SceneMaster[] rows = [.. Enumerable.Range(100, 3000).Select(id => new SceneMaster { SceneId = $"{id:0000}", Name = $"Name {id}" })];
        var blob = MessagePackSerializer.Serialize(rows, options, TestContext.Current.CancellationToken);
        Assert.Equal(rows, new MemoryDatabase(FileOf("SceneMaster", 0, blob.Length, blob)).SceneMasterTable.All);
    }

    [Fact]
    public void A_damaged_file_names_the_table_and_leaves_the_present_data_in_use()
    {
        var manager = new DatabaseManager();
        Assert.Throws<InvalidOperationException>(() => manager.EventMasterTable);
        manager.Preload(Events);

        byte[] nilRow = [0x91, 0xc0];
        byte[] falseLength = [0xc7, 0x09, 0x63, 0xd2, 0, 0, 0, 9, 0x10, 0x90, 0x00, 0x00];
        // Differs from the one above only in the length it claims, which is far beyond what its
        // few bytes could hold.
        byte[] hugeLength = [0xc7, 0x09, 0x63, 0xd2, 0x7f, 0, 0, 9, 0x10, 0x90, 0x00, 0x00];
        // In order: a nil row, nil in place of the rows, a length past the end, a negative offset,
        // an offset and length whose sum overflows an int, no bytes at all, and the two false
        // lengths.
        byte[][] named =
        [
            FileOf("FoodMaster", 0, 2, nilRow), FileOf("FoodMaster", 0, 1, [0xc0]), FileOf("FoodMaster", 0, 3, nilRow),
            FileOf("FoodMaster", -1, 1, nilRow), FileOf("FoodMaster", int.MaxValue, int.MaxValue, nilRow),
            FileOf("FoodMaster", 0, 0, nilRow), FileOf("FoodMaster", 0, 12, falseLength), FileOf("FoodMaster", 0, 12, hugeLength),
        ];
        foreach (var file in named) Assert.Contains("FoodMaster", Assert.Throws<WireException>(() => manager.Preload(file)).Message);
        // These fail before a table's name can be read, so only the kind of exception is checked.
        // The last one breaks off within the name.
        foreach (var file in new byte[][] { [], [0xc0], [0x81, 0xab, 1], [0x90], named[0][..8] })
            Assert.Throws<WireException>(() => manager.Preload(file));
        // The very same table object as before: none of the failed loads replaced the data.
        Assert.Same(Events.EventMasterTable, manager.EventMasterTable);
    }

    [Fact]
    public void Key_look_ups_answer_at_between_and_beyond_the_keys()
    {
        var table = Events.EventMasterTable;
        Assert.Equal(5, table.FindByEventId(5).EventId);
        Assert.Equal(
            "DataType: EventMaster, Key: 6",
            Assert.Throws<KeyNotFoundException>(() => table.FindByEventId(6)).Message);
        Assert.False(table.TryFindByEventId(6, out _));

        // Key 6 lies between 5 and 9, so the default gives the lower neighbour and false the
        // upper. An exact key gives itself both ways, and a key beyond either end gives the
        // nearest row.
        foreach (var (key, lower, upper) in new[] { (6, 5, 9), (5, 5, 5), (0, 1, 1), (10, 9, 9) })
            Assert.Equal((lower, upper), (table.FindClosestByEventId(key)!.EventId, table.FindClosestByEventId(key, false)!.EventId));

        // Both bounds belong to the range, and false turns its order round.
        Assert.Equal([5, 9], Ids(table.FindRangeByEventId(5, 9)));
        Assert.Equal([9, 5], Ids(table.FindRangeByEventId(5, 9, false)));
        Assert.Equal([1], Ids(table.FindRangeByEventId(0, 3)));
        // A gap between keys, swapped bounds and ranges beyond either end give an empty result,
        // not an exception.
        foreach (var (min, max) in new[] { (6, 8), (9, 5), (10, 20), (-5, 0) }) Assert.Empty(table.FindRangeByEventId(min, max));

        var empty = MemoryDatabase.Empty.EventMasterTable;
        Assert.Null(empty.FindClosestByEventId(1));
        Assert.Contains("view is empty", Assert.Throws<ArgumentOutOfRangeException>(() => empty.All.First).Message);

        static IEnumerable<int> Ids(MasterRowRange<EventMaster> range) => range.Select(row => row.EventId);
    }

    [Fact]
    public void Keys_may_be_texts_pairs_or_long()
    {
        var scenes = Of([.. Enumerable.Range(1, 18).Select(id => new SceneMaster { SceneId = $"{id}" })]).SceneMasterTable;
        Assert.Equal(["1", "10", "11"], scenes.All.Take(3).Select(row => row.SceneId));
        Assert.All(Enumerable.Range(1, 18), id => Assert.True(scenes.TryFindBySceneId($"{id}", out _)));
        // Texts are compared as texts: "010" is not "10".
        Assert.False(scenes.TryFindBySceneId("010", out _));

        var recipes = Of(
            new CookingRecipeMaster { CookingId = 2, FoodId = 0 }, new CookingRecipeMaster { CookingId = 1, FoodId = 9 },
            new CookingRecipeMaster { CookingId = 1, FoodId = 2 }).CookingRecipeMasterTable;
        // Pairs are sorted by the first part, then by the second, so the rows of one CookingId lie
        // together with FoodId rising.
        Assert.Equal([2, 9], recipes.FindRangeByCookingId(1).Select(row => row.FoodId));
        Assert.Empty(recipes.FindRangeByCookingId(3));
        Assert.EndsWith("Key: (3, 4)", Assert.Throws<KeyNotFoundException>(() => recipes.FindByCookingIdAndFoodId((3, 4))).Message);

        // The low 32 bits of this key are zero, so if keys were cut to an int it would wrongly
        // sort before 1.
        var costumes = Of(new CostumeMaster { CostumeId = 1L << 32 }, new CostumeMaster { CostumeId = 1 }).CostumeMasterTable;
        Assert.Equal([1, 1L << 32], costumes.All.Select(row => row.CostumeId));
    }

    [Fact]
    public void The_first_token_of_an_event_is_its_token()
    {
        // Halving gives events 1 to 4 two tokens each. Event 3 has tokens 6 and 7, and the look-up
        // must answer 6; event 5 has none.
        var tokens = Of([.. Enumerable.Range(1, 9).Select(id => new TokenMaster { TokenId = id, EventId = id / 2 })]).TokenMasterTable;
        Assert.True(tokens.TryFindByEventId(3, out var token));
        Assert.Equal(6, token.TokenId);
        Assert.False(tokens.TryFindByEventId(5, out _));
    }

    [Fact]
    public void An_event_runs_from_the_tick_of_its_start_to_that_of_its_end()
    {
        var table = Of(new EventMaster
        {
            EventId = 1, StartAt = "2026-04-01 10:00:00", EndAt = "2026-04-02 10:00:00", DisplayEndAt = "2026-04-03 10:00:00",
        }).EventMasterTable;
        // Days and ticks are counted from the start. The start itself is inside and each end
        // outside: a tick before the end the event still runs, at the end it is only shown, and at
        // the display end it is neither.
        var start = Dates.Read("2026-04-01 10:00:00");
        (int Days, int Ticks, int Running, int Shown)[] cases = [(0, -1, 0, 0), (0, 0, 1, 1), (1, -1, 1, 1), (1, 0, 0, 1), (2, 0, 0, 0)];
        foreach (var (days, ticks, running, shown) in cases)
        {
            var now = start.AddDays(days).AddTicks(ticks);
            Assert.Equal(
                (running, shown),
                (table.GetEventMastersToEndPeriod(now).Count, table.GetEventMastersToDisplayEndPeriod(now).Count));
        }
    }

    [Fact]
    public void Validation_finds_repeated_keys_false_order_and_references_to_nothing()
    {
        Assert.Empty(Events.Validate().Faults);
        // Each table breaks one rule. CountryId falls from 3 to 2 while RestaurantId rises, and
        // the recipe's cooking exists but its food does not. The second shop row, with ObjectType
        // 5 and no ShopId, must give no fault.
        var faulty = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<EventMaster>([new() { EventId = 4 }, new() { EventId = 4 }])
            .ReplaceAll<RestaurantMaster>([new() { RestaurantId = 1, CountryId = 3 }, new() { RestaurantId = 2, CountryId = 2 }])
            .ReplaceAll<CookingMaster>([new() { CookingId = 1 }])
            .ReplaceAll<CookingRecipeMaster>([new() { CookingId = 1, FoodId = 7 }])
            .ReplaceAll<ShopDirectMaster>([new() { ObjectId = 1, ObjectType = 4, ShopId = 8 }, new() { ObjectId = 2, ObjectType = 5 }])
            .Build();
        Assert.Equal(
            [
                "CookingRecipeMaster: CookingRecipeMaster.FoodId -> FoodMaster.FoodId, value = 7, key = (1, 7)",
                "EventMaster: Unique failed: EventId, value = 4",
                "RestaurantMaster: Order failed: CountryId, value = 2",
                "ShopDirectMaster: ShopDirectMaster.ShopId -> ShopItemMaster.ShopItemId, value = 8, key = 1",
            ],
            faulty.Validate().Faults.Select(fault => fault.ToString()));

        // Written straight to a file, as ReplaceAll would sort the rows. As text "10" comes before
        // "9", so the second row is out of order; loading accepts this and only Validate reports
        // it.
        var blob = Wire.With(MasterRecordResolver.Instance).Write(new SceneMaster[] { new() { SceneId = "9" }, new() { SceneId = "10" } });
        var unsorted = new MemoryDatabase(FileOf("SceneMaster", 0, blob.Length, blob));
        Assert.Equal("SceneMaster: Order failed: SceneId, value = 10", Assert.Single(unsorted.Validate().Faults).ToString());
    }

    [Fact]
    public void Edits_leave_the_databases_handed_out_as_they_were()
    {
        var builder = Events.ToImmutableBuilder();
        // Diff replaces the row whose key exists, 5, and inserts the one whose key is new, 3.
        var changed = builder.Diff(new EventMaster { EventId = 5, Name = "new" }, new EventMaster { EventId = 3 }).Build();
        Assert.Equal([1, 3, 5, 9], changed.EventMasterTable.All.Select(row => row.EventId));
        Assert.Equal("new", changed.EventMasterTable.FindByEventId(5).Name);

        // Two rows with one key are refused as a whole: the next Build returns the same database
        // as before.
        Assert.Throws<ArgumentException>(() => builder.Diff(new EventMaster { EventId = 5 }, new EventMaster { EventId = 5 }));
        Assert.Same(changed, builder.Build());

        // A key given twice or not present is passed over, so only row 1 goes.
        builder.Remove<int, EventMaster>(1, 1, 77);
        Assert.Equal([3, 5, 9], builder.Build().EventMasterTable.All.Select(row => row.EventId));
        Assert.Equal(4, changed.EventMasterTable.Count);
        Assert.Equal(3, Events.EventMasterTable.Count);
    }

    [Fact]
    public void Exact_look_ups_allocate_nothing_and_equal_texts_are_one_object()
    {
        var rows = Enumerable.Range(0, 200).Select(id => new MissionNormalMaster { MissionId = id, Title = $"title {id % 3}" });
        var table = new MemoryDatabase(new DatabaseBuilder().Append(rows).Build()).MissionNormalMasterTable;
        // Compared by reference: 200 rows share three title objects.
        Assert.Equal(3, table.All.Select(row => row.Title).Distinct(ReferenceEqualityComparer.Instance).Count());

        // One look-up ahead of the count, so that anything allocated on first use does not spoil
        // it.
        table.FindByMissionId(7);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100_000; i++) table.FindByMissionId(i % 200);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Goes through the immutable builder, so the rows end up sorted by key without a file being
    /// written.
    /// </summary>
    static MemoryDatabase Of<TRow>(params TRow[] rows) where TRow : class =>
        MemoryDatabase.Empty.ToImmutableBuilder().ReplaceAll(rows).Build();

    /// <summary>
    /// Writes a file with one table: a map from its name to offset and length, then the body. Both
    /// numbers are written as given and not checked against the body, which is what the damage
    /// tests need.
    /// </summary>
    static byte[] FileOf(string table, int offset, int length, byte[] body)
    {
        var file = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(file);
        writer.WriteMapHeader(1);
        writer.Write(table);
        writer.WriteArrayHeader(2);
        writer.Write(offset);
        writer.Write(length);
        writer.WriteRaw(body);
        // The writer holds bytes back until it is flushed, so without this the copy below could
        // miss some.
        writer.Flush();
        return file.WrittenSpan.ToArray();
    }
}
