/*
 * Keeps the game's clock as the device's UTC plus one stored difference, and answers all questions
 * about periods from it. SetServerDateDiff sets that difference from the server's time; until then
 * it is nine hours, as if the device's clock were right. Date texts are read by Dates, then
 * compared with Now or turned into remaining time and short Japanese texts. Periods that start and
 * close at given dates or times of day include the start but not the close, except in
 * IsPeriodDuringForDay.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>The client's view of the server's clock, with the period tests and texts of the screens.</summary>
public static class UtilDateTime
{
    /// <summary>
    /// A bound for GetLastLogin, not the length of a particular month.
    /// </summary>
    public const int MONTH_DAYS = 31;
    const int DaysOfYear = 365;

    static readonly TimeSpan ServerZone = TimeSpan.FromHours(9);
    /// <summary>
    /// The setter of ServerDateDiff writes into the box, so the PerLoop itself can stay readonly.
    /// </summary>
    static readonly PerLoop<StrongBox<TimeSpan>> serverDateDiff = new(static () => new(ServerZone));

    /// <summary>
    /// The server's wall clock less the device's UTC. Measured against UTC, so that neither summer time nor a
    /// new time zone moves the game's clock.
    /// </summary>
    public static TimeSpan ServerDateDiff { get => serverDateDiff.Value.Value; set => serverDateDiff.Value.Value = value; }

    /// <summary>
    /// At 03:00 UTC with the initial difference this is 12:00. Its kind is Unspecified, so it must
    /// not go through conversions that assume local time.
    /// </summary>
    public static DateTime Now => DeviceNow + ServerDateDiff;

    /// <summary>What the server's clock shows at a time of this computer's clock; without one, now.</summary>
    public static DateTime GetServerDate(string time = "")
    {
        if (time.Length == 0) return Now;
        var date = DateTime.Parse(time, CultureInfo.InvariantCulture);
        // Goes from local time to UTC and on to the server's clock: 14:00 on a device at UTC+2 is
        // 12:00 UTC, and with a difference of nine hours 21:00.
        return date - Time.Device.LocalTimeZone.GetUtcOffset(date) + ServerDateDiff;
    }

    static DateTime DeviceNow => Time.Device.GetUtcNow().DateTime;

    /// <summary>
    /// Expects the server's wall clock, not UTC: 12:00 given at 03:00 UTC stores nine hours.
    /// </summary>
    public static void SetServerDateDiff(DateTime serverDate) => ServerDateDiff = serverDate - DeviceNow;

    /// <summary>Takes Unix seconds; 0 or an unreadable text means that the device's clock is right.</summary>
    public static void SetServerDateDiff(string? unixTime)
    {
        // A null text fails to parse as well, and so ends in the else branch.
        if (long.TryParse(unixTime, CultureInfo.InvariantCulture, out var seconds) && seconds != 0)
            SetServerDateDiff(FromUnixTime(seconds));
        else
            ServerDateDiff = ServerZone;
    }

    /// <summary>
    /// Gives the server's wall clock, so 0 becomes 09:00 on 1 January 1970. The epoch is of kind
    /// Utc, which the sum would keep; the kind is cleared because the result is no longer UTC.
    /// </summary>
    public static DateTime FromUnixTime(long unixTime) =>
        DateTime.SpecifyKind(DateTime.UnixEpoch.AddSeconds(unixTime) + ServerZone, DateTimeKind.Unspecified);

    public static long FromDateTime(DateTime dateTime) =>
        (long)(dateTime.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;

    public static long GetUnixTime() => (long)(Now - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Whether the date is still ahead.</summary>
    public static bool IsPeriodAgo(string? date) => !IsPeriodAfter(date);

    /// <summary>Whether the date has come.</summary>
    public static bool IsPeriodAfter(string? date) => Dates.HasCome(date, Now);

    public static bool IsPeriodDuring(string? startDate, string? closeDate) => Dates.IsDuring(startDate, closeDate, Now);

    public static bool IsPeriodAgoHour(string? timeOfDay) => !IsPeriodAfterHour(timeOfDay);

    /// <summary>
    /// Whether today's clock has reached the time of day. Only the time in the text counts, so with
    /// 18:30 the answer is true at 19:00 and false again after midnight.
    /// </summary>
    public static bool IsPeriodAfterHour(string? timeOfDay)
    {
        var now = Now;
        var time = Dates.Read(timeOfDay).TimeOfDay;
        return now >= now.Date + new TimeSpan(time.Hours, time.Minutes, time.Seconds);
    }

    /// <summary>
    /// The start must be earlier in the day than the close. From 10:00 to 20:00, 10:00 itself is in
    /// and 20:00 is out.
    /// </summary>
    public static bool IsPeriodDuringHour(string? startTimeOfDay, string? closeTimeOfDay) =>
        IsPeriodAfterHour(startTimeOfDay) && IsPeriodAgoHour(closeTimeOfDay);

    public static bool IsPeriodAgoMonth(string? date) => !IsPeriodAfterMonth(date);

    /// <summary>
    /// Compares year and month only: a date on the 31st has come from the 1st of its month.
    /// </summary>
    public static bool IsPeriodAfterMonth(string? date) => MonthOf(Now) >= MonthOf(Dates.Read(date));

    public static bool IsPeriodAgo(DateTime date, DateTime targetDate = default) => !IsPeriodAfter(date, targetDate);

    /// <summary>
    /// A target left out, or equal to default, means now; the date itself counts as reached.
    /// </summary>
    public static bool IsPeriodAfter(DateTime date, DateTime targetDate = default) => TargetOrNow(targetDate) >= date;

    public static bool IsPeriodDuring(DateTime startDate, DateTime closeDate, DateTime targetDate = default)
    {
        var target = TargetOrNow(targetDate);
        return startDate <= target && target < closeDate;
    }

    public static bool IsPeriodAgoForDay(string? date, int day) => !IsPeriodAfterForDay(date, day);

    /// <summary>
    /// Counts full spans of 24 hours, not calendar days: one day after the 1st at 18:00 begins on
    /// the 2nd at 18:00.
    /// </summary>
    public static bool IsPeriodAfterForDay(string? date, int day) => Now - Dates.Read(date) >= TimeSpan.FromDays(day);

    /// <summary>Whether the time of day lies between two others, both included.</summary>
    public static bool IsPeriodDuringForDay(TimeSpan startTime, TimeSpan closeTime, DateTime targetDate = default)
    {
        var time = TargetOrNow(targetDate).TimeOfDay;
        return startTime <= time && time <= closeTime;
    }

    /// <summary>Whether the weekday is marked "1" among seven characters, Monday first.</summary>
    public static bool IsPeriodDuringDow(string dow, DateTime targetDate = default)
    {
        // DayOfWeek begins with Sunday as 0. The shift makes Monday (1 + 6) % 7 = 0 and Sunday (0
        // + 6) % 7 = 6.
        var day = ((int)TargetOrNow(targetDate).DayOfWeek + 6) % 7;
        // Days beyond the end of a short text count as unmarked.
        return day < dow.Length && dow[day] == '1';
    }

    /// <summary>
    /// Zero for a missing date; otherwise negative once the date has passed, so callers must expect
    /// both signs.
    /// </summary>
    public static TimeSpan GetLimit(string? date) => string.IsNullOrEmpty(date) ? TimeSpan.Zero : GetRemainingDate(date);

    public static TimeSpan GetLimit(DateTime date) => date - Now;

    public static TimeSpan GetRemainingDate(string? date) => GetLimit(Dates.Read(date));

    public static TimeSpan GetRemainingDate(DateTime date) => GetLimit(date);

    /// <summary>Ends that are further ahead are for ever: nobody is told of them.</summary>
    public static bool IsWithinYear(string? date) => GetRemainingDate(date) < TimeSpan.FromDays(DaysOfYear);

    /// <summary>
    /// The remaining time with its sign turned, hence positive after the date and negative before
    /// it.
    /// </summary>
    public static TimeSpan GetProgressDate(string? date) => -GetLimit(Dates.Read(date));

    public static TimeSpan GetProgressDate(DateTime date) => -GetLimit(date);

    /// <summary>
    /// Names only the largest unit, rounded down: 1 day and 23 hours give "1日". Anything below a
    /// minute is shown as one minute. The sign is dropped, so a date that has passed reads like one
    /// equally far ahead.
    /// </summary>
    public static string GetLimitTime(string? date)
    {
        if (string.IsNullOrEmpty(date)) return "00:00:00";

        var distance = GetRemainingDate(date).Duration();
        if (distance.Days != 0) return Text($"{distance.Days}日");
        if (distance.Hours != 0) return Text($"{distance.Hours}時間");
        return distance.Minutes != 0 ? Text($"{distance.Minutes}分") : "1分";
    }

    public static string GetLastLogin(string? date)
    {
        if (string.IsNullOrEmpty(date)) return "00:00:00";

        var distance = GetRemainingDate(date).Duration();
        // 31 full days still read "31日前"; from 32 on it is "1ヶ月以上前".
        if (distance.Days > MONTH_DAYS) return "1ヶ月以上前";
        if (distance.Days != 0) return Text($"{distance.Days}日前");
        if (distance.Hours != 0) return Text($"{distance.Hours}時間前");
        return distance.Minutes != 0 ? Text($"{distance.Minutes}分前") : "1分以内";
    }

    /// <summary>
    /// Also only the largest unit, but padded to two digits: 5 minutes give "05分", while less than
    /// one minute gives "0分".
    /// </summary>
    public static string ConvertFormatFrom(TimeSpan time)
    {
        if (time.Days >= 1) return Text($"{time.Days:00}日");
        if (time.Hours >= 1) return Text($"{time.Hours:00}時間");
        return time.Minutes < 1 ? Text($"{time.Minutes:0}分") : Text($"{time.Minutes:00}分");
    }

    public static string ConvertFormatFrom(TimeSpan time, string firstStr) => firstStr + ConvertFormatFrom(time);

    public static string GetChangeDateFormat(string? date) => Text($"{Dates.Read(date):yyyy/MM/dd HH:mm}");

    public static string GetChangeDateFormatRemoveYear(string? date) => Text($"{Dates.Read(date):MM/dd HH:mm}");

    public static string GetChangeDateFormatDayOnly(string? date) => Text($"{Dates.Read(date):MM/dd}");

    public static string GetChangeDateFormatMinutesAndSeconds(DateTime dateTime) => Text($"{dateTime:mm:ss}");

    /// <summary>
    /// Hours and sign are left out, so 1:05:07 gives "05:07". In a TimeSpan format the colon has to
    /// be escaped.
    /// </summary>
    public static string GetChangeDateFormatMinutesAndSeconds(TimeSpan timeSpan) => Text($@"{timeSpan:mm\:ss}");

    /// <summary>The present minute, which makes an address new to every cache.</summary>
    public static string GetChangeDateFormatCache() => Text($"{Now:yyyyMMddHHmm}");

    public static string GetBaseChangeDateFormat(string? date) => Dates.Write(Dates.Read(date));

    public static string GetBaseChangeDateFormat(DateTime date) => Dates.Write(date);

    /// <summary>
    /// Unlike the formats above it carries hours over into minutes: 1:05:07 remaining gives
    /// "65:07".
    /// </summary>
    public static string GetRemainMSDateFormat(DateTime targetDateTime) => GetTotalMSDateFormat(GetLimit(targetDateTime));

    /// <summary>A countdown in minutes and seconds; the minutes run on past the hour.</summary>
    public static string GetTotalMSDateFormat(TimeSpan timeSpan) =>
        Text($"{Math.Max(timeSpan.Hours, 0) * 60 + timeSpan.Minutes:00}:{timeSpan.Seconds:00}");

    /// <summary>
    /// With the day set to 1, one comparison covers year and month, also across the turn of a year.
    /// </summary>
    static DateTime MonthOf(DateTime date) => new(date.Year, date.Month, 1);

    static DateTime TargetOrNow(DateTime target) => target == default ? Now : target;

    /// <summary>
    /// Taking a FormattableString delays the formatting until the culture is given. As a plain
    /// string it would follow the device's culture, whose calendar or separators could alter the
    /// dates.
    /// </summary>
    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
