namespace Studio.Sounds;

/// <summary>How an instrument is played: chords are rolled over strings, and long notes swell where there is breath or a bow.</summary>
enum Touch { Struck, Plucked, Blown, Drum }
