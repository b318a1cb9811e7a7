namespace Studio.Sounds;

/// <summary>An instrument of a song.</summary>
/// <param name="Volume">0 to 127, as the next two.</param>
/// <param name="Room">How much of the hall is heard around it.</param>
/// <param name="Place">Where it stands: 0 left, 64 in the middle.</param>
/// <param name="Usual">What it does where a section says nothing about it.</param>
sealed record Part(string Name, Timbre Timbre, int Channel, int Volume, int Room, int Place, Line? Usual)
{
    public bool IsDrum => Timbre.Touch == Touch.Drum;
}
