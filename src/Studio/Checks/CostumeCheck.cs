namespace Studio.Checks;

/// <summary>Nobody wins a costume that stays in the wardrobe.</summary>
sealed class CostumeCheck : ICheck
{
    public void Run(CheckContext context)
    {
        var worn = context.All<CostumePermissionMaster>().Where(row => row.CanEquipCook + row.CanEquipStaff + row.CanEquipCustomer > 0).Select(row => row.CostumeId).ToHashSet();
        context.Demand<CostumeMaster>(row => worn.Contains(row.CostumeId), row => $"{row.Name} may be worn nowhere");
    }
}
