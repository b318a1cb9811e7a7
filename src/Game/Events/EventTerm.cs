namespace Game;

/// <summary>Tells until when something lasts, if it ends within the year.</summary>
static class EventTerm
{
    /// <param name="dates">For the places of the format; the last one is the end.</param>
    public static string Write(string format, params string?[] dates) =>
        UtilDateTime.IsWithinYear(dates[^1]) ? string.Format(format, [.. dates.Select(UtilDateTime.GetChangeDateFormat)]) : "";
}
