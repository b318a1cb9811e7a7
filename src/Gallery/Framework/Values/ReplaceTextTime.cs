using System.Globalization;

namespace Gallery;

/// <summary>Shows a number of seconds as a span of time, or as a date.</summary>
public sealed class ReplaceTextTime : ReplaceText
{
    public enum FormatType { TotalSecond, TotalMinute, TotalHour, TotalDay, ToString }
    public enum DataType { IntValue, RuntimeValue }

    /// <summary>Hours from UTC to the clock that dates are shown by.</summary>
    public static int TimeDifference { get; set; } = 9;

    [Setting] public string Keyword { get; set; } = "time";
    [Setting] public FormatType Format { get; set; }
    [Setting] public string TimeFormat { get; set; } = "yyyy/MM/dd HH:mm:ss";

    /// <summary>Where the seconds come from.</summary>
    [Setting] public DataType Source { get; set; }
    [Setting] public int RuntimeValueKey { get; set; }

    [Setting]
    public int Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Follow();
        }
    }

    public override string Replace(string text) => text.Replace(GetKeyword(Keyword), Show(Source == DataType.IntValue ? Value : RuntimeValue.Get<int>(RuntimeValueKey)));

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Source == DataType.RuntimeValue) RuntimeValue.AddChanged(RuntimeValueKey, Follow);
    }

    protected override void OnDestroy() => RuntimeValue.RemoveChanged(RuntimeValueKey, Follow);

    string Show(int seconds) => Format switch
    {
        FormatType.TotalSecond => $"{seconds}",
        FormatType.TotalMinute => $"{seconds / 60}",
        FormatType.TotalHour => $"{seconds / 3600}",
        FormatType.TotalDay => $"{seconds / 86400}",
        _ => DateTime.UnixEpoch.AddHours(TimeDifference).AddSeconds(seconds).ToString(TimeFormat, CultureInfo.InvariantCulture),
    };
}
