/*
 * Turns parts and their notes into the bytes of a MIDI file with a single track. Write first
 * collects events at absolute ticks, in whatever order they arise, then sorts them and writes each
 * with its distance from the one before. The track has a stream of its own because its length must
 * stand in front of it.
 */
using System.Buffers.Binary;

namespace Studio.Sounds;

/// <summary>Writes notes as a standard MIDI file.</summary>
static class MidiFile
{
    public const int Drums = 9;

    const int TicksOfABeat = 480;
    const int BankControl = 0, VolumeControl = 7, PlaceControl = 10, SwellControl = 11, RoomControl = 91;

    /// <param name="kit">The set of drums by its General MIDI number.</param>
    public static byte[] Write(int tempo, int kit, IEnumerable<Part> parts, IEnumerable<PlayedNote> notes)
    {
        // Order decides within one tick: notes end (1) before controls (2) and new notes (3), so a
        // repeated key is released before it is struck again and a swell is set before its note.
        var events = new List<(int Time, int Order, byte[] Bytes)>();
        // A tempo of 120 gives 500000, written as 07 A1 20. Three bytes suffice from a tempo of 4
        // upwards.
        var microseconds = 60_000_000 / tempo;
        events.Add((0, 0, [0xFF, 0x51, 3, (byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds]));
        foreach (var part in parts)
        {
            Control(0, part, BankControl, part.Timbre.Bank);
            events.Add((0, 0, [(byte)(0xC0 | part.Channel), (byte)(part.IsDrum ? kit : part.Timbre.Program)]));
            // The arranger has already scaled the strokes of drums by the part's volume; using it
            // here would count it twice.
            Control(0, part, VolumeControl, part.IsDrum ? 100 : part.Volume);
            Control(0, part, PlaceControl, part.Place);
            Control(0, part, RoomControl, part.Room);
            if (part.Timbre.Veil > 0) SetCutoff(part);
        }
        foreach (var note in notes)
        {
            events.Add((Ticks(note.Start), 3, [(byte)(0x90 | note.Part.Channel), (byte)note.Key, (byte)note.Loudness]));
            events.Add((Ticks(note.Start + note.Length), 1, [(byte)(0x80 | note.Part.Channel), (byte)note.Key, 0]));
            if (note.Part.Timbre.Touch == Touch.Blown) Swell(note);
        }
        var track = new MemoryStream();
        var now = 0;
        foreach (var (time, _, bytes) in events.OrderBy(e => e.Time).ThenBy(e => e.Order))
        {
            WriteDelta(track, time - now);
            track.Write(bytes);
            now = time;
        }
        track.Write([0, 0xFF, 0x2F, 0]);

        var file = new MemoryStream();
        file.Write("MThd"u8);
        file.Write([0, 0, 0, 6, 0, 0, 0, 1, TicksOfABeat >> 8, TicksOfABeat & 0xFF]);
        file.Write("MTrk"u8);
        Span<byte> length = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, (int)track.Length);
        file.Write(length);
        track.WriteTo(file);
        return file.ToArray();

        void Control(float beat, Part part, int control, int value) =>
            events.Add((Ticks(beat), 2, [(byte)(0xB0 | part.Channel), (byte)control, (byte)value]));

        // Controls 98 and 99 choose one of the sound font's own settings, 38 and 6 move it, here by two cents a step.
        void SetCutoff(Part part)
        {
            // The middle of 14 bits means no change. A veil of 2400 cents gives 8192 - 1200 =
            // 6992, sent as 80 and 54. All four controls share time and order, so only the stable
            // sort keeps the choice ahead of the move.
            const int soundFont = 120, cutoff = 8, unmoved = 0x2000;
            var moved = unmoved - part.Timbre.Veil / 2;
            Control(0, part, 99, soundFont);
            Control(0, part, 98, cutoff);
            Control(0, part, 38, moved & 0x7F);
            Control(0, part, 6, moved >> 7);
        }

        // A long note opens and closes, a short one is simply there.
        void Swell(PlayedNote note)
        {
            // Starts at 86, reaches 112 after a quarter of the note, because of the root, and
            // sinks back. Short notes set 104 themselves, as a control otherwise keeps its last
            // value.
            const int full = 112, room = 26;
            const float grid = 0.125f;
            if (note.Length < 1) Control(note.Start, note.Part, SwellControl, full - room / 3);
            else
                for (float time = 0; time < note.Length; time += grid)
                    Control(note.Start + time, note.Part, SwellControl, full - room + (int)(room * MathF.Sin(MathF.PI * MathF.Sqrt(time / note.Length))));
        }
    }

    /// <summary>
    /// Cuts off fractions: 0.03 beats are 14 ticks. Distances are taken between these whole ticks,
    /// so the error does not add up.
    /// </summary>
    static int Ticks(float beat) => (int)(beat * TicksOfABeat);

    /// <summary>
    /// Seven bits a byte, highest first, with the top bit set on all but the last: 480 becomes 83
    /// 60. The value must not be negative and must fit 28 bits.
    /// </summary>
    static void WriteDelta(Stream stream, int value)
    {
        for (var shift = 21; shift > 0; shift -= 7)
            if (value >> shift != 0) stream.WriteByte((byte)(value >> shift & 0x7F | 0x80));
        stream.WriteByte((byte)(value & 0x7F));
    }
}
