using System.Globalization;
using Studio.Build;

namespace Studio.Sounds;

/// <summary>An instrument of a song and what it does there.</summary>
/// <param name="Pattern">One sign for each eighth of a bar.</param>
/// <param name="Only">The sections in which it plays; none: in all.</param>
sealed record Part(string Role, int Program, int Loudness, string[] Pattern, int Shift, string[] Only);

/// <summary>Some bars with a chord each, and their melody in eighths.</summary>
sealed record Section(string Name, Chord[] Chords, string[] Melody);

/// <summary>
/// A piece of music as <c>sound/songs/</c> writes it: parts with their instruments, and sections of chords with a melody in
/// eighths ("-" holds a note, "." is a rest). "like" takes over another song's notes for other instruments.
/// </summary>
sealed class Song
{
    public const int StepsOfABeat = 2;

    readonly List<Part> parts = [];
    readonly Dictionary<string, Section> sections = [];
    string[] order = [];

    public string File { get; private set; } = "";
    public int Tempo { get; private set; }
    public int Beats { get; private set; } = 4;

    /// <summary>How late the second eighth of a beat comes, in beats.</summary>
    public float Swing { get; private set; }

    /// <summary>The set of drums by its General MIDI number: 0 standard, 40 brushes.</summary>
    public int Kit { get; private set; }

    /// <summary>The share of the treble that is taken away.</summary>
    public float Warmth { get; private set; }

    public IReadOnlyList<Part> Parts => parts;
    public IEnumerable<Section> Sections => order.Select(name => sections[name]);
    public int StepsOfABar => Beats * StepsOfABeat;

    /// <summary>The length of one turn in beats.</summary>
    public int Length => Sections.Sum(section => section.Chords.Length) * Beats;

    public static Song Read(Workspace workspace, string file)
    {
        var song = new Song();
        string section = "";
        foreach (string line in System.IO.File.ReadLines(workspace.PathOf(file)))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words)
            {
                case [] or ["#", ..]: break;
                case ["file", ..]: song.File = line["file ".Length..]; break;
                case ["tempo", var tempo]: song.Tempo = Number(tempo); break;
                case ["beats", var beats]: song.Beats = Number(beats); break;
                case ["kit", var kit]: song.Kit = Number(kit); break;
                case ["swing", var swing]: song.Swing = float.Parse(swing, CultureInfo.InvariantCulture); break;
                case ["warm", var share]: song.Warmth = float.Parse(share, CultureInfo.InvariantCulture); break;
                case ["like", var other]: song.TakeNotes(Read(workspace, $"sound/songs/{other}.song")); break;
                case ["part", .. var rest]: song.parts.Add(ReadPart(rest)); break;
                case ["play", .. var order]: song.order = order; break;
                case ["section", var name, .. var chords]:
                    section = name;
                    song.sections[name] = new(name, Array.ConvertAll(chords, Chord.Read), []);
                    break;
                case var _ when section == "":
                    throw new FormatException($"{file}: \"{line}\" says nothing that a song knows.");
                default:
                    var open = song.sections[section];
                    song.sections[section] = open with { Melody = [.. open.Melody, .. words.Where(word => word != "|")] };
                    break;
            }
        }
        return song;
    }

    /// <summary>Role, instrument, loudness, then a pattern, a shift like "+12" and "only A B" as needed.</summary>
    static Part ReadPart(string[] words)
    {
        // Drums have the kit in place of an instrument.
        bool hasProgram = words[0] != "drums";
        int next = hasProgram ? 3 : 2;
        int only = Array.IndexOf(words, "only") is > 0 and var found ? found : words.Length;
        string[] rest = words[next..only];
        string shift = Array.Find(rest, word => word[0] is '+' || word[0] is '-' && word.Length < 4) ?? "0";
        return new(
            words[0], hasProgram ? Number(words[1]) : 0, Number(words[next - 1]),
            [.. rest.Where(word => word != shift)], Number(shift), words[Math.Min(only + 1, words.Length)..]);
    }

    static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    void TakeNotes(Song other)
    {
        (Beats, order, Swing) = (other.Beats, other.order, other.Swing);
        foreach (var (name, section) in other.sections) sections[name] = section;
    }
}
