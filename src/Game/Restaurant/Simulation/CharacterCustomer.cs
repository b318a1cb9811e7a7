namespace Game;

/// <summary>A guest: with an order, or only as a visitor.</summary>
public sealed class CharacterCustomer(CharacterMaster master) : CharacterBase(master, CharacterRole.Customer)
{
    /// <summary>The order for which he has come; a visitor has none.</summary>
    public RestaurantMissionData? Mission { get; internal set; }

    /// <summary>Belongs to this level, with an order or without.</summary>
    public bool IsVisitor { get; internal set; }

    public CustomerType CustomerType => Mission is null || Mission.IsKeyMission && Mission.IsCookingEnd() ? CustomerType.Hangaround : CustomerType.Normal;
}
