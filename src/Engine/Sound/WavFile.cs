/*
 * Turns the bytes of a wav file into floats from -1 to 1 where it holds whole numbers; floats are
 * taken as they are. Read walks from part to part, remembers the format and returns at the first
 * "data", whose bytes ToFloats converts, so the format has to come before it. A missing or unknown
 * format ends in an InvalidDataException, to which AudioClip.Decode adds the name of the sound.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>Reads wav files of 8, 16, 24 or 32 bits, or of floats.</summary>
static class WavFile
{
    const int Plain = 1, Floats = 3, Extensible = 0xFFFE;

    public static MemoryPcm Read(ReadOnlySpan<byte> file)
    {
        int kind = 0, channels = 0, rate = 0, bits = 0;
        // After "RIFF", the size and "WAVE" come parts, each with a name, its size and its bytes, padded to even.
        for (var place = 12; place + 8 <= file.Length;)
        {
            var name = Encoding.ASCII.GetString(file.Slice(place, 4));
            var size = BinaryPrimitives.ReadInt32LittleEndian(file[(place + 4)..]);
            // A size that is negative or reaches beyond the file is cut to what is left, so that
            // the slice below stays within it.
            if (size < 0 || size > file.Length - place - 8) size = file.Length - place - 8;
            var part = file.Slice(place + 8, size);
            if (name == "fmt " && size >= 16)
            {
                kind = BinaryPrimitives.ReadUInt16LittleEndian(part);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(part[14..]);
                // An extensible header has the real kind in the first two bytes of its sub-format,
                // at byte 24.
                if (kind == Extensible && size >= 26) kind = BinaryPrimitives.ReadUInt16LittleEndian(part[24..]);
            }
            if (name == "data")
            {
                // Both are still 0 when no format came first; later code divides by them.
                if (channels is < 1 or > 8 || rate <= 0) throw new InvalidDataException("its format is missing.");
                return new(ToFloats(part, kind, bits), rate, channels);
            }
            // A part of 5 bytes moves the place by 8 + 5 + 1 = 14.
            place += 8 + size + (size & 1);
        }
        throw new InvalidDataException("it has no data.");
    }

    static float[] ToFloats(ReadOnlySpan<byte> data, int kind, int bits)
    {
        if ((kind, bits) is not ((Plain, 8 or 16 or 24 or 32) or (Floats, 32))) throw new InvalidDataException($"samples of kind {kind} with {bits} bits are unknown.");
        var width = bits / 8;
        // Left-over bytes are dropped: 7 bytes of 16 bits give 3 samples.
        var samples = new float[data.Length / width];
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data[(i * width)..];
            // Bytes of 8 bits are unsigned with silence at 128. Those of 24 bits fill the upper
            // three bytes of an int, so that the top bit becomes its sign: 00 00 80 gives -1.
            samples[i] = (kind, bits) switch
            {
                (Floats, _) => BinaryPrimitives.ReadSingleLittleEndian(sample),
                (_, 8) => (sample[0] - 128) / 128f,
                (_, 16) => BinaryPrimitives.ReadInt16LittleEndian(sample) / 32768f,
                (_, 24) => (sample[0] << 8 | sample[1] << 16 | sample[2] << 24) / 2147483648f,
                _ => BinaryPrimitives.ReadInt32LittleEndian(sample) / 2147483648f,
            };
        }
        return samples;
    }
}
