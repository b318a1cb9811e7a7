namespace Game;

/// <summary>The pictures of dishes by their id. One without a picture is an empty plate.</summary>
public sealed class DishPictures
{
    readonly Dictionary<int, Sprite?> pictures = [];

    /// <summary>Null as long as it is on its way.</summary>
    public Sprite? this[int cookingId]
    {
        get
        {
            if (!pictures.TryGetValue(cookingId, out var picture)) Load(cookingId).Forget();
            return picture;
        }
    }

    /// <summary>Has it at hand before somebody carries it.</summary>
    public async Task Load(int cookingId)
    {
        if (pictures.TryAdd(cookingId, null))
            pictures[cookingId] = await AssetDataLoad.LoadCookingIcon(cookingId).OrNothing() ?? Resources.Get<Sprite>("icon/plate");
    }
}
