using System.Text;
using Studio.Build;
using Studio.Clay;
using Studio.Drawing;
using Studio.Sounds;
using Studio.Tuning;

// On Windows a console expects the letters of its country.
Console.OutputEncoding = Encoding.UTF8;

switch (args)
{
    case ["build"]:
        return BuildCommand.Run(Sources.Root);
    case ["check"]:
        return BuildCommand.Check(Sources.Root);
    case ["art", ..]:
        return BuildCommand.Run(Sources.Root, onlyBuiltIn: true);
    case ["notes"]:
        using (var store = Store.Open(Sources.Root)) return NotesCommand.Run(Workspace.Open(Sources.Root, store));
    case ["music", .. var songs]:
        using (var store = Store.Open(Sources.Root)) return MusicCommand.Run(Workspace.Open(Sources.Root, store), songs);
    case ["tune", "restaurants"]:
        using (var store = Store.Open(Sources.Root)) return PaceCommand.Run(Workspace.Open(Sources.Root, store));
    case ["tune", .. var stages] when stages.All(stage => int.TryParse(stage, out _)):
        using (var store = Store.Open(Sources.Root))
        {
            TuneCommand.Run(Workspace.Open(Sources.Root, store), stages.Select(int.Parse).FirstOrDefault(), [.. stages.Skip(1).Select(int.Parse)]);
            return stages is [] ? PaceCommand.Run(Workspace.Open(Sources.Root, store)) : 0;
        }
    case ["render", .. var names]:
        return RenderCommand.Run(names);
    case ["sheet", var group, .. var changed] when changed is [] or ["--changed"]:
        return SheetCommand.Run(Sources.Root, group, onlyChanged: changed.Length > 0);
    default:
        Console.WriteLine("""
            build                        turn content/ into what game and server load; only what has changed is made again
            check                        only look for faults in the sources
            art                          only the built-in pictures, templates and fonts of it
            render [group]               march the clay pictures whose recipes have changed, into content/rendered/
            tune [country [stage ...]]   let simulated players fit the time limits and stars; an event in place of a country: its run
            tune restaurants             let simulated owners run their restaurants, and see how soon these grow
            music [song]                 play the songs into content/rendered/music/
            notes                        record the single notes on which effects are played
            sheet group [--changed]      show pictures on one page, changed ones beside those of the last build;
                                         a group is the beginning of their names, "boards/2" the stages of a country, "Se_puzzle" a reel of sounds,
                                         "songs" the music as it is written
            """);
        return 1;
}
