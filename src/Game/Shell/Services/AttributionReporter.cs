using System.Globalization;

namespace Game;

/// <summary>Reports the milestones of a player's time with the game.</summary>
public static class AttributionReporter
{
    public static void SendBoot() => Send("boot");

    public static void SendTutorial() => Send("tutorial");

    public static void SendPurchase(int price, string transactionId) => Send(
        "purchase",
        ("revenue", price.ToString(CultureInfo.InvariantCulture)), ("currency", "JPY"), ("transaction_id", transactionId));

    /// <summary>A restaurant has grown. A level without a token is not reported.</summary>
    public static void SendRestaurant(int countryId, int level)
    {
        if (DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, level) is { AdToken: { Length: > 0 } token }) Send(token);
    }

    /// <summary>Only of events that a campaign watches.</summary>
    public static void SendEventStart(int eventId)
    {
        var token = DatabaseManager.Instance.EventMasterTable.FindByEventId(eventId).AdToken;
        if (!string.IsNullOrEmpty(token)) Send(token);
    }

    static void Send(string name, params ReadOnlySpan<(string Key, string Value)> values) =>
        Platform.Reports.Event(name, values.ToArray().ToDictionary(value => value.Key, value => value.Value));
}
