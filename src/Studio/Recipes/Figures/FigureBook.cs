using Studio.Build;
using Studio.Clay;
using Studio.Clay.Figures;

namespace Studio.Recipes.Figures;

/// <summary>The models of all characters: one description for all, and a sheet for each costume.</summary>
sealed class FigureBook : IClayBook, IAssetBook
{
    public IEnumerable<Firing> Firings() => Files().Select(file => file.Sheet).DistinctBy(sheet => sheet.Name);

    public IEnumerable<Asset> Assets(Workspace workspace)
    {
        foreach (var member in Cast.Members)
        {
            yield return Asset.FromText($"Characters/{member.Character}/ModelsType1/type1_{member.Character}.json", FloorMoves.Shared.Description);
            yield return Asset.FromText($"Characters/{member.Character}/ModelsType2/type2_{member.Character}.json", StoryMoves.Shared.Description);
        }
        foreach (var (folder, sheet) in Files())
        {
            yield return new($"{folder}/skin.png", sheet.Key, () => sheet.Bytes);
            yield return new($"{folder}/skin.atlas.txt", sheet.Key, () => System.Text.Encoding.UTF8.GetBytes(sheet.Text));
        }
    }

    /// <summary>All skin folders of the asset table, with the sheet that lies in each.</summary>
    static IEnumerable<(string Folder, Firing Sheet)> Files()
    {
        var members = Cast.Members.ToDictionary(member => member.Character);
        foreach (var path in AssetPlan.Addresses.Where(path => path.StartsWith("Characters/") && path.EndsWith("/skin.png")))
        {
            var folder = path[..^"/skin.png".Length];
            var parts = folder.Split('/');
            var member = members[int.Parse(parts[1])];
            var skin = long.Parse(parts[^1]);
            yield return (folder, parts[2] == "ModelsType2" ? Cast.InStory(member, StoryOutfit(member, skin)) : Cast.OnFloor(member, Cast.OutfitOf(member, skin)));
        }
    }

    /// <summary>Whoever has only the plain sheet also helps in the puzzle with it, and so wears his own costume there.</summary>
    static string StoryOutfit(Cast.Member member, long skin) =>
        AssetPlan.Addresses.Count(path => path.StartsWith($"Characters/{member.Character}/ModelsType2/Skin/") && path.EndsWith("/skin.png")) > 1 ? Cast.OutfitOf(member, skin) : member.Outfit;
}
