namespace Game;

/// <summary>Keeps on this machine how far each dish is, since the server does not know of serving and eating.</summary>
public sealed class CookOrderStatusController
{
    readonly IPreferences? preferences;
    readonly List<CookOrderStatus> cookOrderStatusList;

    /// <summary>What cannot be read is forgotten: everything is where the server says.</summary>
    public CookOrderStatusController(IPreferences? preferences)
    {
        this.preferences = preferences;
        cookOrderStatusList = preferences?.GetList<CookOrderStatus>(PreferencesDefine.RESTAURANT_COOKORDER_STATE, null) ?? [];
    }

    public int GetStatus(int missionId, int cookingNumber) => Find(missionId, cookingNumber)?.cookStatus ?? 0;

    public void SaveCookOrderStatus(int missionId, int cookingNumber, int cookStatus)
    {
        if (GetStatus(missionId, cookingNumber) == cookStatus) return;
        if (Find(missionId, cookingNumber) is { } held) held.cookStatus = cookStatus;
        else cookOrderStatusList.Add(new() { missionId = missionId, cookingNumber = cookingNumber, cookStatus = cookStatus });
        preferences?.SetList(PreferencesDefine.RESTAURANT_COOKORDER_STATE, cookOrderStatusList);
    }

    CookOrderStatus? Find(int missionId, int cookingNumber) =>
        cookOrderStatusList.Find(held => held.missionId == missionId && held.cookingNumber == cookingNumber);

    public sealed class CookOrderStatus
    {
        public int missionId { get; set; }
        public int cookingNumber { get; set; }
        public int cookStatus { get; set; }
    }
}
