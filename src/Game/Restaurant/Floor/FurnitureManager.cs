using App;
using Database;
using Database.Restaurants;

namespace Restaurants;

/// <summary>All furniture of one restaurant level.</summary>
public sealed class FurnitureManager
{
    readonly List<RestaurantFurniture> furnitures = [];

    public IReadOnlyList<RestaurantFurniture> Furnitures => furnitures;

    /// <summary>Makes the pieces that the rows describe. A row that names no furniture is left out.</summary>
    public void SetLayout(IEnumerable<RestaurantLayoutMaster> layoutMasters)
    {
        foreach (var layout in layoutMasters)
        {
            if (!DatabaseManager.Instance.FurnitureMasterTable.TryFindByFurnitureId(layout.FurnitureId, out var master))
            {
                Log.Warning($"Layout {layout.LayoutId} names the furniture {layout.FurnitureId}, which does not exist.");
                continue;
            }
            var parent = new RestaurantFurniture(layout, master);
            if (parent.Type is FurnitureType.None or FurnitureType.Blank) continue;

            furnitures.Add(parent);
            if (!parent.IsParentGroupFurniture) continue;
            foreach (var member in DatabaseManager.Instance.FurnitureGroupMasterTable.FindByFurnitureId(layout.FurnitureId))
                furnitures.Add(new(layout, master, member));
        }
    }

    /// <summary>Stands all pieces on the floor and waits for their pictures, which are loaded side by side.</summary>
    public async Task Load(Node parent, FloorMap floorMap, RestaurantContentDrawOrder drawOrder)
    {
        var plain = await AssetDataLoad.LoadRestaurantFurnitureTemplate<RestaurantFurnitureViewBase>("FurnitureView");
        var chair = await AssetDataLoad.LoadRestaurantFurnitureTemplate<RestaurantFurnitureViewBase>("ChairView");
        await Task.WhenAll(furnitures.Select(async model =>
        {
            var view = (model.Type == FurnitureType.Chair ? chair : plain)!.Copy(parent);
            if (!model.IsParentGroupFurniture) floorMap.SetContentValue(model.ContentRect, (int)model.Type);
            try
            {
                await view.Initialize(model);
            }
            catch (Exception failure) when (failure is not OperationCanceledException)
            {
                Log.Warning($"{model} has no picture: {failure.Message}");
            }
            drawOrder.Register(view);
        }));
    }

    public void Clear() => furnitures.Clear();
}
