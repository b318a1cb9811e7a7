/*
 * Looks instruments up by name for effects: the constructor starts with the struck models, then
 * puts a sampler in for each name among the recorded notes, so a recording replaces a model of the
 * same name.
 */
using System.Globalization;
using Studio.Build;

namespace Studio.Sounds;

/// <summary>All instruments for effects: models of struck things, and notes recorded from the sound font.</summary>
sealed class Orchestra
{
    const string Notes = "sound/notes";

    readonly Dictionary<string, IInstrument> instruments = new(Model.All);

    public Orchestra(Workspace workspace)
    {
        string[] files = [.. workspace.Files(Notes, "*.ogg")];
        foreach (var notes in files.GroupBy(file => Path.GetFileName(file).Split('-')[0]))
            instruments[notes.Key] = new Sampler(notes.ToDictionary(KeyOf, file => Recording.ReadOgg(workspace.PathOf(file))));
        // Hashes the files' bytes in the order they are listed, so that order counts too.
        Version = RuntimeUtility.BytesToMd5([.. files.SelectMany(file => File.ReadAllBytes(workspace.PathOf(file)))]);
    }

    /// <summary>Changes whenever a recorded note does.</summary>
    public string Version { get; }

    public IInstrument? this[string name] => instruments.GetValueOrDefault(name);

    public static string FileOf(string instrument, int key) => $"{Notes}/{instrument}-{key}.ogg";

    /// <summary>
    /// Undoes FileOf: "harp-54.ogg" gives 54, so an instrument's name must have no hyphen.
    /// </summary>
    static int KeyOf(string file) => int.Parse(Path.GetFileNameWithoutExtension(file).Split('-')[1], CultureInfo.InvariantCulture);
}
