/*
 * Adds a note to the sound by stepping through the recording with the nearest key, at the ratio of
 * the wanted pitch to the recorded one.
 */
namespace Studio.Sounds;

/// <summary>Plays recorded notes at any pitch, by running the nearest one faster or slower.</summary>
/// <param name="notes">By their MIDI keys.</param>
sealed class Sampler(IReadOnlyDictionary<int, float[]> notes) : IInstrument
{
    const float Release = 0.12f;

    public void Play(float[] sound, Note note, Random random)
    {
        // A MIDI key with its fraction: 440 Hz gives 69, 880 Hz gives 81.
        var key = 69 + 12 * MathF.Log2(note.From / 440);
        var (near, recorded) = notes.MinBy(other => Math.Abs(other.Key - key));
        float own = 440 * MathF.Pow(2, (near - 69) / 12f), place = 0;
        for (int i = (int)(note.Start * Recording.Rate), first = i; i < sound.Length && place < recorded.Length - 1; i++)
        {
            float time = (i - first) / (float)Recording.Rate, share = note.Length > 0 ? Math.Min(1, time / note.Length) : 0;
            // Without a length the recording rings to its end; otherwise it fades within 0.12 s
            // after the length.
            var left = note.Length > 0 ? Math.Clamp((note.Length + Release - time) / Release, 0, 1) : 1;
            if (left == 0) break;
            float between = place % 1, value = recorded[(int)place] * (1 - between) + recorded[(int)place + 1] * between;
            sound[i] += value * note.Loudness * left;
            // An octave above the recorded key moves two samples at a time.
            place += note.From * MathF.Pow(note.To / note.From, share) / own;
        }
    }
}
