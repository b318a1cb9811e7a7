using System.Buffers.Binary;

namespace Studio.Sounds;

/// <summary>A struck key; times in beats.</summary>
readonly record struct MidiNote(int Channel, int Key, float Start, float Length, int Loudness);

/// <summary>What a channel plays, and where it stands between left (0) and right (127).</summary>
readonly record struct MidiVoice(int Channel, int Program, int Place);

/// <summary>Writes notes as a standard MIDI file.</summary>
static class MidiFile
{
    public const int Drums = 9;

    const int TicksOfABeat = 480;
    const byte PlaceControl = 10;

    public static byte[] Write(int tempo, IEnumerable<MidiVoice> voices, IEnumerable<MidiNote> notes)
    {
        var events = new List<(int Time, int Order, byte[] Bytes)>();
        int microseconds = 60_000_000 / tempo;
        events.Add((0, 0, [0xFF, 0x51, 3, (byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds]));
        foreach (var (channel, program, place) in voices)
        {
            events.Add((0, 0, [(byte)(0xC0 | channel), (byte)program]));
            events.Add((0, 0, [(byte)(0xB0 | channel), PlaceControl, (byte)place]));
        }
        foreach (var note in notes)
        {
            int start = (int)(note.Start * TicksOfABeat), end = (int)((note.Start + note.Length) * TicksOfABeat);
            events.Add((start, 2, [(byte)(0x90 | note.Channel), (byte)note.Key, (byte)Math.Clamp(note.Loudness, 1, 127)]));
            events.Add((end, 1, [(byte)(0x80 | note.Channel), (byte)note.Key, 0]));
        }
        var track = new MemoryStream();
        int now = 0;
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
    }

    static void WriteDelta(Stream stream, int value)
    {
        for (int shift = 21; shift > 0; shift -= 7)
            if (value >> shift != 0) stream.WriteByte((byte)(value >> shift & 0x7F | 0x80));
        stream.WriteByte((byte)(value & 0x7F));
    }
}
