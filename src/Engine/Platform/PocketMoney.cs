namespace Engine;

/// <summary>The play money that the store takes: some more every day, until the purse is full.</summary>
sealed class PocketMoney(IPreferenceStore preferences, Func<DateTimeOffset> now)
{
    public const int Full = 5000, ADay = 500;

    const string Place = "purse";

    public int Yen => Open().Yen;

    public void Pay(int yen)
    {
        var purse = Open();
        preferences.Set(Place, purse with { Yen = Math.Max(0, purse.Yen - yen) });
    }

    Purse Open()
    {
        var today = DateOnly.FromDateTime(now().LocalDateTime);
        var purse = preferences.Get(Place, new Purse(Full, today));
        var days = Math.Clamp(today.DayNumber - purse.Day.DayNumber, 0, Full / ADay);
        var filled = new Purse(Math.Clamp(purse.Yen + days * ADay, 0, Full), today);
        // From a clock that was ahead. An empty purse would stay empty until that day.
        if (purse.Day > today) preferences.Set(Place, filled);
        return filled;
    }

    sealed record Purse(int Yen, DateOnly Day);
}
