/*
 * Draws songs as PNG pages and prints a line of figures for each. WriteAll picks songs by name;
 * for each, the constructor arranges the notes, measures them and loads the rendered music if it
 * exists, then Write paints bars, notes, rubs and loudness over each other. These layers get their
 * position from Corner, which turns a time in bars into a row and a place within it, so they stay
 * aligned. Without rendered music only the loudness is missing, in the picture and in the figures.
 */
using SkiaSharp;
using Studio.Build;
using Studio.Drawing;

namespace Studio.Sounds;

/// <summary>A song as one sees it: keys upwards, time to the right, a colour for each part, and below how loud it is.</summary>
sealed class SongPicture
{
    const int BarsOfARow = 8;
    /// <summary>
    /// Beat is (1500 - 130 - 20) / 32, about 42 pixels, so that a row of eight bars just fills the
    /// width.
    /// </summary>
    const float Width = 1500, Left = 130, Beat = (Width - Left - 20) / (BarsOfARow * 4), KeyHeight = 4, DrumHeight = 5, LoudHeight = 46, RowGap = 34, Top = 40;
    const double Softest = -36, Loudest = -10;

    static readonly SKColor[] Colours = [.. new[] { "F2684A", "5B8DD9", "4CA66B", "B06BC9", "F0A030", "3FB0B0", "C98F5A", "8A8FA8", "D95B8D", "7AA82E" }.Select(digits => Ink.Hex(digits))];

    readonly Song song;
    readonly PlayedNote[] notes;
    readonly SongMeasures measures;
    readonly float[]? sound;
    readonly Part[] drums;
    readonly int lowest, highest;

    SongPicture(Workspace workspace, Song song)
    {
        this.song = song;
        notes = [.. new Arranger(song).Play()];
        measures = new(song);
        drums = [.. song.Parts.Where(part => part.IsDrum)];
        // Min and Max throw when there is nothing to compare, so a song needs at least one note
        // that is not a drum's.
        lowest = notes.Where(note => !note.Part.IsDrum).Min(note => note.Key);
        highest = notes.Where(note => !note.Part.IsDrum).Max(note => note.Key);
        var file = workspace.PathOf($"rendered/music/{song.File}.ogg");
        if (File.Exists(file)) sound = Recording.ReadOgg(file);
    }

    /// <summary>
    /// Keys, drums, loudness and gap from top to bottom: keys 48 to 84 with one drum take 38 * 4 +
    /// 5 + 46 + 34 = 237 pixels.
    /// </summary>
    float RowHeight => (highest - lowest + 2) * KeyHeight + drums.Length * DrumHeight + LoudHeight + RowGap;
    /// <summary>
    /// The same for all songs, so with three beats in a bar each beat is drawn wider.
    /// </summary>
    float BarWidth => Beat * 4;

    /// <summary>Writes a page for each song whose name begins so.</summary>
    public static void WriteAll(Workspace workspace, string group, string folder)
    {
        foreach (var file in workspace.Files("sound/songs", "*.song"))
        {
            string name = Path.GetFileNameWithoutExtension(file), page = Path.Combine(folder, $"songs-{name}.png");
            // The group is compared with "songs/" in front: "songs" takes all, "songs/a" those
            // that begin with a.
            if (!$"songs/{name}".StartsWith(group, StringComparison.Ordinal)) continue;
            var picture = new SongPicture(workspace, Song.Read(workspace, file));
            picture.Write(page);
            Console.WriteLine($"{page}: {picture.Summary()}");
        }
    }

    string Summary()
    {
        var loudness = sound is null ? null : new Loudness(sound);
        return FormattableString.Invariant($"{song.Length * 60f / song.Tempo:0} s, steps {measures.Steps:P0}, {measures.Bars.Distinct().Count()} of {measures.Bars.Count} bars differ, {measures.RubsAMinute:0.0} rubs a minute")
            + (loudness is null ? "" : FormattableString.Invariant($", {loudness.Whole:0.0} LUFS, range {loudness.Range:0.0}"));
    }

