namespace Engine;

/// <summary>Samples one after the other, the channels side by side.</summary>
interface IPcm : IDisposable
{
    int Rate { get; }
    int Channels { get; }

    /// <summary>In samples of one channel.</summary>
    long Length { get; }

    /// <returns>How many numbers were read; 0 at the end.</returns>
    int Read(Span<float> target);

    void Seek(long sample);
}
