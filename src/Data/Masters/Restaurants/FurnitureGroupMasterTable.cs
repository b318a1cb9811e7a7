/*
 * Picks the pieces of one furniture through FindRun on FurnitureId, the column marked Ascending.
 */
namespace Data;

public sealed partial class FurnitureGroupMasterTable
{
    public MasterRowRange<FurnitureGroupMaster> FindByFurnitureId(int furnitureId) => FindRun(furnitureId, row => row.FurnitureId);
}
