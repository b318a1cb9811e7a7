/*
 * Renders music to samples by running fluidsynth over temporary files: one Play turns a song and
 * its notes into MIDI bytes, and the other has them rendered and reads the result back as floats
 * at Recording.Rate.
 */
using System.Runtime.InteropServices;

namespace Studio.Sounds;

/// <summary>Plays notes with the instruments of a General MIDI sound font, by the program fluidsynth.</summary>
static class SoundFont
{
    static readonly string File = Environment.GetEnvironmentVariable("SOUND_FONT") ?? "/usr/share/sounds/sf3/MuseScore_General_Full.sf3";

    public static float[] Play(Song song, IEnumerable<PlayedNote> notes) => Play(MidiFile.Write(song.Tempo, song.Kit, song.Parts, notes));

    public static float[] Play(byte[] music)
    {
        // The new GUID gives each call its own pair of files, so calls that overlap do not
        // overwrite each other.
        string draft = Path.Combine(Path.GetTempPath(), $"song-{Guid.NewGuid():N}"), midi = $"{draft}.mid", raw = $"{draft}.raw";
        try
        {
            System.IO.File.WriteAllBytes(midi, music);
            Programs.Run(
                "fluidsynth", "-ni", "-q", "-g", "0.5", "-r", $"{Recording.Rate}", "-T", "raw", "-O", "float", "-o", "synth.dynamic-sample-loading=1",
                "-o", "synth.chorus.active=0", "-F", raw, File, midi);
            return MemoryMarshal.Cast<byte, float>(System.IO.File.ReadAllBytes(raw)).ToArray();
        }
        finally
        {
            // Delete accepts a file that does not exist, so a run that failed before writing its
            // output still reports its own error.
            System.IO.File.Delete(midi);
            System.IO.File.Delete(raw);
        }
    }
}
