using Studio.Clay;
using Studio.Clay.Figures;

namespace Studio.Recipes.Figures;

/// <summary>Everybody who appears in the game, with the costumes that the asset table names.</summary>
static class Cast
{
    /// <summary>A character, its animal, its own costume and its taste in colours.</summary>
    public sealed record Member(int Character, Species Who, string Outfit, int Taste);

    public static IReadOnlyList<Member> Members { get; } = [.. Persons(), .. Extras()];

    /// <summary>Skin numbers without a costume of that number.</summary>
    public const long Plain = Costumes.Plain, Everyday = 1000;

    static IEnumerable<Member> Persons()
    {
        var outfits = Things.Rows("costumes").ToDictionary(row => row["id"], row => row["outfit"]);
        return Things.Rows("persons").Select(row => new Member(row.Int("character"), Species.Of(row["face"]), outfits[row["costume"]], row.Int("id")));
    }

    static IEnumerable<Member> Extras() => Things.Rows("extras")
        .Select((row, i) => new Member(row.Int("character"), Species.Of(row["face"]).Dyed(Convert.ToUInt32(row["fur"], 16)), i % 3 == 0 ? "scarf" : "plain", i + 2));

    /// <summary>What somebody wears under a skin number on the restaurant's floor.</summary>
    public static string OutfitOf(Member member, long skin)
    {
        if (skin == Everyday) return "scarf";
        if (skin == Plain) return OffDuty(member);
        return Outfits.TryGetValue(skin, out var outfit) ? outfit : Unlisted;
    }

    /// <summary>Guests leave their uniform at home, or nobody could tell who works here; they take what they like of their own wardrobe.</summary>
    static string OffDuty(Member member)
    {
        if (!Uniforms.Contains(member.Outfit)) return member.Outfit;
        string[] own = [.. Things.Rows("costumes").Where(row => row.Int("person") == member.Taste).Select(row => row["outfit"]).Where(Casual.Contains)];
        var choice = own.Length > 0 ? own : Casual;
        return choice[member.Taste % choice.Length];
    }

    static readonly string[] Uniforms = ["cook", "waiter", "apron"], Casual = ["stripes", "vest", "sailor", "dress", "jeans", "scarf"];

    /// <summary>What lies under costume numbers that nobody can own yet.</summary>
    public const string Unlisted = "jeans";

    public static bool IsKnown(long costume) => Outfits.ContainsKey(costume);

    static readonly Dictionary<long, string> Outfits = Things.Rows("costumes").ToDictionary(row => row.Long("id"), row => row["outfit"]);

    public static Firing OnFloor(Member member, string outfit) => Sheet(member, outfit, "floor", FigureSheet.ForFloor);
    public static Firing InStory(Member member, string outfit) => Sheet(member, outfit, "story", FigureSheet.ForStory);

    static Firing Sheet(Member member, string outfit, string kind, Func<Species, string, int, (SkiaSharp.SKImage, string?)> render)
    {
        var moods = kind == "story" ? string.Join(' ', Head.Moods) : "";
        return new($"figures/{kind}-{member.Character}-{outfit}", () => member.Who.AddTo(new()).Add(Wardrobe.Dress(member.Who, outfit, member.Taste)).Add(moods),
            () => render(member.Who, outfit, member.Taste));
    }
}
