namespace Data;

/// <summary>The roles for which a person can be dressed.</summary>
public enum CostumeType
{
    Cook,
    Staff,
    Customer,
}
