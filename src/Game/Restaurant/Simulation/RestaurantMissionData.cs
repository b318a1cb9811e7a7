namespace Game;

/// <summary>An open order: its guest and up to three dishes.</summary>
public sealed class RestaurantMissionData
{
    public RestaurantMissionData(MissionType missionType, int countryId, int missionId, int characterId, MissionAchievementSettingMaster? setting)
    {
        (MissionType, CountryId, MissionId, CharacterId, CompleteFund) = (missionType, countryId, missionId, characterId, setting?.CompleteFund ?? 0);
        CookOrders = [.. (setting?.GetDishes() ?? []).Select(dish => new CookOrder(this, dish))];
    }

    public MissionType MissionType { get; }
    public bool IsKeyMission => MissionType == MissionType.Key;

    /// <summary>Requests name it even after the player has gone to another country.</summary>
    public int CountryId { get; }
    public int MissionId { get; }

    /// <summary>The guest.</summary>
    public int CharacterId { get; }

    /// <summary>What is paid on top for the complete order.</summary>
    public int CompleteFund { get; }

    public IReadOnlyList<CookOrder> CookOrders { get; }

    public CookOrder? GetCookOrder(int cookingNumber) => CookOrders.FirstOrDefault(dish => dish.Number == cookingNumber);

    /// <summary>The dish that is done first; null when none cooks.</summary>
    public CookOrder? GetShortCookOrder(DateTime now) => CookOrders.Where(dish => dish.IsCooking(now)).MinBy(dish => dish.FinishAt);

    /// <summary>Something has been begun.</summary>
    public bool IsBegun() => CookOrders.Any(dish => dish.Status != StatusType.None);

    /// <summary>Something is on its way to the guest, or before him.</summary>
    public bool IsUnderWay() => CookOrders.Any(dish => dish.Status is not (StatusType.None or StatusType.CookingEnd));

    /// <summary>Everything has been eaten.</summary>
    public bool IsCookingEnd() => CookOrders.All(dish => dish.Status == StatusType.CookingEnd);
}
