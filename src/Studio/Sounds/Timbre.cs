namespace Studio.Sounds;

/// <summary>Where the sound font keeps an instrument, and how it is played.</summary>
/// <param name="Program">Its General MIDI number; that of a key for drums.</param>
/// <param name="Bank">The font's further instruments of the same number.</param>
/// <param name="Lowest">The deepest key of its patterns.</param>
/// <param name="Veil">By how many cents its treble is cut lower than the font does.</param>
sealed record Timbre(int Program, Touch Touch = Touch.Struck, int Bank = 0, int Lowest = 40, int Veil = 0)
{
    public static readonly IReadOnlyDictionary<string, Timbre> All = new Dictionary<string, Timbre>
    {
        ["piano"] = new(0, Lowest: 33), ["glockenspiel"] = new(9), ["musicbox"] = new(10), ["vibraphone"] = new(11), ["marimba"] = new(12), ["xylophone"] = new(13),
        ["guitar"] = new(24, Touch.Plucked), ["ukulele"] = new(24, Touch.Plucked, 8, 55), ["mandolin"] = new(25, Touch.Plucked, 16), ["jazzguitar"] = new(26, Touch.Plucked),
        ["bass"] = new(32, Lowest: 28), ["pizzicato"] = new(45), ["harp"] = new(46, Touch.Plucked), ["shamisen"] = new(106, Touch.Plucked), ["koto"] = new(107, Touch.Plucked),
        ["violin"] = new(40, Touch.Blown), ["cello"] = new(42, Touch.Blown), ["strings"] = new(49, Touch.Blown), ["accordion"] = new(21, Touch.Blown, 8),
        ["trumpet"] = new(56, Touch.Blown), ["mutedtrumpet"] = new(59, Touch.Blown, Veil: 3200), ["trombone"] = new(57, Touch.Blown), ["brass"] = new(61, Touch.Blown),
        ["altosax"] = new(65, Touch.Blown), ["tenorsax"] = new(66, Touch.Blown), ["clarinet"] = new(71, Touch.Blown), ["flute"] = new(73, Touch.Blown),
        ["recorder"] = new(74, Touch.Blown), ["bambooflute"] = new(77, Touch.Blown), ["whistle"] = new(78, Touch.Blown),

        ["kick"] = new(36, Touch.Drum), ["snare"] = new(38, Touch.Drum), ["swirl"] = new(40, Touch.Drum), ["hat"] = new(42, Touch.Drum), ["crash"] = new(49, Touch.Drum),
        ["ride"] = new(51, Touch.Drum), ["tambourine"] = new(54, Touch.Drum), ["shaker"] = new(70, Touch.Drum), ["woodblock"] = new(76, Touch.Drum),
        ["lowblock"] = new(77, Touch.Drum), ["triangle"] = new(81, Touch.Drum), ["castanets"] = new(85, Touch.Drum),
    };
}
