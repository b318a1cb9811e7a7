/*
 * Looks up endless-event rows by scanning Rows; the Try form wraps the single-row lookup and turns
 * its null into false.
 */
using System.Diagnostics.CodeAnalysis;

namespace Data;

public sealed partial class EventEndlessMasterTable
{
    public List<EventEndlessMaster> FindByEventId(int eventId) => [.. Rows.Where(row => row.EventId == eventId)];

    /// <summary>
    /// Gives the first match in row order, or null when no row has both ids.
    /// </summary>
    public EventEndlessMaster? FindByEventIdAndStageId(int eventId, int stageId) =>
        Array.Find(Rows, row => row.EventId == eventId && row.StageId == stageId);

    public bool TryFindByEventIdAndStageId(int eventId, int stageId, [NotNullWhen(true)] out EventEndlessMaster? result) =>
        (result = FindByEventIdAndStageId(eventId, stageId)) is not null;
}
