using Engine;

public sealed class NoticeTests : ShellTest
{
    /// <summary>Two hearts of five were counted ten minutes ago; the dish that took longest has been finished with crystals.</summary>
    [Fact]
    public void A_player_who_leaves_is_told_of_what_is_still_to_come_and_when_it_comes()
    {
        Open("Template");
        UtilPreferences.Instance.SetBool(PreferencesDefine.NOTIFICATION_FLAG, true);
        var now = UtilDateTime.Now;
        Receive(new() { SuUserParam = new() { Stamina = 2, StaminaLastUpdatedAt = Dates.Write(now.AddMinutes(-10)) }, SuRestaurantCooking = [Dish(1, 30), Dish(2, 90)] });
        Assert.Equal([35, 90], Leave());

        Receive(new() { SuRestaurantCooking = [Dish(2, 0)] });
        Assert.Equal([30, 35], Leave());
        Receive(new() { SuRestaurantCooking = [Dish(1, -60)] });
        Assert.Equal([35], Leave());

        UserRestaurantCooking Dish(int number, int minutes) =>
            new() { CountryId = 2, MissionId = 1, CookingNumber = number, CookingFinishAt = Dates.Write(now.AddMinutes(minutes)) };
    }

    static void Receive(UserData changes) => UserDataCache.Instance.Merge(new() { UserData = changes });

    /// <summary>The notices that come then, in minutes.</summary>
    double[] Leave()
    {
        NotificationManager.Instance.OnEnterBackground();
        double[] minutes = [.. Machine.Notices.Scheduled.Select(notice => Math.Round(notice.After.TotalMinutes)).Order()];
        NotificationManager.Instance.OnEnterForeground();
        return minutes;
    }
}
