/*
 * Decodes an Ogg Vorbis file piece by piece as it is read, so a long clip needs no array of all
 * its samples.
 */
using NVorbis;

namespace Engine;

sealed class OggPcm(byte[] file) : IPcm
{
    readonly VorbisReader reader = new(new MemoryStream(file, writable: false), closeOnDispose: true) { ClipSamples = false };

    public int Rate => reader.SampleRate;
    public int Channels => reader.Channels;
    public long Length => reader.TotalSamples;

    public int Read(Span<float> target) => reader.ReadSamples(target);

    /// <summary>
    /// What lies past the end becomes the last sample, while MemoryPcm goes to the end itself.
    /// </summary>
    public void Seek(long sample) => reader.SeekTo(Math.Clamp(sample, 0, Length - 1));

    public void Dispose() => reader.Dispose();
}
