/*
 * Checks whether a given slot of an order asks for a given dish.
 */
namespace Data;

public sealed partial class MissionAchievementSettingMasterTable
{
    /// <summary>
    /// The switch binds tighter than &amp;&amp;, so row is read only after TryFind succeeds. An
    /// unknown mission or a number outside 1 to 3 gives false. Pass a real dish id, as 0 would
    /// match an empty slot.
    /// </summary>
    public bool IsExistCookingIdByMissionIdAndNumberAndCookingId(int missionId, int number, int cookingId) =>
        TryFind(missionId, out var row) && number switch
        {
            1 => row.CookingId1 == cookingId,
            2 => row.CookingId2 == cookingId,
            3 => row.CookingId3 == cookingId,
            _ => false,
        };
}
