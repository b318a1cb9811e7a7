/*
 * Holds the real songs to musical rules and tries the arranger and the measures on a two-bar song.
 * The first test gathers faults over all songs before it fails; the second writes its song into
 * the copied sources, where the songs folder already exists.
 */
using Studio.Sounds;

public sealed class SongTests
{
    [Fact]
    public void Every_song_fills_its_bars_and_sings_over_a_living_band()
    {
        using var repository = new Repository().CopySources();
        var faults = new List<string>();
        foreach (var file in repository.Workspace.Files("sound/songs", "*.song"))
        {
            var song = Song.Read(repository.Workspace, file);
            // A section may be played more than once, but its faults should be told once.
            foreach (var section in song.Sections.Distinct())
                foreach (var (voice, notes) in section.Voices)
                    if (notes.Length != section.Chords.Length * song.StepsOfABar) faults.Add($"{file} {section.Name}: {voice} has {notes.Length} eighths");

            var measures = new SongMeasures(song);
            if (measures.Steps < 0.4f) faults.Add($"{file}: only {measures.Steps:P0} of the tune's moves are steps");
            if (measures.RubsAMinute > 4) faults.Add($"{file}: {measures.RubsAMinute:0.0} rubs a minute");
            // Of 10 bars, 3 different ones are too few and 4 are enough.
            if (measures.Bars.Distinct().Count() < 0.4f * measures.Bars.Count) faults.Add($"{file}: only {measures.Bars.Distinct().Count()} of {measures.Bars.Count} bars are accompanied differently");
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void The_bass_keeps_to_chords_with_another_bass_and_held_notes_that_rub_are_found()
    {
        using var repository = new Repository().CopySources();
        var song = Read("tune C5 - - - - - - - | F#5 - - - - - - -");
        // Over C the bass plays C and G (36, 43). Over B7/D# it plays D# and then B (39, 35), as a
        // fifth above D# would be A#, which is not in the chord.
        Assert.Equal([36, 43, 39, 35], new Arranger(song).Play().Where(note => note.Part.Name == "bass").Select(note => note.Key));
        Assert.Empty(new SongMeasures(song).Rubs);

        // B4 (71) is held against the C (60) below it, 11 semitones apart. The C5 of the first
        // tune made a plain octave with it.
        var (one, other) = Assert.Single(new SongMeasures(Read("tune B4 - - - - - - - | F#5 - - - - - - -")).Rubs);
        Assert.Equal([60, 71], new[] { one.Key, other.Key }.Order());

        Song Read(string tune)
        {
            string[] lines = ["tempo 60", "part flute 100", "part guitar 100 5-------", "part bass 100 r---f---", "section A", "chords C | B7/D#", tune, "flute tune", "play A"];
            File.WriteAllLines(repository.Workspace.PathOf("sound/songs/small.song"), lines);
            return Song.Read(repository.Workspace, "sound/songs/small.song");
        }
    }
}
