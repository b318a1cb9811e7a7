namespace Server.Play;

/// <summary>Steps of orders and dishes of which the server keeps more than the client knows.</summary>
static class Kitchen
{
    /// <summary>Hires staff where there is none, and fills empty places. The tutorial's restaurant gets its order once.</summary>
    public static void SupplyRestaurants(this Session session)
    {
        foreach (var restaurant in session.State.SuRestaurant!)
        {
            if (restaurant.CountryId == RulesDefine.TutorialCountry && (!session.Param.IsTutorial || session.Player.Tutorial is not null)) continue;

            if (!Array.Exists(session.State.SuRestaurantCharacter!, staff => staff.CountryId == restaurant.CountryId))
                session.Staff(restaurant.CountryId);
            session.FillOrders(restaurant.CountryId);
        }
    }

    public static void BeginSpecial(this Session session, int countryId) =>
        session.Player.SpecialBegun = [.. session.Player.SpecialBegun, OrderSteps.BeginSpecial(session, countryId)];

    /// <summary>Lets the restaurant grow, and names the countries that open with it.</summary>
    public static int[] EndSpecial(this Session session, int countryId)
    {
        var (ended, opened) = OrderSteps.EndSpecial(session, countryId);
        session.Player.SpecialEnded = [.. session.Player.SpecialEnded, ended];
        return opened;
    }

    public static void BeginDish(this Session session, int countryId, int missionId, int number)
    {
        var cooked = session.Player.Cooked;
        var dish = OrderSteps.BeginDish(session, countryId, missionId, number, cooked);
        if (!cooked.Contains(dish)) session.Player.Cooked = [.. cooked, dish];
    }

    public static void EndDish(this Session session, int countryId, int missionId, int number)
    {
        foreach (var payment in OrderSteps.EndDish(session, countryId, missionId, number))
            session.Grant((int)ObjectType.Fund, countryId, payment);
    }
}
