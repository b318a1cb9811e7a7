/*
 * Parses the text of a song into parts, sections and the order in which sections are played. Read
 * takes the lines from top to bottom, and a line may rely on what earlier ones set: the open
 * section, the parts known so far, and the beats that decide how long a pattern must be. Lines
 * that match no keyword go to ReadLine, which tells force, chords, written notes and the playing
 * of a part from each other. Parts belong to the whole song, while sections can be copied within
 * it or taken from another song.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Studio.Build;

namespace Studio.Sounds;

/// <summary>A piece of music as <c>sound/songs/</c> writes it; the README there tells how.</summary>
sealed partial class Song
{
    public const int StepsOfABeat = 2;

    const int Middle = 64, UsualRoom = 40;

    readonly string source;
    readonly List<Part> parts = [];
    readonly Dictionary<string, Section> sections = [];
    string[] order = [];

    Song(string source) => this.source = source;

    /// <summary>The name under which the game asks for it.</summary>
    public string File { get; private set; } = "";
    public int Tempo { get; private set; }
    public int Beats { get; private set; } = 4;

    /// <summary>How late the second eighth of a beat comes, in beats.</summary>
    public float Swing { get; private set; }

    /// <summary>The set of drums by its General MIDI number: 0 standard, 40 brushes.</summary>
    public int Kit { get; private set; }

    /// <summary>Begins in silence and rings out, instead of going round.</summary>
    public bool IsOnce { get; private set; }

    public IReadOnlyList<Part> Parts => parts;
    /// <summary>
    /// A section named twice in the order comes twice; a name without a section fails only when
    /// this is enumerated.
    /// </summary>
    public IEnumerable<Section> Sections => order.Select(name => sections[name]);
    public int StepsOfABar => Beats * StepsOfABeat;

    /// <summary>The length of one turn in beats.</summary>
    public int Length => Sections.Sum(section => section.Chords.Length) * Beats;

    public static Song Read(Workspace workspace, string file)
    {
        var song = new Song(file);
        Section? section = null;
        // An indented line goes on with the one before.
        foreach (var line in System.IO.File.ReadAllText(workspace.PathOf(file)).ReplaceLineEndings("\n").Replace("\n  ", " ").Split('\n'))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words)
            {
                case [] or ["#", ..]: break;
                case ["file", ..]: song.File = line["file ".Length..]; break;
                case ["tempo", var tempo]: song.Tempo = Number(tempo); break;
                case ["beats", var beats]: song.Beats = Number(beats); break;
                case ["kit", var kit]: song.Kit = Number(kit); break;
                case ["swing", var swing]: song.Swing = float.Parse(swing, CultureInfo.InvariantCulture); break;
                case ["once"]: song.IsOnce = true; break;
                // Overwrites beats, order and swing, so this song's own lines for them must come
                // later to count. Tempo, kit and parts stay as they are.
                case ["like", var other]: song.TakeNotes(Read(workspace, $"sound/songs/{other}.song")); break;
                case ["part", var name, var volume, .. var rest]: song.AddPart(name, Number(volume), rest); break;
                case ["play", .. var order]: song.order = order; break;
                // The copy has its own voices and lines, so what follows changes it and not the
                // section it came from, which must already be there.
                case ["section", var name, "like", var other]: section = song.sections[name] = song.sections[other].Copy(name, withLines: true); break;
                case ["section", var name]:
                    // Naming a known section opens it again with all it holds, so a song can add
                    // lines to sections taken by "like".
                    if (!song.sections.TryGetValue(name, out section)) section = song.sections[name] = new(name);
                    break;
                default:
                    if (section is null) throw song.Fault(line, "says nothing that a song knows");
                    song.ReadLine(section, words);
                    break;
            }
        }
        return song;
    }

    void ReadLine(Section section, string[] words)
    {
        var name = words[0];
        var rest = words[1..];
        if (name == "force") section.Force = Number(rest[0]);
        else if (name == "chords") section.Chords = [.. string.Join(' ', rest).Split('|').Select(bar => Array.ConvertAll(bar.Split(' ', StringSplitOptions.RemoveEmptyEntries), Chord.Read))];
        else if (rest.Length > 1 && rest.All(word => Written.IsMatch(word)))
        {
            // Bar lines are dropped and only the steps count: "C5 - | E5 ." is kept as four.
            section.Voices[name] = [.. rest.Where(word => word != "|")];
            // Notes under a part's name make a voice and also the line that plays it. The part
            // must be declared above, or only the voice is made.
            if (IsPart(name)) section.Lines[name] = new(name, [], null, 0);
        }
        else if (!IsPart(name)) throw Fault(name, "is neither a part nor notes");
        else section.Lines[name] = ToLine(rest, section);
    }

    bool IsPart(string name) => parts.Exists(part => part.Name == name);

    /// <summary>"tune +12" plays a voice, all else are patterns of a bar, the last one after "fill".</summary>
    Line ToLine(string[] words, Section? section)
    {
        // A voice is found only if it is written above this line. "tune +12" gives the voice and
        // 12, "tune" alone gives 0.
        if (section?.Voices.ContainsKey(words[0]) == true) return new(words[0], [], null, words.Length > 1 ? Number(words[1]) : 0);
        var fill = words is [.., "fill", var last] ? last : null;
        var patterns = fill is null ? words : words[..^2];
        // A pattern has one character for each eighth, 8 in a bar of four beats. A lone "." may be
        // shorter, and stands in here for a missing fill so that it passes.
        if (Array.Find([.. patterns, fill ?? "."], pattern => pattern != "." && pattern.Length != StepsOfABar) is { } wrong) throw Fault(wrong, "does not fill a bar");
        return new(null, patterns, fill, 0);
    }

    void AddPart(string name, int volume, string[] words)
    {
        // The digit lets an instrument have several parts: "harp2" finds the timbre "harp" but
        // keeps its own name.
        var timbre = Timbre.All.GetValueOrDefault(name.TrimEnd('2', '3')) ?? throw Fault(name, "is no instrument");
        var channel = timbre.Touch == Touch.Drum ? MidiFile.Drums : parts.Count(part => !part.IsDrum);
        // Pitched parts are numbered as they come; from the drums' channel on they move up by one,
        // which leaves that channel to the drums.
        if (channel >= MidiFile.Drums && timbre.Touch != Touch.Drum) channel++;
        int room = UsualRoom, place = Middle;
        // Takes pairs of "room" or "place" and a number from the front, in either order. The first
        // other word ends this, and what is left is the usual pattern.
        while (words is [var what and ("room" or "place"), var value, .. var rest])
        {
            if (what == "room") room = Number(value);
            else place = Number(value);
            words = rest;
        }
        parts.Add(new(name, timbre, channel, volume, room, place, words.Length > 0 ? ToLine(words, null) : null));
    }

    FormatException Fault(string what, string reason) => new($"{source}: \"{what}\" {reason}.");

    static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    /// <summary>Another song's tunes and chords, for other instruments.</summary>
    void TakeNotes(Song other)
    {
        (Beats, order, Swing) = (other.Beats, other.order, other.Swing);
        // Chords and voices come along, but no lines, as these name parts this song may not have.
        // Force goes back to 100.
        foreach (var (name, section) in other.sections) sections[name] = section.Copy(name, withLines: false);
    }

    /// <summary>
    /// A note such as "F#4" or one of the signs. A lone "." matches too, which is why ReadLine
    /// wants more than one word before it takes a line for notes.
    /// </summary>
    [GeneratedRegex(@"^(?:[A-G][#b]?\d|[-.|])$")]
    private static partial Regex Written { get; }
}
