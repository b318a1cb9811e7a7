using static Data.AssetAddress;

namespace Game;

/// <summary>The base of the orders' cards. A card shows its order and keeps nothing of its own.</summary>
public abstract class MissionIconBase : Component
{
    [Wired] CustomButton button = null!;
    [Wired] CookingBalloon cookingBalloon = null!;
    [Wired] Node canMakeCookIcon = null!;
    [Wired] Image faceImage = null!;
    [Wired] CookIcon[] singleIcon = null!;
    [Wired] CookIcon[] pairIcons = null!;
    [Wired] CookIcon[] tripleIcons = null!;

    ImageLoader imageLoader = null!;

    public RestaurantMissionData Mission { get; private set; } = null!;

    public Node Card => button.Node;
    public Node Balloon => cookingBalloon.Node;

    protected CustomButton Button => button;

    public void SetData(RestaurantMissionData mission, ImageLoader imageLoader)
    {
        (Mission, this.imageLoader) = (mission, imageLoader);
        if (DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(mission.CharacterId, out var guest))
            imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_PERSON_PATH, guest.PersonId), faceImage);
        Refresh();
    }

    public virtual void Refresh()
    {
        var dishes = Mission.CookOrders;
        foreach (var icons in (ReadOnlySpan<CookIcon[]>)[singleIcon, pairIcons, tripleIcons])
            for (var i = 0; i < icons.Length; i++)
            {
                icons[i].Node.Visible = icons.Length == dishes.Count;
                if (icons.Length == dishes.Count) icons[i].SetData(dishes[i], imageLoader);
            }
        cookingBalloon.Refresh(Mission);
        canMakeCookIcon.Visible = dishes.Any(dish => dish.Status == StatusType.None && CanCook(dish));
    }

    protected override void OnCreate() => button.OnClick(() => Above<RestaurantPresenter>()!.Open(Mission));

    static bool CanCook(CookOrder dish) =>
        RestaurantRules.CanCook(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData.SuFood, dish.CookingId, dish.Count).IsEnough;
}
