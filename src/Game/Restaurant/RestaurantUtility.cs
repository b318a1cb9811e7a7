namespace Game;

/// <summary>The rules of the restaurants for the player's present state.</summary>
public static class RestaurantUtility
{
    public static bool CanExtend(int countryId) =>
        RestaurantRules.CanExtend(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData, countryId);

    /// <summary>Lists the restaurants that have to grow first.</summary>
    public static Task ShowExtendRestrictionDialog(IEnumerable<RestaurantExpandConditionMaster> conditionMasters)
    {
        var countries = DatabaseManager.Instance.CountryMasterTable;
        var lines = string.Concat(conditionMasters.Select(condition =>
            string.Format(StringDefine.Restaurant.EXPAND_RESTRICTION_CONFIRM_DETAIL_MESSAGE, countries.FindByCountryId(condition.CountryId).Name, condition.Level)));
        var name = countries.FindByCountryId(RestaurantLocalSaveData.GetCurrentCountryId()).Name;
        return DialogManager.Instance.ShowCommonDialog(
            StringDefine.Restaurant.EXTEND_RESTRICTION_CONFIRM_TITLE,
            $"<size=25>{name}{StringDefine.Restaurant.EXPAND_RESTRICTION_CONFIRM_MESSAGE}{lines}\n</size>",
            CommonDialog.Size.Medium);
    }
}
