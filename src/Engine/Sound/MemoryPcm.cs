/*
 * Serves a clip from decoded samples that its readers share, while each keeps a place of its own.
 */
namespace Engine;

sealed class MemoryPcm(float[] samples, int rate, int channels) : IPcm
{
    /// <summary>
    /// Counts single numbers, not samples of one channel: sample 100 of a stereo clip is place 200.
    /// </summary>
    int place;

    public int Rate => rate;
    public int Channels => channels;
    public long Length => samples.Length / channels;

    public int Read(Span<float> target)
    {
        var count = Math.Min(target.Length, samples.Length - place);
        samples.AsSpan(place, count).CopyTo(target);
        place += count;
        return count;
    }

    public void Seek(long sample) => place = (int)Math.Clamp(sample, 0, Length) * channels;

    public void Dispose() { }
}
