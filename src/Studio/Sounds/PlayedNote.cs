namespace Studio.Sounds;

/// <summary>A note as a part plays it; times in beats.</summary>
readonly record struct PlayedNote(Part Part, int Key, float Start, float Length, int Loudness, bool IsTune);
