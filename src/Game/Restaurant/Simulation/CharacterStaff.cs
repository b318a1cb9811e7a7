namespace Game;

/// <summary>A cook or waiter with his post and the furniture that he looks after.</summary>
public sealed class CharacterStaff(
    CharacterMaster master, CharacterRole characterRole, RestaurantPositionMaster post, bool isMain,
    IReadOnlyList<RestaurantFurniture> counters, IReadOnlyList<RestaurantFurniture> kitchenwares) : CharacterBase(master, characterRole)
{
    /// <summary>Does what has nobody else to do it.</summary>
    public bool IsMain => isMain;

    public IReadOnlyList<RestaurantFurniture> Counters => counters;

    /// <summary>A cook's stoves.</summary>
    public IReadOnlyList<RestaurantFurniture> Kitchenwares => kitchenwares;

    public Cell GetRestaurantPosition() => post.GetPosition();
}
