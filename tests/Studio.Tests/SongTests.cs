using Studio.Sounds;

public sealed class SongTests
{
    [Fact]
    public void Melodies_fill_their_bars_and_no_held_note_rubs_against_its_chord()
    {
        using var repository = new Repository().CopySources();
        var faults = new List<string>();
        foreach (string file in repository.Workspace.Files("sound/songs", "*.song"))
        {
            var song = Song.Read(repository.Workspace, file);
            foreach (var section in song.Sections.Distinct())
            {
                if (section.Melody.Length != section.Chords.Length * song.StepsOfABar) faults.Add($"{file} {section.Name}: {section.Melody.Length} eighths");
                for (int i = 0; i + 1 < section.Melody.Length; i++)
                {
                    if (section.Melody[i] is "-" or "." || section.Melody[i + 1] != "-") continue;
                    int key = Chord.Key(section.Melody[i]), bar = i / song.StepsOfABar;
                    // A semitone above a tone of the chord is the one interval that hurts.
                    if (section.Chords[bar].Tones.Any(tone => (key - tone + 120) % 12 == 1)) faults.Add($"{file} {section.Name}, bar {bar + 1}: {section.Melody[i]}");
                }
            }
        }
        Assert.Empty(faults);
    }
}
