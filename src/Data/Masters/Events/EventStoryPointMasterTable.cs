/*
 * Scans all rows, because EventId is not marked as ascending along the key.
 */
namespace Data;

public sealed partial class EventStoryPointMasterTable
{
    public List<EventStoryPointMaster> FindByEventId(int eventId) => [.. Rows.Where(row => row.EventId == eventId)];
}
