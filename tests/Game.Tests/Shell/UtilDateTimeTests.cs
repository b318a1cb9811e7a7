public sealed class UtilDateTimeTests : ShellTest
{
    public UtilDateTimeTests() => Machine.Now = new(2026, 3, 29, 0, 0, 0, TimeSpan.Zero);

    [Fact]
    public void The_servers_clock_runs_on_with_the_devices()
    {
        Assert.Equal(new DateTime(2026, 3, 29, 9, 0, 0), UtilDateTime.Now);
        UtilDateTime.SetServerDateDiff(Dates.Read("2020-01-01 12:00:00"));
        Machine.Now += TimeSpan.FromMinutes(5);
        Assert.Equal("2020-01-01 12:05:00", UtilDateTime.GetBaseChangeDateFormat(UtilDateTime.Now));
        Assert.Equal(UtilDateTime.Now, UtilDateTime.GetServerDate($"{Engine.Time.Device.GetLocalNow().DateTime:yyyy-MM-dd HH:mm:ss}"));
        UtilDateTime.SetServerDateDiff("1577847600");
        Assert.Equal("2020-01-01 12:00:00", UtilDateTime.GetBaseChangeDateFormat(UtilDateTime.Now));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("abc")]
    public void A_date_that_is_none_has_come(string? date)
    {
        Assert.True(UtilDateTime.IsPeriodAfter(date));
        Assert.False(UtilDateTime.IsPeriodAgo(date));
        Assert.True(UtilDateTime.IsPeriodAfterForDay(date, 7));
        Assert.False(UtilDateTime.IsPeriodAgoForDay(date, 7));
        Assert.True(UtilDateTime.IsPeriodAfterMonth(date));
        Assert.True(UtilDateTime.IsPeriodDuring(date, "2026-03-29 09:00:01"));
        Assert.False(UtilDateTime.IsPeriodDuring("2026-03-29 09:00:00", date));
    }

    [Fact]
    public void Weekdays_begin_on_monday()
    {
        Assert.True(UtilDateTime.IsPeriodDuringDow("0000011"));
        Assert.False(UtilDateTime.IsPeriodDuringDow("1111110"));
    }

    [Theory]
    [InlineData(29 * 3600, "1日", "1日前", "01日")]
    [InlineData(-7200, "2時間", "2時間前", "0分")]
    [InlineData(59, "1分", "1分以内", "0分")]
    [InlineData(420, "7分", "7分前", "07分")]
    [InlineData(32 * 86400, "32日", "1ヶ月以上前", "32日")]
    public void Distances_are_told_in_their_largest_unit(int seconds, string limit, string login, string plain)
    {
        var date = UtilDateTime.GetBaseChangeDateFormat(UtilDateTime.Now.AddSeconds(seconds));
        Assert.Equal(limit, UtilDateTime.GetLimitTime(date));
        Assert.Equal(login, UtilDateTime.GetLastLogin(date));
        Assert.Equal(plain, UtilDateTime.ConvertFormatFrom(TimeSpan.FromSeconds(seconds)));
    }

    [Fact]
    public void The_minutes_of_a_countdown_run_on() =>
        Assert.Equal("65:00", UtilDateTime.GetRemainMSDateFormat(UtilDateTime.Now.AddMinutes(65)));
}
