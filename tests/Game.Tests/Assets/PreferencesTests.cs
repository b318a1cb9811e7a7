/*
 * Checks that preferences keep their values and types over a restart, and what comes back when a
 * stored value does not fit the request. The first test writes through UtilPreferences under one
 * driver and reads under a second one; the shared TestMachine carries the data across. The second
 * does the same with two PreferencesForEditor objects and edits the JSON file between them.
 */
using Engine;

public sealed class PreferencesTests
{
    [Fact]
    public void Everything_survives_a_restart_a_slip_in_the_code_too_and_what_cannot_be_read_gives_way_to_its_default()
    {
        var machine = new TestMachine();
        // Milliseconds, local kind and the largest date are values that a careless text format
        // would lose.
        var dates = new Dictionary<int, DateTime> { [101] = new(2026, 4, 1, 12, 30, 15, 123, DateTimeKind.Local), [2] = DateTime.MaxValue };
        using (var driver = new Driver(machine, typeof(SceneCustomBase).Assembly))
        {
            UtilPreferences.Instance.SetDict("dates", dates);
            UtilPreferences.Instance.SetList("ids", [3, 4, 5]);
            UtilPreferences.Instance.SetString("name", "こむぎ");
            UtilPreferences.Instance.SetLong("long", long.MaxValue);
            UtilPreferences.Instance.SetString("text", "no list");
            UtilPreferences.Instance.SetList("words", ["no", "numbers"]);
            // Lets two frames pass before the driver is disposed of, while the machine lives on.
            driver.Frames(2);
        }
        using (new Driver(machine, typeof(SceneCustomBase).Assembly))
        {
            var stored = UtilPreferences.Instance;
            Assert.Equal(dates, stored.GetDict<int, DateTime>("dates", null));
            Assert.Equal([3, 4, 5], stored.GetList<int>("ids", null)!);
            Assert.Equal(("こむぎ", long.MaxValue), (stored.GetString("name", null), stored.GetLong("long", 0)));
            // Reading a plain string as a list throws, and the string can still be read
            // afterwards. A real list whose entries are no numbers gives the default instead, here
            // null.
            Assert.Throws<InvalidOperationException>(() => stored.GetList<int>("text", null));
            Assert.Equal("no list", stored.GetString("text", null));
            Assert.Null(stored.GetList<int>("words", null));
            // Never set, so the default of true comes back.
            Assert.True(stored.GetBool(PreferencesDefine.SE_MUTE, true));
        }
    }

    [Fact]
    public void A_developer_can_read_and_edit_them_and_what_is_spoiled_gives_way_to_its_default()
    {
        var machine = new TestMachine();
        using var driver = new Driver(machine, typeof(SceneCustomBase).Assembly);
        var written = new PreferencesForEditor();
        written.SetBool("off", false);
        written.SetString("name", "こむぎ");
        written.SetLong("long", long.MaxValue);
        written.SetList("ids", [3, 4, 5]);
        written.SetInt("gone", 1);
        written.DeleteKey("gone");
        var file = System.Text.Encoding.UTF8.GetString(machine.Disk.Read("settings/preferences.json"));
        Assert.Contains("\"name\": \"こむぎ\"", file);
        // Changes the name to another valid text but turns the long number into a word, so GetLong
        // falls back to 7 while the name is read as edited.
        machine.Disk.Write("settings/preferences.json", System.Text.Encoding.UTF8.GetBytes(file.Replace("こむぎ", "きなこ").Replace($"{long.MaxValue}", "many")));

        var read = new PreferencesForEditor();

        Assert.False(read.GetBool("off", true));
        Assert.Equal(("きなこ", 7), (read.GetString("name", null), read.GetLong("long", 7)));
        Assert.Equal([3, 4, 5], read.GetList<int>("ids", null)!);
        // The key exists but holds text, so an int request gets its default.
        Assert.Equal(9, read.GetInt("name", 9));
        Assert.False(read.Has("gone"));
    }
}
