/*
 * Hands out the run of rows with one FurnitureId as a range.
 */
using Database.Restaurants;

namespace Database.Tables;

public sealed partial class FurnitureGroupMasterTable
{
    public MasterRowRange<FurnitureGroupMaster> FindByFurnitureId(int furnitureId) => FindRun(furnitureId, row => row.FurnitureId);
}
