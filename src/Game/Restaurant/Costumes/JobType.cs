namespace Game;

/// <summary>What a person does in a country's restaurant.</summary>
public enum JobType
{
    MainCook,
    SubCook,
    Customer,
}
