namespace Game;

/// <summary>All furniture of one restaurant level, with its spots and what these have to do with each other.</summary>
public sealed class FurnitureManager
{
    readonly List<RestaurantFurniture> furnitures = [];

    public IReadOnlyList<RestaurantFurniture> Furnitures => furnitures;

    /// <summary>Makes the pieces of a level. A row that names no furniture is left out.</summary>
    public void SetLayout(MemoryDatabase masters, int countryId, int level)
    {
        foreach (var layout in masters.RestaurantLayoutMasterTable.FindByCountryId(countryId).Where(layout => layout.Level == level))
        {
            if (!masters.FurnitureMasterTable.TryFindByFurnitureId(layout.FurnitureId, out var master))
            {
                Log.Warning($"Layout {layout.LayoutId} names the furniture {layout.FurnitureId}, which does not exist.");
                continue;
            }
            var parent = new RestaurantFurniture(layout, master);
            if (parent.Type is FurnitureType.None or FurnitureType.Blank) continue;

            furnitures.Add(parent);
            if (!parent.IsParentGroupFurniture) continue;
            foreach (var member in masters.FurnitureGroupMasterTable.FindByFurnitureId(layout.FurnitureId))
                furnitures.Add(new(layout, master, member));
        }
        SetSpots(masters);
    }

    /// <summary>A piece by its row; of a group the whole, not a member.</summary>
    public RestaurantFurniture? Find(int layoutId) => furnitures.Find(furniture => furniture.LayoutId == layoutId);

    public IEnumerable<FurnitureActionReservation> Seats => furnitures.Where(furniture => furniture.Type == FurnitureType.Chair)
        .SelectMany(chair => chair.ActionReservations).Where(spot => spot.ActionType == ActionType.Furniture);

    /// <summary>Marks the cells on which nobody can walk.</summary>
    public void Block(FloorMap floor)
    {
        foreach (var furniture in furnitures)
            if (!furniture.IsParentGroupFurniture && furniture.ContentSize.IsObstacle) floor.SetContentValue(furniture.ContentRect, (int)furniture.Type);
    }

    void SetSpots(MemoryDatabase masters)
    {
        var pieces = furnitures.DistinctBy(furniture => furniture.LayoutId).ToDictionary(furniture => furniture.LayoutId);
        foreach (var position in masters.ActionPositionMasterTable.All)
            if (pieces.TryGetValue(position.LayoutId, out var furniture)) furniture.Add(position);

        var links = masters.ActionLinkMasterTable.All.ToLookup(link => link.ActionLinkId);
        foreach (var spot in pieces.Values.SelectMany(furniture => furniture.ActionReservations))
        {
            if (spot.ActionLinkId == 0) continue;
            var linked = links[spot.ActionLinkId].Select(link => masters.ActionPositionMasterTable.FindByActionPositionId(link.ActionPositionId))
                .Where(position => pieces.ContainsKey(position.LayoutId)).ToArray();
            if (linked.Length == 0) continue;
            // All of them lie on one piece: the one before the seat.
            spot.Links = [.. linked.Where(position => position.LayoutId == linked[0].LayoutId)
                .Select(position => pieces[position.LayoutId].ActionReservations.First(other => other.Holds(position.ActionPositionId))).Distinct()];
        }
    }
}
