using System.ComponentModel;

namespace Engine.Tests;

public sealed class DebugPanelTests
{
    enum Weather { Sun, Rain, Snow }

    sealed class Options : INotifyPropertyChanged
    {
        public event PropertyChangedEventHandler? PropertyChanged;

        [DebugRow("こうか", Category = "てがら", Step = 100)] public int Coins { get; set; } = 500;
        [DebugRow("てんき", Category = "てがら")] public Weather Weather { get; set; }
        [DebugRow("むてき", Category = "てがら")] public bool Immortal { get; set; }
        [DebugRow("ひみつ", Category = "てがら", When = nameof(IsRich))] public bool Secret { get; set; }
        internal bool IsRich => Coins > 600;

        [DebugRow("もらう", Category = "てがら", Order = 1)]
        public void Give()
        {
            Coins += 7;
            PropertyChanged?.Invoke(this, new(nameof(Coins)));
        }
    }

    [Fact]
    public void Properties_and_methods_can_be_tapped()
    {
        using var game = new TestGame().Start("<Scene />");
        var options = new Options();
        DebugPanel.Add(options);
        game.Driver.Key("F1");

        Assert.False(game.Driver.Shows("ひみつ"));
        Tap("こうか", "moreButton");
        Tap("てんき", "lessButton");
        Tap("むてき", "offButton");
        game.Driver.Tap("もらう");

        Assert.Equal((607, Weather.Snow, true), (options.Coins, options.Weather, options.Immortal));
        Assert.True(game.Driver.Shows("607") && game.Driver.Shows("Snow") && game.Driver.Shows("onButton"));
        game.Driver.Key("F1");
        Assert.False(game.Driver.Shows("もらう"));
        game.Driver.Key("F1");
        Assert.True(game.Driver.Shows("ひみつ"));
        Assert.Empty(game.Complaints);

        void Tap(string caption, string button) => game.Driver.Tap(game.Driver.Find(caption).Parent!.Find(button)!.ScreenRect.Center);
    }
}
