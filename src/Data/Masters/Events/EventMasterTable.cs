namespace Data;

public sealed partial class EventMasterTable
{
    /// <summary>The events that are running.</summary>
    public List<EventMaster> GetEventMastersToEndPeriod(DateTime now) =>
        [.. Rows.Where(row => Dates.IsDuring(row.StartAt, row.EndAt, now))];

    /// <summary>The events that are to be shown, though some of them may have ended.</summary>
    public List<EventMaster> GetEventMastersToDisplayEndPeriod(DateTime now) =>
        [.. Rows.Where(row => Dates.IsDuring(row.StartAt, row.DisplayEndAt, now))];
}
