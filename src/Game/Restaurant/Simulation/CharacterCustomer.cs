namespace Game;

/// <summary>A guest: with an order, or only as a visitor.</summary>
public sealed class CharacterCustomer(CharacterMaster master) : CharacterBase(master, CharacterRole.Customer)
{
    /// <summary>The order for which he has come; null: he only strolls about.</summary>
    public RestaurantMissionData? Mission { get; internal set; }

    /// <summary>Is always in this house, with an order or without.</summary>
    public bool IsVisitor { get; internal set; }

    public CustomerType CustomerType => Mission is null || Mission.IsKeyMission && Mission.IsCookingEnd() ? CustomerType.Hangaround : CustomerType.Normal;
}
