using App;
using Database;
using Database.Restaurants;
using Networks;

namespace Restaurants;

/// <summary>The rules of the restaurants for the player's present state.</summary>
public static class RestaurantUtiltiy
{
    public static bool IsCanExtend(int countryId) =>
        RestaurantRules.IsCanExtend(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData, countryId);

    /// <summary>Lists the restaurants that have to grow first.</summary>
    public static Task ShowExtendRestrictionDialog(IEnumerable<RestaurantExpandConditionMaster> conditionMasters)
    {
        var countries = DatabaseManager.Instance.CountryMasterTable;
        var lines = string.Concat(conditionMasters.Select(condition =>
            $"\n{countries.FindByCountryId(condition.CountryId).Name}レストラン {condition.Level}レベル"));
        var name = countries.FindByCountryId(RestaurantLocalSaveData.GetCurrentCountryId()).Name;
        return DialogManager.Instance.ShowCommonDialog(
            StringDefine.Restaurant.EXTEND_RESTRICTION_CONFIRM_TITLE,
            $"<size=25>{name}レストランが最大まで大きくなりました\nもっとレストランを大きくするには\n次のレストランを拡大しよう!\n{lines}\n</size>",
            CommonDialog.Size.Medium);
    }
}
