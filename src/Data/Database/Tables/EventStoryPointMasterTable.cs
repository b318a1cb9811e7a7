/*
 * Scans the rows for the EventId and returns the matches as a new list.
 */
using Database.Events;

namespace Database.Tables;

public sealed partial class EventStoryPointMasterTable
{
    public List<EventStoryPointMaster> FindByEventId(int eventId) => [.. Rows.Where(row => row.EventId == eventId)];
}
