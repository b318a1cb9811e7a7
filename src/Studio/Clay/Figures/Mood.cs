namespace Studio.Clay.Figures;

/// <summary>What changes in a face: its eyes or its mouth.</summary>
public enum Mood { Plain, EyesShut, EyesGlad, EyesSad, EyesWide, MouthOpen, MouthChew, MouthSad, MouthLaugh }