    void Write(string page)
    {
        // Rounded up, so that 17 bars get 3 rows.
        int bars = song.Length / song.Beats, rows = (bars + BarsOfARow - 1) / BarsOfARow;
        using var surface = SKSurface.Create(new SKImageInfo((int)Width, (int)(Top + rows * RowHeight)));
        var canvas = surface.Canvas;
        canvas.Clear(Ink.Page);
        canvas.Write($"{song.File}    {Summary()}", 12, 18, new(17) { Color = Ink.Brown, Align = 0 });
        for (var i = 0; i < song.Parts.Count; i++)
            canvas.Write(song.Parts[i].Name, 12, Top + 20 + i * 17, new(13) { Color = ColourOf(song.Parts[i]), Align = 0 });
        // Counts on across the sections, to match the bars that notes and loudness are placed by.
        var bar = 0;
        foreach (var section in song.Sections)
            for (var i = 0; i < section.Chords.Length; i++, bar++)
            {
                var corner = Corner(bar);
                canvas.DrawRect(corner.X, corner.Y, BarWidth, RowHeight - RowGap, new() { Color = bar % 2 == 0 ? Ink.PageDark.Fade(0.5f) : Ink.White.Fade(0.4f) });
                var chords = string.Join("  ", section.Chords[i].Select(chord => chord.Name));
                canvas.Write(i == 0 ? $"[{section.Name}]  {chords}" : chords, corner.X + 3, corner.Y - 8, new(12) { Color = Ink.Weak, Align = 0 });
            }
        // False sorts before true, so the tune is painted last and lies on top.
        foreach (var note in notes.OrderBy(note => note.IsTune)) Paint(canvas, note);
        foreach (var (one, other) in measures.Rubs)
            foreach (var note in new[] { one, other }) canvas.DrawCircle(PlaceOf(note), 6, new() { Color = SKColors.Red, IsStroke = true, StrokeWidth = 1.5f, IsAntialias = true });
        if (sound is not null) PaintLoudness(canvas, [.. new Loudness(sound).Course]);

        Directory.CreateDirectory(Path.GetDirectoryName(page)!);
        using var image = surface.Snapshot();
        using var output = File.Create(page);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }

    /// <summary>
    /// The colours start again after the last one, so an eleventh part looks like the first.
    /// </summary>
    SKColor ColourOf(Part part) => Colours[song.Parts.ToList().IndexOf(part) % Colours.Length];

    /// <summary>
    /// Bar 9.5 lies in the second row, one and a half bars from its left. The cast drops the
    /// fraction, which would otherwise shift the row downwards.
    /// </summary>
    SKPoint Corner(float bar) => new(Left + bar % BarsOfARow * BarWidth, Top + 22 + (int)(bar / BarsOfARow) * RowHeight);

    SKPoint PlaceOf(PlayedNote note)
    {
        var corner = Corner(note.Start / song.Beats);
        var keys = (highest - lowest + 2) * KeyHeight;
        // The highest key lies one key height below the corner and the lowest one above the end of
        // the keys. Drums follow beneath, each in the middle of its own lane.
        return corner + new SKPoint(0, note.Part.IsDrum ? keys + (Array.IndexOf(drums, note.Part) + 0.5f) * DrumHeight : (highest - note.Key + 1) * KeyHeight);
    }

    /// <summary>The tune has an outline; what is played softly is pale.</summary>
    void Paint(SKCanvas canvas, PlayedNote note)
    {
        var place = PlaceOf(note);
        // Drums get a short mark whatever their length. Other notes lose a pixel, which parts them
        // from the next, but stay at least 4 wide.
        var length = note.Part.IsDrum ? 4 : Math.Max(4, note.Length * BarWidth / song.Beats - 1);
        var box = SKRect.Create(place.X, place.Y - KeyHeight / 2, length, KeyHeight);
        canvas.DrawRoundRect(box, 2, 2, new() { Color = ColourOf(note.Part).Fade(Math.Clamp(note.Loudness / 95f, 0.3f, 1)), IsAntialias = true });
        if (note.IsTune) canvas.DrawRoundRect(box, 2, 2, new() { Color = Ink.Brown, IsStroke = true, StrokeWidth = 1.2f, IsAntialias = true });
    }

    void PaintLoudness(SKCanvas canvas, double[] course)
    {
        const double stepsOfASecond = 10;
        for (var i = 0; i < course.Length; i++)
        {
            // At tempo 120 with four beats, step 20 is 2 s or 4 beats in, which is bar 1, the
            // second one.
            var bar = (float)(i / stepsOfASecond * song.Tempo / 60 / song.Beats);
            var corner = Corner(bar);
            // -36 and less has no height, -10 and more the full 46; -23 lies halfway and gets 23.
            var height = (float)Math.Clamp((course[i] - Softest) / (Loudest - Softest), 0, 1) * LoudHeight;
            canvas.DrawRect(corner.X, corner.Y + RowHeight - RowGap - height, 4, height, new() { Color = Ink.Weak.Fade(0.55f) });
        }
    }
}
