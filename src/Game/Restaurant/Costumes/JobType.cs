namespace Game;

/// <summary>What a person does in a country's restaurant.</summary>
public enum JobType
{
    MainCook,

    /// <summary>Anybody else of the staff, waiters too.</summary>
    SubCook,

    Customer,
}
