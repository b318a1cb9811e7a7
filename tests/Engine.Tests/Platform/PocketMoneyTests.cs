namespace Engine.Tests;

public sealed class PocketMoneyTests
{
    readonly IPreferenceStore preferences = new TestMachine().Preferences;
    DateTimeOffset now = new(2026, 4, 1, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void Some_comes_every_day_until_the_purse_is_full()
    {
        Pay(3060);
        Assert.Equal(1940, Yen);
        now = now.AddDays(2);
        Pay(120);
        Assert.Equal(2820, Yen);
        now = now.AddYears(3);
        Assert.Equal(PocketMoney.Full, Yen);
    }

    [Fact]
    public void A_clock_that_was_ahead_keeps_nothing_back()
    {
        now = now.AddYears(1);
        Pay(PocketMoney.Full);
        now = now.AddYears(-1);
        Assert.Equal(0, Yen);
        now = now.AddDays(1);
        Assert.Equal(PocketMoney.ADay, Yen);
    }

    int Yen => new PocketMoney(preferences, () => now).Yen;

    void Pay(int yen) => new PocketMoney(preferences, () => now).Pay(yen);
}
