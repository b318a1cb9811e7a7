using Desktop;

public sealed class ProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void One_program_at_a_time_uses_a_profile()
    {
        using (new ProfileHold(folder))
            Assert.Equal("トヴリクはすでに起動しています。", Desktop.Trouble.Explain(Assert.Throws<ProfileInUseException>(() => new ProfileHold(folder))));
        new ProfileHold(folder).Dispose();
    }

    [Fact]
    public void A_disk_that_cannot_be_written_is_named_as_such() =>
        Assert.Equal("セーブデータのフォルダーに書き込めません。", Desktop.Trouble.Explain(new IOException("Read-only file system", 30)));

    [Fact]
    public void The_logs_of_the_last_ten_runs_are_kept_and_none_grows_without_end()
    {
        var start = new DateTime(2026, 4, 1);
        var other = Path.Combine(folder, "1. notes.txt");
        File.WriteAllText(other, "");
        for (var run = 0; run < 12; run++)
        {
            using var log = new LogFile(folder, TextWriter.Null, start.AddHours(run));
            for (var line = 0; line < (run == 11 ? 10 : 1); line++) log.WriteLine(new string('x', 1 << 20));
        }
        var files = Directory.GetFiles(folder).Except([other]).Order().ToArray();
        Assert.Equal(10, files.Length);
        Assert.True(File.Exists(other));
        Assert.Contains("2026-04-01 02", files[0]);
        Assert.InRange(new FileInfo(files[^1]).Length, 5 << 20, 7 << 20);
    }
}
