/*
 * Picks the furniture of a position by type from rows that the caller supplies; neither method
 * reads Rows. The records hold no country or level, so any narrowing by those has to happen
 * beforehand.
 */
namespace Data;

public sealed partial class RestaurantPositionsFurnitureMasterTable
{
    public RestaurantPositionsFurnitureMaster[] GetPositionFurnitureMasters(
        IEnumerable<RestaurantPositionsFurnitureMaster> positionsFurnitureMastersByCountryLevel,
        int positionId,
        RestaurantPositionsFurnitureType furnitureType) =>
        [.. positionsFurnitureMastersByCountryLevel.Where(row => row.PositionId == positionId && row.Type == (int)furnitureType)];

    /// <summary>
    /// Builds the whole filtered array and takes its first element, so the order of the supplied
    /// rows decides which one wins; null when none match.
    /// </summary>
    public RestaurantPositionsFurnitureMaster? GetPositionFurnitureMaster(
        IEnumerable<RestaurantPositionsFurnitureMaster> positionsFurnitureMastersByCountryLevel,
        int positionId,
        RestaurantPositionsFurnitureType furnitureType) =>
        GetPositionFurnitureMasters(positionsFurnitureMastersByCountryLevel, positionId, furnitureType).FirstOrDefault();
}
