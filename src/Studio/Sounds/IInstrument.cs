namespace Studio.Sounds;

/// <summary>Something on which effects are played.</summary>
interface IInstrument
{
    /// <summary>Adds one note to a recording of a single channel.</summary>
    void Play(float[] sound, Note note, Random random);
}
