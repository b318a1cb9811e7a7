/*
 * Picks one dish's ingredients through FindRun on CookingId, the first of the record's two key
 * columns.
 */
namespace Data;

public sealed partial class CookingRecipeMasterTable
{
    public MasterRowRange<CookingRecipeMaster> FindRangeByCookingId(int cookingId) => FindRun(cookingId, row => row.CookingId);
}
