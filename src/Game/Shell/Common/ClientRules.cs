namespace Game;

/// <summary>What the screens ask of shared data, answered by the client's own clock and master data.</summary>
public static class ClientRules
{
    public static int GetStamina(this UserParam player) => player.GetStamina(UtilDateTime.Now);

    public static int GetAdsCount(this UserData player, AdsCountType type) => player.GetAdsCount(type, UtilDateTime.Now);

    public static string GetName(this ObjectType type, long objectId) => type.GetName(objectId, DatabaseManager.Instance.Current);

    public static List<EventMaster> GetEventMastersToEndPeriod(this EventMasterTable events) =>
        events.GetEventMastersToEndPeriod(UtilDateTime.Now);

    public static List<EventMaster> GetEventMastersToDisplayEndPeriod(this EventMasterTable events) =>
        events.GetEventMastersToDisplayEndPeriod(UtilDateTime.Now);
}
