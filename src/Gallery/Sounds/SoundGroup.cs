namespace Gallery;

/// <summary>Volume and limit of one group of sounds, and a bar for each that plays.</summary>
public sealed class SoundGroup : Component
{
    const int HighestLimit = 4;

    [Wired] Slider volume = null!;
    [Wired] Text volumeText = null!;
    [Wired] Button lessButton = null!;
    [Wired] Button moreButton = null!;
    [Wired] Text limitText = null!;
    [Wired] SoundBar[] bars = null!;

    SoundPlayer player = null!;

    /// <summary>The type by which the settings know it.</summary>
    [Setting] public string Group { get; set; } = "";

    protected override void OnCreate()
    {
        player = GroupedSoundManager.Instance!.GetPlayer(Group);
        volume.Changed.Subscribe(ChangeVolume);
        lessButton.Clicked.Add(() => ChangeLimit(-1));
        moreButton.Clicked.Add(() => ChangeLimit(1));
        ChangeVolume(volume.Value);
        ChangeLimit(0);
    }

    protected override void OnUpdate(float dt)
    {
        for (var i = 0; i < bars.Length; i++) bars[i].Show(i < player.PlayList.Count ? player.PlayList[i] : null);
    }

    void ChangeVolume(float percent)
    {
        player.Volume = percent / 100;
        volumeText.Value = $"{percent:0}";
    }

    void ChangeLimit(int step)
    {
        player.SoundLimit = Math.Clamp(player.SoundLimit + step, 0, HighestLimit);
        limitText.Value = player.SoundLimit == 0 ? "∞" : $"{player.SoundLimit}";
        (lessButton.Interactable, moreButton.Interactable) = (player.SoundLimit > 0, player.SoundLimit < HighestLimit);
    }
}
